/*
 * Draws a text link and hands its address to the platform's opener when pressed. It holds no
 * state, so a failed attempt leaves the link as it was, ready for another press.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { openUrl } from '@/platform/outside/links';

interface OutsideLinkProps {
  url: string;
  label: string;
  accessibilityLabel: string;
  accessibilityHint?: string;
  testID?: string;
}

/** A text that opens a page outside the app. Nothing is said when no browser takes it. */
export function OutsideLink({
  url,
  label,
  accessibilityLabel,
  accessibilityHint,
  testID,
}: OutsideLinkProps) {
  // The empty `catch` is needed because `openUrl` returns a promise: without it a refusal would
  // surface as an unhandled rejection.
  return (
    <ButtonFrame
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="link"
      hitSlop={Spacing.two}
      onPress={() => openUrl(url).catch(() => {})}
      style={styles.link}
      testID={testID}
    >
      <Text color="accentText" type="label">
        {label}
      </Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 32, alignSelf: 'flex-start', justifyContent: 'center' },
});
