/*
 * Plays a trailer in a modal, or passes it to YouTube, depending on whether the platform offers a
 * web view. With one, the player reports failures into state, and a message then replaces it while
 * the YouTube link in the footer remains. Without one, nothing is drawn: an effect opens the watch
 * URL and closes at once. The owner holds the request, and the ways out end in `onClose`, which
 * should set it to null.
 */
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppModal } from '@/design/modals/AppModal';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { RoundButton } from '@/movies/RoundButton';
import {
  PLAYER_FAILURE_TEXT,
  PLAYER_UNREACHABLE_TEXT,
  type PlayerFailure,
} from '@/performers/video/player-failures';
import { playerHeightFor } from '@/performers/video/player-height';
import { openOutsidePlayer } from '@/performers/video/player-navigation';
import { useCloseOnLeave } from '@/performers/video/useCloseOnLeave';
import { WatchOnYouTube } from '@/performers/video/WatchOnYouTube';
import { youtubeWatchUrl } from '@/performers/video/youtube';
import { YouTubePlayer } from '@/performers/video/YouTubePlayer';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';
import { playerWebView } from '@/platform/web-view';

/**
 * `key` is the YouTube video id, used for the player and the watch URL; `name` labels the player
 * and the link.
 */
export interface TrailerRequest {
  filmTitle: string;
  trailer: { key: string; name: string };
}

interface TrailerModalProps {
  /**
   * Null draws nothing, yet the hooks still run, so the modal may stay mounted between trailers.
   */
  request: TrailerRequest | null;
  /** May be called more than once. */
  onClose: () => void;
}

/** Plays a trailer over the whole app; without a web view it hands it to YouTube and closes. */
export function TrailerModal({ request, onClose }: TrailerModalProps) {
  // Asked once per mount, so the effect and the early return below agree for as long as the modal
  // lives. The arrow also matters because React would call a function component passed directly,
  // taking it for an initializer.
  const [WebView] = useState(() => playerWebView());
  // The failure is stored with the key it belongs to. If "a" has failed and the request changes to
  // "b", the comparison below gives null and "b" gets its player without any reset.
  const [failed, setFailed] = useState<{ key: string; failure: PlayerFailure } | null>(null);
  const reduceMotion = useReduceMotion();
  const { width } = useWindowDimensions();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const key = request?.trailer.key;
  const watchUrl = youtubeWatchUrl(key);

  // Forgets the failure first, so that opening the same trailer again tries the player and does
  // not show the old message. The button, the system's back, the accessibility escape, leaving,
  // and a lost player all come through here.
  const close = () => {
    setFailed(null);
    onClose();
  };
  useCloseOnLeave(close);

  // As an effect event this sees the latest `watchUrl` and `onClose` without being a dependency.
  // An owner that passes a new `onClose` on each render therefore does not make YouTube open
  // again.
  const handOff = useEffectEvent(() => {
    if (watchUrl) openOutsidePlayer(watchUrl);
    // Closes without waiting for YouTube to open, and also when the key gave no URL.
    onClose();
  });
  // Runs after the render, since opening a URL is a side effect. A request cleared and then set to
  // the same trailer makes `key` go through undefined, so the hand-off happens again.
  useEffect(() => {
    if (key !== undefined && !WebView) handOff();
  }, [key, WebView]);

  // Must stay below the hooks, which have to run in the same order on each render.
  if (!request || !WebView) return null;
  const { filmTitle, trailer } = request;
  const failure = failed?.key === trailer.key ? failed.failure : null;

  return (
    <AppModal
      animationType={reduceMotion ? 'none' : 'fade'}
      navigationBarTranslucent
      onRequestClose={close}
      statusBarTranslucent
      testID="trailer-modal"
      transparent
      visible
    >
      <StatusBar style="light" />
      <View
        onAccessibilityEscape={close}
        style={[
          styles.backdrop,
          { paddingTop: top, paddingBottom: bottom, paddingLeft: left, paddingRight: right },
        ]}
      >
        <Header filmTitle={filmTitle} onClose={close} />
        <View style={styles.stage}>
          {failure ? (
            <Text
              color="onAnchor"
              live
              style={styles.failure}
              testID="trailer-modal-failed"
              type="body"
            >
              {failure === 'unreachable' ? PLAYER_UNREACHABLE_TEXT : PLAYER_FAILURE_TEXT[failure]}
            </Text>
          ) : (
            <YouTubePlayer
              height={playerHeightFor(width)}
              key={trailer.key}
              onFailure={(reported) => setFailed({ key: trailer.key, failure: reported })}
              onGone={close}
              title={trailer.name}
              videoId={trailer.key}
              WebView={WebView}
            />
          )}
        </View>
        <View style={styles.footer}>
          <Text color="onAnchorMuted" numberOfLines={1} type="caption">
            {trailer.name}
          </Text>
          {watchUrl ? (
            <WatchOnYouTube
              color="accentStrong"
              onPress={() => openOutsidePlayer(watchUrl)}
              testID="trailer-modal-youtube"
              title={trailer.name}
            />
          ) : null}
        </View>
      </View>
    </AppModal>
  );
}

/**
 * The words take the free width, so a long film title wraps to two lines and is then cut, leaving
 * the close button its room.
 */
function Header({ filmTitle, onClose }: { filmTitle: string; onClose: () => void }) {
  const colors = useSaltmereColors();
  return (
    <View style={styles.header}>
      <View style={styles.words}>
        <Text color="accentStrong" type="label">
          TRAILER
        </Text>
        <Text
          accessibilityRole="header"
          color="onAnchor"
          numberOfLines={2}
          style={styles.title}
          testID="trailer-modal-title"
          type="heading"
        >
          {filmTitle}
        </Text>
      </View>
      <RoundButton
        accessibilityLabel="Close trailer"
        fill={colors.anchorSurface}
        icon={MOVIE_ICONS.close}
        ink={colors.onAnchor}
        onPress={onClose}
        testID="trailer-modal-close"
      />
    </View>
  );
}

/**
 * `stage` fills what header and footer leave and centres the player or the message in it. The
 * backdrop supplies the dark ground, because the modal itself is transparent.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(3, 14, 26, 0.96)' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    padding: Spacing.three,
  },
  words: { flex: 1, gap: Spacing.half },
  title: { fontSize: 20, lineHeight: 25, fontWeight: '800' },
  stage: { flex: 1, justifyContent: 'center' },
  failure: { paddingHorizontal: Spacing.four, textAlign: 'center' },
  footer: { alignItems: 'center', padding: Spacing.three },
});
