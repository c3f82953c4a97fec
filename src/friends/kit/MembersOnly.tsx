import { Fragment, type ReactNode } from 'react';

import { type AuthUser } from '@/auth/auth-user';
import { useAuth } from '@/auth/AuthProvider';
import { Loading } from '@/design/Loading';
import { PageMessage } from '@/friends/kit/PageMessage';

interface MembersOnlyProps<Repository> {
  /** The test ids are this with "-signed-out", "-sign-in" and "-unavailable". */
  name: string;
  signedOut: { title?: string; text: string };
  onSignIn: () => void;
  /** Said when there is no repository. */
  unavailable: string;
  repository: Repository | null | undefined;
  children: (repository: Repository, user: AuthUser) => ReactNode;
}

/** The body of a page that needs a member. It is made anew for each, so nothing is handed on. */
export function MembersOnly<Repository>({
  name,
  signedOut,
  onSignIn,
  unavailable,
  repository,
  children,
}: MembersOnlyProps<Repository>) {
  const { status, user } = useAuth();
  if (status === 'restoring') return <Loading />;
  if (status === 'signed-out' || !user) {
    return (
      <PageMessage
        {...signedOut}
        action={{ label: 'Sign in', onPress: onSignIn, primary: true, testID: `${name}-sign-in` }}
        testID={`${name}-signed-out`}
      />
    );
  }
  if (!repository) return <PageMessage testID={`${name}-unavailable`} text={unavailable} />;
  return <Fragment key={user.id}>{children(repository, user)}</Fragment>;
}
