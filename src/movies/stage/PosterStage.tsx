/*
 * Chooses what to show for the films now playing: a skeleton, a message or the carousel. The read
 * comes from the parent or from the hook, and both ways end in the same view.
 */
import { StyleSheet, View } from 'react-native';

import { Spacing } from '@/design/tokens';
import { type NowPlayingRead, useNowPlaying } from '@/movies/films/useNowPlaying';
import { Carousel } from '@/movies/stage/Carousel';
import { type PosterActions } from '@/movies/stage/PosterSlide';
import { StageMessage } from '@/movies/stage/StageMessage';
import { StageSkeleton } from '@/movies/stage/StageSkeleton';

interface StageProps extends PosterActions {
  /** Takes all the height that it is given, and fits the posters into it. */
  fill?: boolean;
}

/** The films now playing, one large poster at a time. Without a `read` it asks for them itself. */
export function PosterStage({ read, ...stage }: StageProps & { read?: NowPlayingRead }) {
  // The hook sits in a component of its own because hooks cannot be called conditionally. A parent
  // that passes `read` thus starts no second one here.
  return read ? <PosterStageView read={read} {...stage} /> : <PosterStageWithHook {...stage} />;
}

function PosterStageWithHook(stage: StageProps) {
  return <PosterStageView read={useNowPlaying()} {...stage} />;
}

function PosterStageView({
  read,
  fill = false,
  ...actions
}: StageProps & { read: NowPlayingRead }) {
  // Unavailable draws nothing at all, not even the container, so a test can tell it from a
  // failure.
  if (read.status === 'unavailable') return null;
  // The order matters: `read.list` is reached only after the other statuses are ruled out, and the
  // check for no films protects the carousel, which needs at least one. Only a failure offers a
  // retry.
  return (
    <View style={[styles.stage, fill && styles.fill]} testID="movies-now-playing">
      {read.status === 'loading' ? (
        <StageSkeleton fill={fill} />
      ) : read.status === 'failed' ? (
        <StageMessage
          action={{ label: 'Try again', onPress: read.retry }}
          body="Try again in a moment. Local screenings & cinemas still work."
          testID="movies-now-playing-failed"
          title="Couldn't load what's in theaters"
        />
      ) : read.list.films.length === 0 ? (
        <StageMessage
          body="TMDB isn't listing any US theatrical releases at the moment."
          testID="movies-now-playing-empty"
          title="Nothing listed right now"
        />
      ) : (
        <Carousel fill={fill} films={read.list.films} {...actions} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { gap: Spacing.one },
  fill: { flexGrow: 1, flexShrink: 1, justifyContent: 'center' },
});
