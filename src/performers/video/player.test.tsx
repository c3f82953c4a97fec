/*
 * Checks the parts behind the player: video ids, failure messages, the box's height and the wiring
 * of the web view. The first three are plain calls with tables of values. The last group renders
 * `YouTubePlayer` after `fakePlayer()`, then calls the web view's props or sends it events and
 * looks at what reached `openUrl`.
 */
import { render, screen } from '@testing-library/react-native';

import { PLAYER_ORIGIN } from '@/common/settings';
import { playerFailureOf } from '@/performers/video/player-failures';
import { playerHeightFor } from '@/performers/video/player-height';
import { youtubeThumbnailUrl, youtubeWatchUrl } from '@/performers/video/youtube';
import { YouTubePlayer } from '@/performers/video/YouTubePlayer';
import { playerWebView } from '@/platform/web-view';
import { fakePlayer } from '@test/fake-player';

// Ten characters, twelve, a dot, and a newline after eleven good ones, which `$` without the `m`
// flag doesn't let through. The number has eleven digits but is no string.
test.each(['sample-01x', 'sample-01-xx', 'sample.01-x', 'sample-01-x\n', 12345678901, null])(
  '%j is no video id',
  (id) => expect([youtubeWatchUrl(id), youtubeThumbnailUrl(id)]).toEqual([null, null]),
);

// An unreachable message wins over the code it carries. Of the last five, only `{` fails to parse;
// the others parse but lack a type or a code.
test.each([
  ...[101, 150, 153].map((code) => [`{"type":"error","code":${code}}`, 'not-embeddable']),
  ...[100, 2].map((code) => [`{"type":"error","code":${code}}`, 'unavailable']),
  ['{"type":"unreachable","code":150}', 'unreachable'],
  ['{"type":"error","code":"150"}', null],
  ['{"type":"ready","code":150}', null],
  ...['{"type":"error"}', '[]', '150', 'null', '{'].map((data) => [data, null]),
])('the message %s means %s', (data, failure) => expect(playerFailureOf(data)).toBe(failure));

// 390 × 9 / 16 is 219.375, so 219, and 360 gives 202.5, which rounds up to 203. 320 gives 180 and
// is raised to 200. NaN and Infinity count as 0 before the minimum applies.
test('is 16 to 9, and never under 200 high', () => {
  const widths = [390, 360, 320, -1, NaN, Infinity];
  expect(widths.map(playerHeightFor)).toEqual([219, 203, 200, 200, 200, 200]);
});

describe('the web view', () => {
  // A function, so that `playerWebView()` is asked only after the test has called `fakePlayer()`.
  const player = (height: number) => (
    <YouTubePlayer
      height={height}
      onFailure={jest.fn()}
      onGone={jest.fn()}
      videoId="sample-01-x"
      WebView={playerWebView()!}
    />
  );
  // Read afresh at each call, since a redraw brings new props.
  const webView = () => screen.getByTestId('youtube-player-webview').props;

  // Only `false` marks a frame; undefined is treated like the top frame. Own addresses are
  // compared whole, so one that merely begins with the player's origin doesn't load inside.
  test.each<[string, boolean | undefined, 'inside' | 'outside' | 'nowhere']>([
    ['about:blank', true, 'inside'],
    [PLAYER_ORIGIN, true, 'inside'],
    [`${PLAYER_ORIGIN}/`, undefined, 'inside'],
    ['https://www.youtube.com/embed/sample-01-x', false, 'inside'],
    [`${PLAYER_ORIGIN}.evil.example`, true, 'outside'],
    ['https://www.youtube.com/watch?v=sample-01-x', undefined, 'outside'],
    ['http://www.youtube.com/', true, 'nowhere'],
    ['https://www.youtube.com@evil.example/', true, 'nowhere'],
    ['intent://watch#Intent;end', true, 'nowhere'],
  ])('loads %s (top frame: %s) %s', (url, isTopFrame, where) => {
    const { openUrl } = fakePlayer();
    render(player(200));
    // The refusal alone can't tell 'outside' from 'nowhere'; the calls to `openUrl` do.
    expect(webView().onShouldStartLoadWithRequest({ url, isTopFrame })).toBe(where === 'inside');
    expect(openUrl.mock.calls).toEqual(where === 'outside' ? [[url]] : []);
  });

  // The `tel:` address comes first and must leave no trace in the list of calls.
  test('opens a new window outside, for plain https only', () => {
    const { openUrl, send } = fakePlayer();
    render(player(200));
    send('onOpenWindow', { targetUrl: 'tel:5550100' });
    send('onOpenWindow', { targetUrl: 'https://www.youtube.com/' });
    expect(openUrl.mock.calls).toEqual([['https://www.youtube.com/']]);
  });

  // `toBe` compares identity: an equal but new source object would fail here. The new height
  // forces the redraw.
  test('keeps its page when it is drawn again', () => {
    fakePlayer();
    render(player(200));
    const { source } = webView();
    screen.rerender(player(219));
    expect(webView().source).toBe(source);
    expect(source.baseUrl).toBe(PLAYER_ORIGIN);
  });
});
