/*
 * Turns the flat list of an event's notes into threads and draws them a batch at a time, with a
 * composer under the note being answered. Two hooks hold the state: one for what the member does
 * to notes, one for highlighting and finding rows. Their callbacks are joined into a single
 * actions object that goes down to each row, while what stands on the page is split into plain
 * props per note. The thread holding the focused note is drawn from the start and stays expanded.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGrowingCount } from '@/cards/list/useGrowingCount';
import { failureToSay } from '@/common/failed-change';
import { useStableCallbacks } from '@/common/hooks/useStableCallbacks';
import { CommentRow } from '@/community/conversation/CommentRow';
import {
  COMMUNITY_BLOCKED,
  COMMUNITY_EMPTY,
  COMMUNITY_LOAD_FAILED,
  COMMUNITY_REPLY_PLACEHOLDER,
  COMMUNITY_RETRY,
} from '@/community/conversation/conversation-words';
import { ThreadBox } from '@/community/conversation/ThreadBox';
import { type NoteActionsSetting, useNoteActions } from '@/community/conversation/useNoteActions';
import { type NoteSight, useNoteSight } from '@/community/conversation/useNoteSight';
import { Composer } from '@/community/notes/Composer';
import { replyContextOf, threadsOf } from '@/community/notes/threads';
import { type EventComment } from '@/data/community/event-comment';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { TextLink } from '@/design/buttons/TextLink';
import { Loading } from '@/design/Loading';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/** Drawn at a time: hundreds of notes would hold up the page. */
const SOME_THREADS = 15;

interface ConversationProps extends NoteActionsSetting, NoteSight {
  eventId: string;
  photos: ProfilePhotoRepository | null;
  onOpenMember?: (ref: string) => void;
}

/** An event’s notes, thread by thread. */
export function Conversation(props: ConversationProps) {
  const { eventId, thread, repository, signedIn, photos, focusCommentId, onOpenMember } = props;
  const { status, comments } = thread;
  const threads = threadsOf(comments);
  // Serves both the lookup of a reply's context and the jump to its parent, so the two agree on
  // which parents exist.
  const byId = new Map(comments.map((comment) => [comment.id, comment]));
  // Replies are searched too, since the page may be opened for one. Without a match the index is
  // -1 and focusedThread is undefined.
  const focusedAt = threads.findIndex(({ top, replies }) =>
    [top, ...replies].some(({ id }) => id === focusCommentId),
  );
  const focusedThread = threads[focusedAt];
  // Reaches past the focused thread by one batch. At index 20 this gives 36, the 21 threads up to
  // it and 15 more; with no focused thread it is -1 + 1 + 15, a plain first batch.
  const least = focusedAt + 1 + SOME_THREADS;
  const hasThreads = threads.length > 0;
  // From then on, a note that comes later takes the place of none.
  const [allDrawn, setAllDrawn] = useState(false);
  // Once allDrawn is set, the returned count decides nothing any more: the list below takes every
  // thread.
  const drawn = useGrowingCount(hasThreads, allDrawn ? 0 : threads.length, least, SOME_THREADS);
  // Set while rendering, which React allows for a component's own state; the allDrawn test keeps
  // it from looping. Without the hasThreads test an empty list would count as fully drawn, and the
  // first notes to arrive would all be drawn at once.
  if (hasThreads && !allDrawn && drawn >= threads.length) setAllDrawn(true);
  // Any status other than loading settles that the note is not there. While loading the answer
  // stays open, so the page is not told too early.
  const unfound = status === 'loading' ? status : 'missing';
  const sight = useNoteSight(props, focusedThread ? 'found' : unfound);
  const { standing, drafts, actions: ownActions } = useNoteActions(props);
  // The closures are new at each render. Passed down directly, they would make every memoized row
  // redraw.
  const actions = useStableCallbacks({
    ...ownActions,
    laidOut: sight.laidOut,
    // Both assertions rest on the row, which offers this only for a reply whose context and quote
    // were found.
    showParent: ({ parentId }: EventComment) => sight.showParent(byId.get(parentId!)!),
    // The opensAuthor prop below is what guarantees the reference here.
    openAuthor: ({ authorRef }: EventComment) => onOpenMember?.(authorRef!),
  });

  // Loading and failure take over the page only while there are no notes. A later reload that is
  // slow or fails leaves the notes on screen.
  if (threads.length === 0 && status === 'loading') return <Loading testID="community-loading" />;
  if (threads.length === 0 && status === 'failed') {
    return (
      <View testID="community-failed">
        <Text color="textMuted" live type="body">
          {COMMUNITY_LOAD_FAILED}
        </Text>
        <TextLink label={COMMUNITY_RETRY} onPress={thread.retry} testID="community-retry" />
      </View>
    );
  }

  // Also called by ThreadBox for replies, so the key has to sit on the fragment made here. The
  // composer follows its note directly, and since replyingTo holds a single id, at most one is
  // open.
  const renderNote = (comment: EventComment) => {
    const { id } = comment;
    const context = replyContextOf(byId, comment);
    return (
      <Fragment key={id}>
        <CommentRow
          actions={actions}
          answers={context?.who}
          comment={comment}
          highlighted={id === sight.highlightedId}
          opensAuthor={Boolean(onOpenMember && comment.authorRef && !comment.isMine)}
          photos={photos}
          problem={standing.problem?.id === id ? failureToSay(standing.problem, comments) : null}
          quote={context?.quote}
          signedIn={signedIn}
          voting={standing.voting.has(id)}
        />
        {id === standing.replyingTo && repository && (
          <Composer
            drafts={drafts}
            eventId={eventId}
            onAdded={actions.showReply}
            onCancel={() => actions.cancelReply(id)}
            onLateRefusal={(failed) => actions.showRefusal(id, failed)}
            placeholder={COMMUNITY_REPLY_PLACEHOLDER}
            reloadToken={props.reloadToken}
            replyTo={comment}
            repository={repository}
            thread={thread}
          />
        )}
      </Fragment>
    );
  };

  // The larger of the two counts is taken because the focused thread may turn up after drawing
  // began. With 15 drawn and the focus at index 20, the slice goes to 36 at once.
  return (
    <View style={styles.list} testID={threads.length > 0 ? 'community-comments' : undefined}>
      {standing.hasBlocked && (
        <Text color="onAccentSurface" live testID="community-notice" type="meta">
          {COMMUNITY_BLOCKED}
        </Text>
      )}
      {threads.length === 0 && (
        <Text color="textMuted" testID="community-empty" type="body">
          {COMMUNITY_EMPTY}
        </Text>
      )}
      {(allDrawn ? threads : threads.slice(0, Math.max(drawn, least))).map((each) => (
        <ThreadBox
          expanded={each === focusedThread || standing.expanded.has(each.top.id)}
          key={each.top.id}
          onExpand={actions.expand}
          renderNote={renderNote}
          thanked={each.top.id === standing.thankedThread}
          thread={each}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: Spacing.two } });
