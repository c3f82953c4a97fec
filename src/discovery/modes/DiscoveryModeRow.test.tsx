/*
 * Drives the mode row and the category palette that it opens, inside a discovery session provider
 * with stubbed data. CategorySelector is rendered beside the row, so a choice made in the palette
 * can be checked on the chips that share the session. show() mounts the tree for a given account
 * state and sign-in handler, and the short helpers below press and look things up. Timers are
 * fake, so a test has to call settle() to let timed changes finish.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { AuthContext, type AuthContextValue } from '@/auth/AuthProvider';
import { type EventRepository } from '@/data/events/event-repository-type';
import { CategorySelector } from '@/discovery/CategorySelector';
import { DiscoverySessionProvider } from '@/discovery/DiscoverySession';
import { manualOrigin } from '@/discovery/location/discovery-origin';
import { createMemoryOriginStore } from '@/discovery/location/origin-store';
import { DiscoveryModeRow } from '@/discovery/modes/DiscoveryModeRow';
import { NowProvider } from '@/shell/now';

/**
 * SafeAreaProvider holds back its children until it has measurements, which never arrive in a
 * test; these let it render at once.
 */
const PHONE = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};
const GULFPORT = manualOrigin({ latitude: 30.37, longitude: -89.09, label: 'Gulfport, MS' });
const REPOSITORY = {
  // The promise never settles, so no list of events can arrive and update the tree in the middle
  // of a test.
  listEvents: () => new Promise(() => {}),
} as Partial<EventRepository> as EventRepository;
/**
 * A visitor is signed out but has getAccessToken. The table of people who get no offer changes one
 * of these two facts at a time.
 */
const VISITOR: AuthContextValue = {
  status: 'signed-out',
  getAccessToken: async () => null,
  signOut: async () => {},
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Null stands for having no sign-in handler. Passing undefined would bring back the default mock,
 * so null is turned into undefined only at the prop.
 */
function show(auth: AuthContextValue | null = VISITOR, signIn: (() => void) | null = jest.fn()) {
  const onSelect = jest.fn();
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <AuthContext value={auth}>
        <NowProvider>
          <DiscoverySessionProvider
            createPreferenceRepository={() => null}
            initialOrigin={GULFPORT}
            originStore={createMemoryOriginStore()}
            repository={REPOSITORY}
          >
            <DiscoveryModeRow onSelect={onSelect} onSignIn={signIn ?? undefined} />
            <CategorySelector />
          </DiscoverySessionProvider>
        </NowProvider>
      </AuthContext>
    </SafeAreaProvider>,
  );
  return { onSelect, signIn };
}

const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
/**
 * Half a second of fake time, inside act so that the updates it causes are applied before the next
 * check.
 */
const settle = () => act(() => jest.advanceTimersByTime(500));
/**
 * A function, not a stored element, so that each check reads the tree as it is after the last
 * press.
 */
const more = () => screen.getByTestId('discovery-mode-more');
/**
 * Hidden elements are included because the scrim may be kept from assistive technology, which
 * queries can otherwise skip.
 */
const scrim = () => screen.getByTestId('category-palette-scrim', { includeHiddenElements: true });
const count = () => screen.getByTestId('category-palette-count');

it('shows one mode at a time, and runs its host for the current one too', () => {
  const { onSelect } = show();
  expect(screen.getByRole('button', { name: 'High Tides' })).toBeSelected();

  press('discovery-mode-family');
  // The second press on the current mode still reaches onSelect, hence two calls, and leaves the
  // mode selected.
  press('discovery-mode-family');

  expect(screen.getByTestId('discovery-mode-family')).toBeSelected();
  expect(screen.getByTestId('discovery-mode-high-tides')).not.toBeSelected();
  expect(onSelect).toHaveBeenCalledTimes(2);
});

it('opens every category, of which a mode shows all', () => {
  show();
  expect(more()).toHaveProp('accessibilityLabel', 'More categories');
  press('discovery-mode-more');

  expect(more()).toBeExpanded();
  // Open and selected are separate: the button expands, but the selection still belongs to the
  // mode, which has all 11 categories on.
  expect(more()).not.toBeSelected();
  expect(count()).toHaveTextContent('All 11 on');
  expect(screen.getByTestId('category-palette-all-check')).toBeTruthy();
});

it('chooses several categories in one go', () => {
  const { onSelect } = show();
  press('discovery-mode-more');

  press('category-palette-nightlife');
  // The first press under a mode starts a new choice with that category alone. Taking it away from
  // all 11 would have left 10.
  expect(count()).toHaveTextContent('1 of 11 on');
  press('category-palette-live-music');
  expect(more()).toBeSelected();
  // Nightlife was pressed first but is named second, so the label does not follow the order of
  // pressing.
  expect(more()).toHaveProp('accessibilityLabel', 'More categories, showing Live Music, Nightlife');
  expect(screen.getByTestId('category-chip-nightlife')).toBeSelected();
  expect(screen.getByTestId('category-chip-sports')).not.toBeSelected();

  press('category-palette-all');
  expect(more()).toHaveProp('accessibilityLabel', 'More categories, showing every category');
  // The same entry turns everything on and then everything off, so an empty choice is possible and
  // has its own wording.
  press('category-palette-all');
  expect(count()).toHaveTextContent('None on');
  expect(more()).toHaveProp('accessibilityLabel', 'More categories, showing no categories');
  // One call for each of the four presses inside the palette; opening it makes none.
  expect(onSelect).toHaveBeenCalledTimes(4);
});

it.each([
  { by: 'its button', close: () => press('category-palette-close') },
  {
    by: 'a press beside it',
    // Stands for a finger lifted on the scrim. The event is a stub with just the preventDefault
    // that a handler may call.
    close: () => fireEvent(scrim(), 'responderRelease', { preventDefault() {} }),
  },
  {
    by: 'the back button',
    // React Native's Modal reports the Android back button through onRequestClose, which this
    // event name reaches.
    close: () => fireEvent(scrim(), 'requestClose'),
  },
])('closes by $by', ({ close }) => {
  show();
  press('discovery-mode-more');
  settle();
  close();
  // The button collapses without any time passing, while the palette is expected to be gone only
  // after settle().
  expect(more()).toBeCollapsed();
  settle();
  expect(screen.queryByTestId('category-palette')).toBeNull();
});

it('offers visitors to keep their categories', () => {
  const { signIn } = show();
  press('discovery-mode-more');
  press('category-palette-sign-in');
  expect(signIn).toHaveBeenCalledTimes(1);
  // Signing in also closes the palette, so it does not stay open over what the host shows next.
  expect(more()).toBeCollapsed();
});

// The note needs both a signed-out status and an app with accounts. Someone whose sign-in is still
// being restored is not treated as a visitor.
it.each([
  { who: 'a member', auth: { ...VISITOR, status: 'signed-in' } as const },
  { who: 'someone being signed in', auth: { ...VISITOR, status: 'restoring' } as const },
  { who: 'an app without accounts', auth: { ...VISITOR, getAccessToken: undefined } },
])('offers $who no sign-in', ({ auth }) => {
  show(auth);
  press('discovery-mode-more');
  expect(screen.queryByTestId('category-palette-sign-in-note')).toBeNull();
});

// Without a handler the note stays and only the button goes, so the two have to be checked apart.
it('has no sign-in button where nothing would follow', () => {
  show(VISITOR, null);
  press('discovery-mode-more');
  expect(screen.getByTestId('category-palette-sign-in-note')).toBeTruthy();
  expect(screen.queryByTestId('category-palette-sign-in')).toBeNull();
});
