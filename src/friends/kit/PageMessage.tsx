/*
 * Shows a text with an optional heading above it and an optional button below. The action's props
 * go to the button as they are, so a caller sets its label, press handler and test id in one
 * object. Parts left out render nothing and take no gap.
 */
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { PillButton } from '@/design/buttons/PillButton';
import { PageNote } from '@/design/notices/PageNote';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

export interface PageMessageProps {
  title?: string;
  text: string;
  /** The way on, where there is one. */
  action?: ComponentProps<typeof PillButton>;
  testID?: string;
}

/** Stands in the place of what a page can’t show. */
export function PageMessage({ title, text, action, testID }: PageMessageProps) {
  return (
    <View style={styles.message} testID={testID}>
      {title ? (
        <Text accessibilityRole="header" type="heading">
          {title}
        </Text>
      ) : null}
      <PageNote text={text} />
      {action ? <PillButton {...action} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'flex-start', gap: Spacing.three - Spacing.one },
});
