import { Loading } from '@/design/Loading';
import { PageMessage } from '@/friends/kit/PageMessage';
import { PROFILE_LOAD_FAILED, PROFILE_NEEDS_ACCOUNT } from '@/friends/profile/profile-words';

interface ProfileUnreadProps {
  /** The test ids are this with "-loading", "-error" and "-retry". */
  name: string;
  state: 'loading' | 'failed' | 'needs-account';
  onRetry: () => void;
}

/** Stands where one’s own profile is not there to show. */
export function ProfileUnread({ name, state, onRetry }: ProfileUnreadProps) {
  if (state === 'loading') return <Loading testID={`${name}-loading`} />;
  if (state === 'needs-account') {
    return <PageMessage testID={`${name}-error`} text={PROFILE_NEEDS_ACCOUNT} />;
  }
  return (
    <PageMessage
      action={{ label: 'Try again', onPress: onRetry, testID: `${name}-retry` }}
      testID={`${name}-error`}
      text={PROFILE_LOAD_FAILED}
    />
  );
}
