/*
 * Shows the profile editor; giving up and finishing share one `goBack`, so both leave the page in
 * the same way.
 */
import { EditProfileScreen } from '@/friends/editor/EditProfileScreen';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function EditProfileRoute() {
  const goBack = useGoBack('/account/profile');
  const goTo = useGoTo();
  return (
    <EditProfileScreen
      backLabel="Back"
      onBack={goBack}
      onDone={goBack}
      onSignIn={() => goTo('/account')}
    />
  );
}
