/*
 * Shows a problem notice and, where a retry handler is given, a button to try again.
 */
import { View } from 'react-native';

import { importStyles } from '@/business-connections/kit/import-styles';
import { BUSINESS_CONNECTIONS_COPY } from '@/business-connections/words/connections-words';
import { Button } from '@/design/buttons/Button';
import { Notice } from '@/design/notices/Notice';

interface LoadFailureProps {
  text: string;
  /** Left out where asking again can’t help. */
  onRetry?: () => void;
  testID?: string;
  retryTestID: string;
}

/**
 * The button depends on `onRetry` alone, so `retryTestID` has no effect without it. The failure
 * must be put into words by the caller, as `text` is shown unchanged.
 */
export function LoadFailure({ text, onRetry, testID, retryTestID }: LoadFailureProps) {
  return (
    <View style={importStyles.section} testID={testID}>
      <Notice text={text} tone="problem" />
      {onRetry ? (
        <Button
          label={BUSINESS_CONNECTIONS_COPY.tryAgain}
          onPress={onRetry}
          style={importStyles.start}
          testID={retryTestID}
          variant="secondary"
        />
      ) : null}
    </View>
  );
}
