import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { HELP_EMAIL, HELP_URL } from '@/account/account-links';
import { AccountRow } from '@/account/AccountRow';
import { RowGroup } from '@/account/sections/RowGroup';
import { Section } from '@/design/parts/Section';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function HelpSection({ openUrl }: { openUrl: (url: string) => Promise<void> }) {
  const colors = useSaltmereColors();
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
            selectable
            style={[styles.fallback, { color: colors.textMuted }]}
            testID="account-organizer-fallback"
          >
            {`Email us at ${HELP_EMAIL}`}
          </Text>
        ) : null}
      </Section>
    </View>
  );
}

const styles = StyleSheet.create({
  fallback: { ...SaltmereType.body, paddingHorizontal: Spacing.one },
});
