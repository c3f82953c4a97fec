import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { Text } from '@/design/Text';
import { useVeryLargeText } from '@/design/useLargeText';

interface SignInLineProps {
  text: string;
  /** It answers a press, and is read out. */
  live?: boolean;
  onSignIn?: () => void;
  /** The button’s is this with "-button". */
  testID: string;
}

/** Tells a visitor what they could do with an account. */
export function SignInLine({ text, live, onSignIn, testID }: SignInLineProps) {
  const stacks = useVeryLargeText();
  return (
    <View style={stacks ? styles.stacked : styles.line} testID={testID}>
      <Text color="textMuted" live={live} style={!stacks && styles.text} type="meta">
        {text}
      </Text>
      {onSignIn && (
        <TextLink
          accessibilityHint="Opens Account"
          label="Sign in"
          onPress={onSignIn}
          testID={`${testID}-button`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  stacked: { alignItems: 'flex-start' },
  text: { flex: 1 },
});
