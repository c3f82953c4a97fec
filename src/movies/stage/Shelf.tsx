import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  type FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';

import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { ScrollRow } from '@/design/scrolling/ScrollRow';
import { whileShown } from '@/design/scrolling/while-shown';
import { NOW_PLAYING_HEADING } from '@/movies/films/film-words';
import { type PosterActions, PosterSlide } from '@/movies/stage/PosterSlide';
import { HAS_NATIVE_DRIVER, SNAP_STYLES } from '@/movies/stage/shelf-motion';
import {
  posterIndexAt,
  posterSizeForRoom,
  SHELF_INSETS,
  shelfInsetFor,
  strideFor,
} from '@/movies/stage/stage-layout';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface ShelfProps extends PosterActions {
  films: readonly NowPlayingFilm[];
  fill: boolean;
  roomWidth: number;
  roomHeight: number | null;
  /** Told the index of the poster nearest the centre, also while the finger moves. */
  onNearest: (index: number) => void;
}

/** Is never told which film is current, so a swipe does not draw it again. */
export function Shelf(props: ShelfProps) {
  const { films, fill, roomWidth, roomHeight, onNearest, onOpenFilm, onWatchTrailer } = props;
  const reduceMotion = useReduceMotion();
  const list = useRef<FlatList<NowPlayingFilm>>(null);
  const nearest = useRef(0);
  const [offset] = useState(() => new Animated.Value(0));
  const poster = posterSizeForRoom(roomWidth, roomHeight);
  const stride = strideFor(roomWidth, poster.width);

  useEffect(() => {
    list.current?.scrollToOffset({ offset: nearest.current * stride, animated: false });
  }, [stride]);

  function follow({ nativeEvent: { contentOffset, layoutMeasurement } }: ScrollEvent) {
    // When the window's width changes, the browser centres the poster anew before the shelf is
    // drawn for that width. In a wider one it can't do so at either end: the film stays.
    const shift = (layoutMeasurement.width - roomWidth) / 2;
    if (shift >= 1) return;
    nearest.current = posterIndexAt(contentOffset.x + shift, stride, films.length);
    onNearest(nearest.current);
  }
  const onScroll = useOffsetEvent(offset, follow);

  return (
    <Animated.FlatList
      accessibilityLabel={`${NOW_PLAYING_HEADING}: ${films.length} films`}
      contentContainerStyle={{
        paddingHorizontal: shelfInsetFor(roomWidth, stride),
        paddingTop: fill ? SHELF_INSETS.fillTop : SHELF_INSETS.top,
        paddingBottom: SHELF_INSETS.bottom,
      }}
      data={films}
      decelerationRate="fast"
      disableIntervalMomentum
      getItemLayout={(_, index) => ({ length: stride, offset: stride * index, index })}
      horizontal
      initialNumToRender={3}
      keyExtractor={({ id }) => String(id)}
      ListHeaderComponent={SNAP_STYLES.point && <SnapPoints count={films.length} stride={stride} />}
      onMomentumScrollEnd={follow}
      onScroll={onScroll}
      ref={list}
      renderScrollComponent={renderRow}
      renderItem={({ item, index }) => (
        <PosterSlide
          film={item}
          index={index}
          offset={reduceMotion ? null : offset}
          onOpenFilm={onOpenFilm}
          onWatchTrailer={onWatchTrailer}
          size={poster}
          stride={stride}
        />
      )}
      scrollEventThrottle={16}
      snapToAlignment="start"
      snapToInterval={stride}
      style={[styles.shelf, SNAP_STYLES.shelf]}
      testID="movies-now-playing-shelf"
      windowSize={5}
    />
  );
}

/**
 * Where the browser lets the shelf come to rest. The posters themselves won't do: only those near
 * the view are drawn, and the browser would never stop at any other.
 */
function SnapPoints({ count, stride }: { count: number; stride: number }) {
  return Array.from({ length: count }, (_, index) => (
    <View
      key={index}
      style={[styles.point, SNAP_STYLES.point, { left: index * stride, width: stride }]}
    />
  ));
}

/** The list listens too, and would draw the first posters when all measures nothing. */
function renderRow({ onScroll, ...row }: ScrollViewProps) {
  return <ScrollRow {...row} onScroll={onScroll && whileShown(onScroll)} />;
}

function useOffsetEvent(offset: Animated.Value, listener: (event: ScrollEvent) => void) {
  return Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
    useNativeDriver: HAS_NATIVE_DRIVER,
    listener,
  });
}

const styles = StyleSheet.create({
  shelf: { flexGrow: 0, flexShrink: 0 },
  point: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'none' },
});
