/*
 * Runs the page from `playerHtml` in a web view and turns what happens there into calls to its
 * owner. The page's messages pass through `playerFailureOf` to `onFailure`, and a lost rendering
 * process leads to `onGone`. Navigation and new windows go to the shared handlers, which decide
 * what loads here and what opens outside. It keeps no state of its own, so the owner has to
 * replace it after a failure.
 */
import { type Ref, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { PLAYER_ORIGIN } from '@/common/settings';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type PlayerFailure, playerFailureOf } from '@/performers/video/player-failures';
import { handlePlayerNavigation, openOutsidePlayer } from '@/performers/video/player-navigation';
import { playerHtml } from '@/performers/video/player-page';
import { type WebViewComponent } from '@/platform/web-view';

/** The web view would itself open whatever its filter refuses, of any scheme. */
const EVERY_ORIGIN = ['*'];

interface YouTubePlayerProps {
  WebView: WebViewComponent;
  videoId: string;
  height: number;
  onFailure: (failure: PlayerFailure) => void;
  /** The web view has lost its rendering process. */
  onGone: () => void;
  title?: string;
  frameRef?: Ref<View>;
}

/** YouTube's own player, which waits for a press on its play button. */
export function YouTubePlayer({
  WebView,
  videoId,
  height,
  onFailure,
  onGone,
  title,
  frameRef,
}: YouTubePlayerProps) {
  const colors = useSaltmereColors();
  // Memoised so that a redraw, for a new height say, hands the web view the same object; a new one
  // could load the page again and cut off the video. `baseUrl` gives the inline page the same
  // origin that its script names to YouTube.
  const source = useMemo(() => {
    const html = playerHtml(videoId);
    return html === null ? null : { html, baseUrl: PLAYER_ORIGIN };
  }, [videoId]);
  if (!source) return null;

  // iOS and Android report a lost process through different props, so both lead to `onGone`.
  return (
    <View
      accessibilityLabel={title ? `YouTube player: ${title}` : undefined}
      ref={frameRef}
      style={[styles.frame, { height, backgroundColor: colors.anchor }]}
      testID="youtube-player"
    >
      <WebView
        allowsFullscreenVideo
        allowsInlineMediaPlayback
        allowsPictureInPictureMediaPlayback={false}
        javaScriptEnabled
        mediaPlaybackRequiresUserAction
        onContentProcessDidTerminate={() => onGone()}
        onMessage={({ nativeEvent }) => {
          // Null for whatever is no known failure, and the player then stays as it is.
          const failure = playerFailureOf(nativeEvent.data);
          if (failure) onFailure(failure);
        }}
        onOpenWindow={({ nativeEvent }) => openOutsidePlayer(nativeEvent.targetUrl)}
        onRenderProcessGone={() => onGone()}
        onShouldStartLoadWithRequest={handlePlayerNavigation}
        originWhitelist={EVERY_ORIGIN}
        scrollEnabled={false}
        source={source}
        style={styles.webView}
        testID="youtube-player-webview"
      />
    </View>
  );
}

/**
 * The web view is transparent, as is its page, so the frame's colour shows until the player is
 * drawn.
 */
const styles = StyleSheet.create({
  frame: { width: '100%' },
  webView: { flex: 1, backgroundColor: 'transparent' },
});
