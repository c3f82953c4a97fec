/*
 * Reads a Page's posts and keeps them as one growing list. The effect reads the first page and
 * replaces the whole state with its outcome; `loadMore` reads on from `next` and changes only a
 * list that is already loaded. Both announce what came, and both tell the parent when an answer
 * shows that the connection needs reconnecting. `retry` starts over from the first page.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { type SeenStatus } from '@/business-connections/connecting/useConnectionsList';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { type Connection, type PostsPage } from '@/data/business/connection-records';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import {
  type BusinessConnectionsResult,
  type ConnectionsFailure,
} from '@/data/business/page-service-request';

/**
 * `more` follows the reading of later pages on its own, so a failure there leaves `status` at
 * 'loaded' and the posts on screen.
 */
type Loaded = { status: 'loaded'; more: 'idle' | 'loading' | 'failed' } & PostsPage;
type PostsState =
  { status: 'loading' } | { status: 'failed'; failure: ConnectionsFailure } | Loaded;

export interface PostsNeeds {
  connection: Connection;
  repository: BusinessConnectionsRepository;
  /** Told what an answer shows of the connection. */
  onStatusSeen?: (status: SeenStatus) => void;
  announce: (text: string) => void;
}

const FAILURE_TEXTS: Partial<Record<ConnectionsFailure, string>> = {
  needs_reconnect: COPY.postsNeedsReconnect,
  not_found: COPY.postsNotFound,
  signed_out: COPY.postsSignedOut,
};

export const postsFailureText = (failure: ConnectionsFailure) =>
  FAILURE_TEXTS[failure] ?? COPY.postsError;

/**
 * One post reads "1 recent post loaded." and three read "3 more posts loaded."
 */
const loadedLine = ({ posts }: PostsPage, which: 'recent' | 'more') =>
  `${posts.length} ${which} ${posts.length === 1 ? 'post' : 'posts'} loaded.`;

/**
 * Pages may overlap, and a post listed twice would give two cards the same key. With posts 1, 2, 3
 * shown and a page of 3, 4, the result is 1, 2, 3, 4. Once any page came from fixtures the source
 * stays 'fixture', so the banner doesn't vanish as more is loaded.
 */
function withFollowing(shown: Loaded, page: PostsPage): Loaded {
  const known = new Set(shown.posts.map(({ postId }) => postId));
  return {
    ...shown,
    posts: [...shown.posts, ...page.posts.filter(({ postId }) => !known.has(postId))],
    next: page.next,
    source: shown.source === 'fixture' ? 'fixture' : page.source,
    more: 'idle',
  };
}

/** A Page’s recent posts, page after page. */
export function usePosts({ connection: { id }, repository, onStatusSeen, announce }: PostsNeeds) {
  const [state, setState] = useState<PostsState>({ status: 'loading' });
  // Its value means nothing in itself. Raising it makes the effect run again for the same
  // connection.
  const [attempt, setAttempt] = useState(0);
  const following = useOneAtATime();
  const isShown = useIsShown();

  // An effect event sees the latest `announce` and `onStatusSeen` without being a dependency, so
  // new callbacks from the parent don't cause another read.
  const takeFirst = useEffectEvent((answer: BusinessConnectionsResult<PostsPage>) => {
    if (answer.ok) {
      setState({ status: 'loaded', more: 'idle', ...answer.value });
      announce(
        answer.value.posts.length === 0 ? COPY.postsEmpty : loadedLine(answer.value, 'recent'),
      );
      onStatusSeen?.('active');
    } else {
      setState({ status: 'failed', failure: answer.failure });
      announce(postsFailureText(answer.failure));
      if (answer.failure === 'needs_reconnect') onStatusSeen?.('needs_reconnect');
    }
  });
  useEffect(() => {
    // Belongs to one run of the effect. When the connection changes, a retry starts or the
    // component goes, the cleanup sets it false and a late answer to the old request is ignored.
    let current = true;
    void repository.posts(id).then((answer) => current && takeFirst(answer));
    return () => {
      current = false;
    };
  }, [repository, id, attempt]);

  // Leaves the state alone unless a list is loaded, so a late answer for more posts can't disturb
  // a fresh load or a failure.
  const change = (next: (shown: Loaded) => Loaded) =>
    setState((now) => (now.status === 'loaded' ? next(now) : now));

  async function readFollowing(after: string) {
    change((shown) => ({ ...shown, more: 'loading' }));
    const answer = await repository.posts(id, after);
    // Placed before everything that follows the answer, so that a screen no longer shown changes
    // no state, reports no status and announces nothing.
    if (!isShown()) return;
    // The parent hears of it, but the posts already read stay and only `more` turns to 'failed'.
    if (!answer.ok && answer.failure === 'needs_reconnect') onStatusSeen?.('needs_reconnect');
    change((shown) =>
      answer.ok ? withFollowing(shown, answer.value) : { ...shown, more: 'failed' },
    );
    announce(answer.ok ? loadedLine(answer.value, 'more') : COPY.loadMoreFailed);
  }

  return {
    state,
    retry() {
      setState({ status: 'loading' });
      setAttempt(attempt + 1);
    },
    loadMore() {
      // False or empty while nothing is loaded or no page follows, and then no request is made.
      const after = state.status === 'loaded' && state.next;
      if (after) following.run(() => readFollowing(after));
    },
  };
}
