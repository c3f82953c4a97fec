/*
 * Turns the state of `usePosts` into what is seen of a Page's posts. Loading and the two kinds of
 * failure return early, and what is left is the loaded list, with its notes, the button for more
 * posts and, if asked for, the candidates. Trouble with a later page shows as a notice under the
 * posts already read and doesn't replace them.
 */
import { View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { importStyles } from '@/business-connections/kit/import-styles';
import { LoadFailure } from '@/business-connections/kit/LoadFailure';
import { CandidatePreview } from '@/business-connections/posts/CandidatePreview';
import { picturesOf } from '@/business-connections/posts/post-content';
import { FixtureBanner } from '@/business-connections/posts/PostBox';
import { PostCard } from '@/business-connections/posts/PostCard';
import { postsFailureText, type PostsNeeds, usePosts } from '@/business-connections/posts/usePosts';
import { type Surroundings } from '@/business-connections/useSurroundings';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { PillButton } from '@/design/buttons/PillButton';
import { Loading } from '@/design/Loading';
import { Notice } from '@/design/notices/Notice';
import { Text } from '@/design/Text';

interface PostPreviewProps extends PostsNeeds, Pick<Surroundings, 'openUrl' | 'timeZone'> {
  /**
   * Without this, the notice about reconnecting stands alone with no button.
   */
  onReconnect?: () => void;
  reconnectBusy?: boolean;
  /**
   * Even when set, the candidates wait until at least one post is loaded.
   */
  showCandidatePreview?: boolean;
}

/** What the service can read of a Page. It changes nothing there. */
export function PostPreview(props: PostPreviewProps) {
  const { state, retry, loadMore } = usePosts(props);
  const { id, pageName } = props.connection;

  if (state.status === 'loading')
    return <Loading testID={`posts-loading-${id}`} text={COPY.postsLoading} />;

  // Must come before the general failure branch, which would otherwise catch it and offer a retry.
  // Here the way on is to reconnect.
  if (state.status === 'failed' && state.failure === 'needs_reconnect') {
    return (
      <View style={importStyles.section} testID={`posts-needs-reconnect-${id}`}>
        <Notice text={COPY.postsNeedsReconnect} tone="problem" />
        {props.onReconnect ? (
          <PillButton
            accessibilityHint={COPY.reconnectHint}
            accessibilityLabel={`${COPY.reconnect} ${pageName}`}
            busy={props.reconnectBusy}
            label={COPY.reconnect}
            onPress={props.onReconnect}
            primary
            testID={`posts-reconnect-${id}`}
          />
        ) : null}
      </View>
    );
  }

  if (state.status === 'failed') {
    // For these two failures the same request is not offered again, so `LoadFailure` gets no
    // `onRetry`. Any other failure that reaches this point can be retried.
    const isFinal = state.failure === 'not_found' || state.failure === 'signed_out';
    return (
      <LoadFailure
        onRetry={isFinal ? undefined : retry}
        retryTestID={`posts-retry-${id}`}
        testID={`posts-error-${id}`}
        text={postsFailureText(state.failure)}
      />
    );
  }

  // With 'loading' and 'failed' returned above, TypeScript knows that `state` is the loaded one,
  // so these fields exist.
  const { posts, next, more, source } = state;
  // A failed load of more posts leaves `next` as it was, so the button stays below the notice and
  // a press asks for the same page again. Once `next` is empty the button goes.
  return (
    <View style={importStyles.section} testID={`posts-${id}`}>
      {source === 'fixture' ? <FixtureBanner testID={`posts-fixture-banner-${id}`} /> : null}
      {posts.length === 0 ? (
        <Text color="textMuted" testID={`posts-empty-${id}`} type="body">
          {COPY.postsEmpty}
        </Text>
      ) : null}
      {posts.map((post) => (
        <PostCard key={post.postId} openUrl={props.openUrl} post={post} timeZone={props.timeZone} />
      ))}
      {posts.some((post) => picturesOf(post).length > 0) ? (
        <Aside testID={`posts-pictures-note-${id}`}>{COPY.picturesNote}</Aside>
      ) : null}
      {more === 'failed' ? (
        <Notice testID={`posts-more-failed-${id}`} text={COPY.loadMoreFailed} tone="problem" />
      ) : null}
      {next ? (
        <PillButton
          accessibilityLabel={`${COPY.loadMore} posts from ${pageName}`}
          busy={more === 'loading'}
          label={COPY.loadMore}
          onPress={loadMore}
          testID={`posts-load-more-${id}`}
        />
      ) : null}
      {props.showCandidatePreview && posts.length > 0 ? (
        <CandidatePreview connectionId={id} page={state} />
      ) : null}
    </View>
  );
}
