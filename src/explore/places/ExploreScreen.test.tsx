/*
 * Renders the places page in a sample session and checks what a user would meet: sections that
 * unfold, cards that follow the clock, pictures that fall back and a refresh that fails. The tests
 * share one page element and one card query, and drive the session through the handles
 * renderInSession returns.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo, RefreshControl } from 'react-native';

import { ExploreScreen } from '@/explore/places/ExploreScreen';
import { at, eventAt, renderInSession, settle, venueAt } from '@test/sample-session';

const page = <ExploreScreen onBack={() => {}} onOpenVenue={() => {}} />;
/**
 * A function, so that each call reads the tree as it is then; it gives an empty list when there
 * are no cards.
 */
const cards = () => screen.queryAllByTestId(/^explore-place-/);

it('shows ten places of a section until it is expanded, and folds it for another area', async () => {
  const events = Array.from({ length: 11 }, (_, n) => eventAt(venueAt(`Place ${n}`, n), `${n}`));
  const { inSession } = await renderInSession(page, events);
  const summary = '11 places with something coming up within 25 miles of Gulfport';
  expect(screen.getByText(summary)).toBeVisible();
  const said = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls;
  // The summary must be announced once, not again with each render.
  expect(said.filter(([text]) => text === summary)).toHaveLength(1);
  expect(screen.queryByText('More places nearby')).toBeNull();
  expect(cards()).toHaveLength(10);

  fireEvent.press(screen.getByLabelText('Show all 11 places: Near you with something on'));
  fireEvent.press(screen.getByLabelText('By town'));
  // Expansion is kept by section, so opening the nearest one leaves the town folded, and switching
  // back finds all eleven still shown.
  expect(screen.getByLabelText('Show all 11 places: Gulfport, MS')).toBeVisible();
  fireEvent.press(screen.getByLabelText('Nearest first'));
  expect(cards()).toHaveLength(11);
  // Another radius makes another area key, so the expansions saved under the old one no longer
  // count.
  await inSession(({ setRadius }) => setRadius(50));
  expect(cards()).toHaveLength(10);
});

it('follows the clock without another read', async () => {
  const events = [
    eventAt(venueAt('Pier'), 'Brass', { endTime: at('21:00') }),
    eventAt(null, 'Parade'),
  ];
  const { change, listEvents } = await renderInSession(page, events);
  // Forgets the first load, so that the last assertion covers only the clock changes.
  listEvents.mockClear();
  change({ now: at('19:30') });
  expect(cards()[0]).toHaveAccessibleName(
    'Pier, 14 Pier Road, Gulfport, Under 1 mi from Gulfport, 1 upcoming, On now: Brass, Fri, Mar 6 · 7:00 PM - 9:00 PM',
  );
  // A minute after Brass ends the Pier has nothing left. Parade, having no venue, survives only in
  // the note, and the view chips disappear.
  change({ now: at('21:01') });
  expect(screen.getByText('No places Saltmere knows about near Gulfport yet')).toBeVisible();
  expect(screen.getByText(/^1 upcoming event near Gulfport has/)).toBeVisible();
  expect(screen.queryByLabelText('By town')).toBeNull();
  expect(listEvents).not.toHaveBeenCalled();
});

it('falls back from a photo to the logo, and from that to an icon', async () => {
  const venue = venueAt('Pier', 0, {
    photoUrl: 'https://a.example/p',
    logoUrl: 'https://a.example/l',
  });
  await renderInSession(page, [eventAt(venue, 'Brass')]);
  // The photo has to fail first: the logo is not mounted until then.
  fireEvent(screen.getByTestId('explore-photo-Pier'), 'error', { nativeEvent: {} });
  fireEvent(screen.getByTestId('explore-logo-Pier'), 'error', { nativeEvent: {} });
  expect(screen.getByTestId('explore-icon-Pier', { hidden: true })).toBeTruthy();
});

it('says that a pull failed, and tries again', async () => {
  const { listEvents } = await renderInSession(page, [eventAt(venueAt('Pier'), 'Brass')]);
  // Rejects one read only, so that trying again can succeed.
  listEvents.mockRejectedValueOnce(new Error('lost'));
  fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
  await settle();
  // Once in the masthead's summary and once as the notice's title.
  expect(screen.getAllByText("Couldn't load places")).toHaveLength(2);
  fireEvent.press(screen.getByLabelText('Try again'));
  expect(screen.getByLabelText('Finding places')).toBeVisible();
  await settle();
  expect(cards()).toHaveLength(1);
});
