/*
 * Drives the preview on an event's page through a fake player and a sample session. `play` brings
 * it to the point where the player is open; the tests then end or break the player, refuse to open
 * links, move the clock, and try the film trailer variant.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { appearanceIds, performerByKey } from '@/performers/catalog/performer-catalog';
import { FilmTrailer, PerformancePreview } from '@/performers/preview/PerformancePreview';
import { fakePlayer } from '@test/fake-player';
import { at, eventAt, renderInSession, settle, venueAt } from '@test/sample-session';

jest.mock('expo-router', () => ({ useFocusEffect: jest.fn() }));

const ACT = performerByKey('odalie-quill-and-the-bilge-pumps')!;
/**
 * The catalog lists the 20th before the 13th, so a list in catalog order would fail the order test
 * below.
 */
const [SHOWN, LATER, SOONER] = appearanceIds(ACT) as [string, string, string];
const CHOIR = performerByKey('channel-marker-choir')!;
/**
 * The event without a venue gives the "Location not yet confirmed" wording.
 */
const EVENTS = [
  eventAt(venueAt('Hall'), 'Show', { id: SHOWN, startTime: at('20:00', 7) }),
  eventAt(null, 'Show', { id: LATER, startTime: at('20:00', 20) }),
  eventAt(venueAt('Pier'), 'Show', { id: SOONER, startTime: at('20:00', 13) }),
];

const press = (id: string) => fireEvent.press(screen.getByTestId(id));
const has = (id: string) => screen.queryByTestId(id) !== null;
const preview = (covered = false) => <PerformancePreview covered={covered} eventId={SHOWN} />;

/**
 * Nothing is laid out in a test, so the media box is told its width by hand. This comes before the
 * press, because the player's height follows from that width.
 */
async function play() {
  const phone = fakePlayer();
  const view = await renderInSession(preview(), EVENTS);
  expect(has('youtube-player')).toBe(false);
  const layout = { width: 390 };
  fireEvent(screen.getByTestId('performance-media'), 'layout', { nativeEvent: { layout } });
  press('performance-thumbnail');
  return { phone, view };
}

test('a press shows the player in the thumbnail’s place, and tells the screen reader', async () => {
  await play();
  // A width of 390 at 16:9 gives 390 × 9 / 16 = 219.375, shown as 219.
  expect(screen.getByTestId('youtube-player')).toHaveStyle({ height: 219 });
  expect(AccessibilityInfo.sendAccessibilityEvent).toHaveBeenCalledWith(expect.anything(), 'focus');
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenCalledWith(
    "YouTube's player is shown. Press play in it to start.",
    { queue: true },
  );
  // The session does hold other dates, but `preview` passes no callbacks, and without them there
  // is nothing to link to.
  expect(has('performer-links')).toBe(false);
});

test('the player goes for good when it is covered, left or lost', async () => {
  const { phone, view } = await play();
  // Covers and uncovers again: the player must not come back by itself once the cover is gone.
  const cover = () => [true, false].forEach((covered) => view.rerender(preview(covered)));
  // Each round starts with an open player, so the press at the end of one sets up the next.
  for (const end of [cover, phone.leaveApp, () => phone.send('onRenderProcessGone')]) {
    expect(has('youtube-player')).toBe(true);
    end();
    expect(has('youtube-player')).toBe(false);
    press('performance-thumbnail');
  }
});

test('an unreachable player can be tried again; a refused video leaves the link', async () => {
  const { phone } = await play();
  // Unreachable is a state to retry from: the thumbnail can be pressed again, and that press
  // clears the message.
  phone.post({ type: 'unreachable' });
  expect(has('performance-player-unreachable')).toBe(true);
  press('performance-thumbnail');
  expect(has('performance-player-unreachable')).toBe(false);

  phone.post({ type: 'error', code: 100 });
  const panel = screen.getByTestId('performance-player-failed');
  expect(panel).toHaveTextContent("This video isn't available right now.");
  // The panel keeps the player's height, so the content below does not jump when a video is
  // refused.
  expect(panel).toHaveStyle({ height: 219 });
  press('performance-watch-on-youtube');
  expect(phone.openUrl).toHaveBeenCalledWith('https://www.youtube.com/watch?v=sample-01-x');
});

// One act with a video and one with only a site: both show a refusal under the same test id, each
// with its own words.
test.each([
  [SHOWN, `Open on YouTube: ${ACT.youtube!.title}`, "Couldn't open YouTube."],
  [appearanceIds(CHOIR)[0]!, `${CHOIR.performer} official website`, "Couldn't open the website."],
])('at %s a refusal of “%s” shows until the next press', async (eventId, name, note) => {
  // Without a web view the video act offers a link to YouTube instead of a player. Only the first
  // opening is refused, so the second press succeeds and has to clear the note.
  fakePlayer({ hasWebView: false }).openUrl.mockRejectedValueOnce(new Error('refused'));
  await renderInSession(<PerformancePreview eventId={eventId} />, []);
  fireEvent.press(screen.getByRole('link', { name }));
  expect(await screen.findByTestId('performance-open-failed')).toHaveTextContent(note);
  fireEvent.press(screen.getByRole('link', { name }));
  await settle();
  expect(has('performance-open-failed')).toBe(false);
});

// `onOpenEvent` is passed here because the links to other dates depend on it.
test('links the other dates, soonest first, for as long as they are to come', async () => {
  const view = await renderInSession(
    <PerformancePreview eventId={SHOWN} onOpenEvent={jest.fn()} />,
    EVENTS,
  );
  const labels = () => screen.getAllByTestId(/also-playing/).map((l) => l.props.accessibilityLabel);
  const later = 'Also playing: Fri, Mar 20 · Location not yet confirmed';
  expect(labels()).toEqual(['Also playing: Fri, Mar 13 · Pier', later]);
  // By noon on the 15th the show of the 13th is past, and the one of the 20th remains.
  view.change({ now: at('12:00', 15) });
  expect(labels()).toEqual([later]);
});

// With no channel given the line falls back to "YouTube". "no id" is not a valid video id, so the
// whole section goes, not just the player.
test('a trailer names no channel, and what is no video shows nothing', async () => {
  const view = await renderInSession(<FilmTrailer title="Teaser" videoId="sample-01-x" />, []);
  expect(screen.getByTestId('performance-video-channel')).toHaveTextContent('YouTube');
  view.rerender(<FilmTrailer title="Teaser" videoId="no id" />);
  expect(has('performance-preview')).toBe(false);
});
