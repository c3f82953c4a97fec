import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';

import { type AuthContextValue, useOptionalAuth } from '@/auth/AuthProvider';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import {
  createDraftKeeper,
  type DraftOperations,
  LINK_MAKING,
  workOf,
} from '@/vaduvodu/draft/draft-keeper';
import {
  belongsTo,
  type DraftMember,
  sameSet,
  titleFor,
  type VaduvoduReady,
  type VaduvoduSent,
} from '@/vaduvodu/draft/draft-rules';
import {
  createAsyncVaduvoduDraftStore,
  type VaduvoduDraftStore,
} from '@/vaduvodu/draft/draft-store';

/** The Vaduvodu that is being collected on this phone, with or without an account. */
export interface VaduvoduDraft extends DraftOperations {
  eventIds: readonly string[];
  count: number;
  has: (eventId: string) => boolean;
  /** This and `sent` show only to their maker, and only while the draft holds the same events. */
  ready: VaduvoduReady | null;
  sent: VaduvoduSent | null;
  /** The member has made a link, but of other events than the draft holds now. */
  changedSinceShared: boolean;
  title: string | null;
  kind: VaduvoduKind | null;
  /** The Vaduvodu screen has sent the person to sign in, and waits for them. */
  awaitingSignIn: boolean;
  /** They were sent though they count as signed in: only a new sign-in will do. */
  signInRefused: boolean;
  /** A link is being made, on this screen or on one that has closed since. */
  makingLink: boolean;
}

const VaduvoduDraftContext = createContext<VaduvoduDraft | null>(null);

export function useVaduvoduDraft(): VaduvoduDraft | null {
  return use(VaduvoduDraftContext);
}

function draftMember(auth: AuthContextValue | null): DraftMember {
  if (!auth) return undefined;
  return auth.status === 'signed-in' ? (auth.user?.id ?? null) : null;
}

interface VaduvoduDraftProviderProps {
  children: ReactNode;
  store?: VaduvoduDraftStore;
}

export function VaduvoduDraftProvider({ children, store }: VaduvoduDraftProviderProps) {
  const [keeper] = useState(createDraftKeeper);
  const state = useSyncExternalStore(keeper.subscribe, keeper.read, keeper.read);
  const auth = useOptionalAuth();
  const member = draftMember(auth);
  const expired = auth?.expiredMember;

  useLayoutEffect(() => keeper.followMember(member, expired), [keeper, member, expired]);
  useEffect(() => keeper.keepIn(store ?? createAsyncVaduvoduDraftStore()), [keeper, store]);

  const draft = useMemo(() => {
    const { eventIds } = state;
    const collected = new Set(eventIds);
    const shown = <Link extends VaduvoduReady | VaduvoduSent>(link: Link | null) =>
      link && belongsTo(link, member) && sameSet(link.eventIds, eventIds) ? link : null;
    const ready = shown(state.ready);
    const sent = shown(state.sent);
    const hasLink = belongsTo(state.ready, member) || belongsTo(state.sent, member);
    return {
      ...state,
      ...keeper.operations,
      count: eventIds.length,
      title: titleFor(member, state),
      makingLink: state.underWay.has(workOf(member, LINK_MAKING)),
      has: (eventId: string) => collected.has(eventId),
      ready,
      sent,
      changedSinceShared: hasLink && !ready && !sent,
    };
  }, [keeper, state, member]);

  return <VaduvoduDraftContext value={draft}>{children}</VaduvoduDraftContext>;
}
