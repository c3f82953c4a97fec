/*
 * Decides from the sign-in state whether the imports content may render, and otherwise shows what
 * stands in the way. The checks narrow step by step, so `children` gets a user and a repository
 * that are both present.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';

import { type AuthUser } from '@/auth/auth-user';
import { useAuth } from '@/auth/AuthProvider';
import { useConnectionsRepository } from '@/auth/useConnectionsRepository';
import { isRealAccount } from '@/business-connections/account-rules';
import { importStyles } from '@/business-connections/kit/import-styles';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { Button } from '@/design/buttons/Button';
import { Loading } from '@/design/Loading';
import { PageNote } from '@/design/notices/PageNote';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

interface ImportsGateProps {
  repository?: BusinessConnectionsRepository;
  onSignIn?: () => void;
  /** What the test ids of its states begin with. */
  testID?: string;
  /**
   * A function rather than nodes, so the content is not built until the checks have passed.
   */
  children?: (repository: BusinessConnectionsRepository, user: AuthUser) => ReactNode;
}

/** Lets through a member who can have Pages, with fresh content for each. */
export function ImportsGate({
  repository: given,
  onSignIn,
  testID = 'business-imports',
  children,
}: ImportsGateProps) {
  const { status, user } = useAuth();
  // Called ahead of the early returns because hooks must run in the same order on each render.
  const repository = useConnectionsRepository(given);

  // Comes first so that a member whose session is still being restored doesn't see the sign-in
  // prompt in the meantime.
  if (status === 'restoring') return <Loading />;
  if (status === 'signed-out' || !user) {
    return (
      <View style={partStyles.stack} testID={`${testID}-signed-out`}>
        <Text accessibilityRole="header" style={partStyles.strong}>
          {COPY.signedOutTitle}
        </Text>
        <PageNote text={COPY.signedOutBody} />
        <Button
          label={COPY.signIn}
          onPress={onSignIn}
          style={importStyles.start}
          testID={`${testID}-sign-in`}
        />
      </View>
    );
  }
  if (!isRealAccount(user)) {
    return <PageNote testID={`${testID}-anonymous`} text={COPY.anonymousBody} />;
  }
  if (!repository) {
    return <PageNote testID={`${testID}-unavailable`} text={COPY.unavailable} />;
  }
  // Keyed by user id: a change of account remounts the content, and state held for one member is
  // not shown to the next.
  return <View key={user.id}>{children?.(repository, user)}</View>;
}
