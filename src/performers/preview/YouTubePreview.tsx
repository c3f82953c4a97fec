/*
 * Shows one catalogue video as a section: a box with the thumbnail, the player or a failure text,
 * then the title, the channel and a link out. `usePreviewMode` holds which of the three the box
 * shows: a press on the thumbnail brings the player, whose callbacks lead back to the thumbnail or
 * on to a failure. All three get one height, worked out from the box's measured width, so a swap
 * keeps the box's size. Without a web view, a press on the thumbnail opens the watch page outside
 * instead.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type CatalogVideo } from '@/performers/catalog/performer-entry';
import { PLAYER_SHOWN_ANNOUNCEMENT, SEE_THEM_PERFORM } from '@/performers/preview/performer-words';
import { PreviewSection } from '@/performers/preview/PreviewSection';
import { usePreviewMode } from '@/performers/preview/usePreviewMode';
import { VideoThumbnail } from '@/performers/preview/VideoThumbnail';
import { PLAYER_FAILURE_TEXT, PLAYER_UNREACHABLE_TEXT } from '@/performers/video/player-failures';
import { playerHeightFor } from '@/performers/video/player-height';
import { WatchOnYouTube } from '@/performers/video/WatchOnYouTube';
import { youtubeThumbnailUrl, youtubeWatchUrl } from '@/performers/video/youtube';
import { YouTubePlayer } from '@/performers/video/YouTubePlayer';
import { focusAndAnnounce } from '@/platform/accessibility/announcements';
import { useOutsideOpening } from '@/platform/outside/useOutsideOpening';
import { playerWebView } from '@/platform/web-view';

interface YouTubePreviewProps {
  video: CatalogVideo;
  /** Named above the video. */
  performer?: string;
  label?: string;
  /** Something lies over the section. */
  covered?: boolean;
  children?: ReactNode;
}

/** A video's thumbnail, which a press turns into the player. */
export function YouTubePreview({
  video,
  performer,
  label = SEE_THEM_PERFORM,
  covered = false,
  children,
}: YouTubePreviewProps) {
  // Asked for once per mount, so the component stays the same between renders; a different
  // component type would make React throw the running player away and mount a new one. Null means
  // that the video can't play here.
  const [WebView] = useState(() => playerWebView());
  // Zero until the first layout, which gives the minimum height of 200. A measured 390 then gives
  // 219.
  const [width, setWidth] = useState(0);
  const { mode, unreachable, showThumbnail, showPlayer, showFailure } = usePreviewMode(covered);
  const { failure, open } = useOutsideOpening();
  const frame = useRef<View>(null);

  // The thumbnail, which had the screen reader's focus, is gone.
  useEffect(() => {
    // Refs are filled before effects run, so the player's frame can take the focus as soon as it
    // is shown. Depending on `mode` alone keeps other redraws, such as one for a new width, from
    // moving the focus again.
    if (mode === 'player' && frame.current) {
      focusAndAnnounce(frame.current, PLAYER_SHOWN_ANNOUNCEMENT);
    }
  }, [mode]);

  const watchUrl = youtubeWatchUrl(video.videoId);
  const thumbnailUrl = youtubeThumbnailUrl(video.videoId);
  // Both are null for an id of the wrong form, and then the whole section is left out, `children`
  // included. This return has to stay below the hooks, which must run in the same order at each
  // render.
  if (!watchUrl || !thumbnailUrl) return null;
  const height = playerHeightFor(width);
  // `void` discards what `open` returns; the note under the link shows the hook's `failure`
  // instead.
  const watchOutside = () => void open('YouTube', watchUrl);

  // An unreachable player has no panel of its own: the mode is the thumbnail again, so another
  // press can retry, and the note under the box says why. The player's `key` gives a new video a
  // new web view.
  return (
    <PreviewSection label={label} performer={performer}>
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.media}
        testID="performance-media"
      >
        {mode === 'not-embeddable' || mode === 'unavailable' ? (
          <FailurePanel height={height} text={PLAYER_FAILURE_TEXT[mode]} />
        ) : mode === 'player' && WebView ? (
          <YouTubePlayer
            frameRef={frame}
            height={height}
            key={video.videoId}
            onFailure={showFailure}
            onGone={showThumbnail}
            title={video.title}
            videoId={video.videoId}
            WebView={WebView}
          />
        ) : (
          <VideoThumbnail
            height={height}
            onPress={WebView ? showPlayer : watchOutside}
            playsInside={WebView !== null}
            uri={thumbnailUrl}
            video={video}
          />
        )}
      </View>
      <FailureNote
        testID="performance-player-unreachable"
        text={unreachable ? PLAYER_UNREACHABLE_TEXT : null}
      />
      <Text lines={2} testID="performance-video-title" type="body">
        {video.title}
      </Text>
      <Text color="textMuted" lines={1} testID="performance-video-channel" type="meta">
        {video.channel ? `YouTube · ${video.channel}` : 'YouTube'}
      </Text>
      <View style={styles.leading}>
        <WatchOnYouTube
          color="accentText"
          onPress={watchOutside}
          testID="performance-watch-on-youtube"
          title={video.title}
        />
      </View>
      <FailureNote testID="performance-open-failed" text={failure} />
      {children}
    </PreviewSection>
  );
}

/**
 * Takes no press, so from here the way to the video is the link further down.
 */
function FailurePanel({ height, text }: { height: number; text: string }) {
  const colors = useSaltmereColors();
  return (
    <View
      style={[
        styles.panel,
        { height, backgroundColor: colors.surface, borderColor: colors.border },
      ]}
      testID="performance-player-failed"
    >
      <Text color="onUrgentSurface" live style={styles.centered} type="body">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  media: { marginVertical: Spacing.two },
  leading: { alignItems: 'flex-start' },
  panel: {
    justifyContent: 'center',
    padding: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  centered: { textAlign: 'center' },
});
