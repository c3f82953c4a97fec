import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface ListFailedProps {
  /** Begins the test ids. */
  name: string;
  text: string;
  retryLabel?: string;
  /** Left out where trying again would not help. */
  onRetry?: () => void;
}

/** Says that a member's own list could not be read. */
export function ListFailed({ name, text, retryLabel = 'Try again', onRetry }: ListFailedProps) {
  return (
    <View style={styles.block}>
      <Text color="textMuted" live testID={`${name}-error`} type="body">
        {text}
      </Text>
      {onRetry ? (
        <ButtonFrame
          hitSlop={Spacing.three}
          onPress={onRetry}

          testID={`${name}-retry`}
        >
          <Text color="accentText" type="label">
            {retryLabel}
          </Text>
        </ButtonFrame>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'flex-start', gap: Spacing.two },
});
