/*
 * Offers one row that opens an email to the help address through the openUrl it is given. If that
 * is rejected, the address appears below as text that can be selected and copied, so the member
 * can still write from elsewhere.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HELP_EMAIL, HELP_URL } from '@/account/account-links';
import { AccountRow } from '@/account/AccountRow';
import { RowGroup } from '@/account/sections/RowGroup';
import { Section } from '@/design/parts/Section';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

export function HelpSection({ openUrl }: { openUrl: (url: string) => Promise<void> }) {
  // Set by a rejected openUrl and cleared by the next press.
  const [failed, setFailed] = useState(false);

  return (
    <View testID="account-organizer">
      <Section title="Help">
        <RowGroup>
          <AccountRow
            detail="Questions, problems or ideas? Email us."
            first
            hint={`Writes an email to ${HELP_EMAIL}`}
            onPress={() => {
              // Takes away the note of an earlier attempt, so that it comes back only if this one
              // fails as well.
              setFailed(false);
              openUrl(HELP_URL).catch(() => setFailed(true));
            }}
            opensBrowser
            testID="account-organizer-contact"
            title="Contact Saltmere"
          />
        </RowGroup>
        {failed ? (
          <Text
            color="textMuted"
            selectable
            style={styles.fallback}
            testID="account-organizer-fallback"
            type="body"
          >
            {`Email us at ${HELP_EMAIL}`}
          </Text>
        ) : null}
      </Section>
    </View>
  );
}

const styles = StyleSheet.create({
  fallback: { paddingHorizontal: Spacing.one },
});
