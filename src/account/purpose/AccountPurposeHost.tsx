/*
 * Decides when the question about the member's purpose appears and what an answer leads to. A
 * check on mount or a later request sets `shown`, but the question is drawn only once
 * `useModalTurn` grants its turn.
 */
import { router } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import {
  type AccountPurpose,
  onAskAccountPurposeAgain,
  rememberAccountPurpose,
  shouldAskAccountPurpose,
} from '@/account/purpose/account-purpose';
import { PurposeQuestion } from '@/account/purpose/PurposeQuestion';
import { type AuthUser } from '@/auth/auth-user';
import { useAuth } from '@/auth/AuthProvider';
import { useModalTurn } from '@/design/modals/AppModal';

/** Asks a new member, once, what brings them here. */
export function AccountPurposeHost() {
  const { user } = useAuth();
  // The key gives another user a fresh `MemberQuestion`, so an open question does not carry over.
  return user ? <MemberQuestion key={user.id} user={user} /> : null;
}

function MemberQuestion({ user }: { user: AuthUser }) {
  const [shown, setShown] = useState(false);
  const hasTurn = useModalTurn(shown);
  // An effect event sees the current `user` without being a dependency, so the effect can
  // subscribe once.
  const isDue = useEffectEvent(() => shouldAskAccountPurpose(user, new Date()));

  useEffect(() => {
    void isDue().then((due) => due && setShown(true));
    return onAskAccountPurposeAgain(() => setShown(true));
  }, []);

  function answer(purpose: AccountPurpose) {
    // Closes at once, without waiting for the answer to be stored.
    setShown(false);
    void rememberAccountPurpose(user.id, purpose);
    if (purpose === 'business') router.navigate('/account/business/start');
  }

  return hasTurn ? <PurposeQuestion onAnswer={answer} /> : null;
}
