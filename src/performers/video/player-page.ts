/*
 * Builds, as one string, a page that loads YouTube's iframe API and has it put a player in place
 * of a `div`. The page talks to the app only by posting JSON of type `error` or `unreachable`, the
 * two types that `playerFailureOf` knows.
 */
import { PLAYER_ORIGIN } from '@/common/settings';
import { isYouTubeVideoId, YOUTUBE_ORIGIN } from '@/performers/video/youtube';

/** The page that the web view shows: YouTube's player for one video, which reports its failures. */
export function playerHtml(videoId: string): string | null {
  // Past this check the id holds only letters, digits, `_` and `-`, so it can't end the string or
  // the script element that it is written into.
  if (!isYouTubeVideoId(videoId)) return null;
  // The API calls `onYouTubeIframeAPIReady` by that name once it has loaded, so the function is
  // set before the script is added. `onerror` on the script covers the case where the API never
  // arrives and no player exists to report anything.
  return `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="referrer" content="strict-origin-when-cross-origin">
<style>
html, body { margin: 0; padding: 0; width: 100%; height: 100%; overflow: hidden; background: transparent; }
#player { position: absolute; top: 0; left: 0; width: 100%; height: 100%; border: 0; }
</style>
</head>
<body>
<div id="player"></div>
<script>
function post(message) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify(message));
}
window.onYouTubeIframeAPIReady = function () {
  new YT.Player('player', {
    videoId: ${JSON.stringify(videoId)},
    width: '100%',
    height: '100%',
    playerVars: { autoplay: 0, playsinline: 1, rel: 0, enablejsapi: 1, origin: ${JSON.stringify(PLAYER_ORIGIN)} },
    events: { onError: function (event) { post({ type: 'error', code: event.data }); } }
  });
};
var script = document.createElement('script');
script.src = '${YOUTUBE_ORIGIN}/iframe_api';
script.onerror = function () { post({ type: 'unreachable' }); };
document.head.appendChild(script);
</script>
</body>
</html>`;
}
