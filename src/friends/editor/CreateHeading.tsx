import { Text } from '@/design/Text';
import { PROFILE_CREATE_TITLE } from '@/friends/profile/profile-words';

/** Above either form, while there is no profile yet. */
export function CreateHeading() {
  return (
    <Text accessibilityRole="header" type="eventTitle">
      {PROFILE_CREATE_TITLE}
    </Text>
  );
}
