/*
 * Says that publishing needs a sign-in, and adds the button for it only when `onSignIn` is given;
 * otherwise the text stands alone.
 */
import { Button } from '@/design/buttons/Button';
import { Text } from '@/design/Text';

interface SignInToPublishProps {
  onSignIn?: () => void;
  testID?: string;
  buttonTestID: string;
}

export function SignInToPublish({ onSignIn, testID, buttonTestID }: SignInToPublishProps) {
  return (
    <>
      <Text testID={testID} type="body">
        Sign in to publish an event for your business.
      </Text>
      {onSignIn ? <Button label="Sign in" onPress={onSignIn} testID={buttonTestID} /> : null}
    </>
  );
}
