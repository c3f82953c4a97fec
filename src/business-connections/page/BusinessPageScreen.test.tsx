/*
 * Renders the whole business page against a fake repository and checks what a member sees, what is
 * announced and which repository calls go out. A test passes its own repository answers to a
 * shared opener, presses controls by test ID, then swaps the mocked answers and rerenders with a
 * new reload token to force another read. Time is faked throughout, so polling and late answers
 * are stepped by exact milliseconds. Much of the coverage is about disagreement: operations whose
 * answer is lost, reads that fail or arrive late, and events that must or must not refresh the
 * loaded lists.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';

import { type Ask } from '@/business-connections/kit/ask-with-alert';
import { BusinessPageScreen } from '@/business-connections/page/BusinessPageScreen';
import { FAILURE_NOTICE } from '@/business-connections/words/connections-words';
import { IMPORTS_COPY } from '@/business-connections/words/imports-words';
import { type Connection } from '@/data/business/connection-records';
import { type ImportsOverview } from '@/data/business/imports-records';
import { onListingChange } from '@/data/events/listing-changes';
import {
  failed,
  fakePages,
  ok,
  pageOwner,
  sampleConnection,
  sampleItem,
  sampleOverview,
} from '@test/fake-pages';
import { render } from '@test/render';
import { settle } from '@test/sample-session';

type Props = ComponentProps<typeof BusinessPageScreen>;

/**
 * The async act lets promises started by the press settle before the next line looks at the
 * screen.
 */
const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));
/**
 * The async form of advancing also runs promise callbacks between timers, which polling needs:
 * each read has to resolve before its follow-up timer exists.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * The same overview comes back on each read until a test replaces the mock, so a check that waits
 * for a change keeps waiting.
 */
const answering = (changes: Parameters<typeof sampleOverview>[0]) => ({
  imports: async () => ok(sampleOverview(changes)),
});
/**
 * Answers a question by pressing its first choice at once, so no alert has to be shown or found.
 */
const goAhead: Ask = (_title, _message, [first]) => first!.onPress();

/**
 * Opens the page as a signed-in member and waits for the first reads. The connection is 'c1' and
 * questions are accepted, unless `more` says otherwise.
 */
async function open(own: Parameters<typeof fakePages>[0], more: Props = {}) {
  const props = {
    repository: fakePages(own),
    announce: jest.fn(),
    ask: goAhead,
    connectionId: 'c1',
  };
  const view = render(<BusinessPageScreen {...props} {...more} />, { member: pageOwner() });
  await settle();
  // Changes are laid over the opening props, not over those of an earlier call. A prop given in
  // one call is gone in the next unless it is passed again.
  async function show(changes: Props) {
    view.rerender(<BusinessPageScreen {...props} {...more} {...changes} />);
    await settle();
  }
  return { ...view, ...props, show };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('the first check', () => {
  const checking = answering({ health: { state: 'checking', lastSuccessAt: 'earlier' } });

  test('reads fifteen times, four seconds apart, even when its request is refused', async () => {
    const refused = { ...checking, checkNow: async () => failed('rate_limited') };
    const { repository, announce } = await open(refused, { firstImport: true });
    // The first read comes at 0 ms and the fifteenth after 14 gaps of 4,000 ms, at 56,000 ms. One
    // millisecond before that, nothing may have been announced.
    await wait(55_999);
    expect(announce).not.toHaveBeenCalled();
    // Ten more minutes show that the polling has really ended: there is still one announcement and
    // no further read.
    await wait(600_000);
    expect(announce.mock.calls).toEqual([[IMPORTS_COPY.summaryStillChecking]]);
    // One more is the screen’s own.
    expect(repository.imports).toHaveBeenCalledTimes(16);
  });

  test.each(['leaving', 'sign-out'])('ends on %s', async (how) => {
    const { repository, unmount, change } = await open(checking, { firstImport: true });
    if (how === 'leaving') unmount();
    else change({ member: null });
    // Forgets the reads made while opening, so that the expectation counts just those after
    // leaving or signing out.
    repository.imports.mockClear();
    await wait(60_000);
    expect(repository.imports).not.toHaveBeenCalled();
  });

  test.each([
    ['failing', IMPORTS_COPY.failingLine],
    ['needs_reconnect', IMPORTS_COPY.attentionReconnect],
  ] as const)('says what it shows when the Page is %s', async (state, text) => {
    // A problem ends the check on its first reading, without waiting for a newer success, and the
    // text shown is also the text spoken.
    const { announce } = await open(answering({ health: { state } }), { firstImport: true });
    expect(screen.getByTestId('business-first-import-done')).toHaveTextContent(text);
    expect(announce.mock.calls).toEqual([[text]]);
    expect(screen.queryByText(IMPORTS_COPY.summaryHeading)).toBeNull();
  });

  test('takes no success from before the imports were turned on', async () => {
    const off = answering({ settings: { enabled: false }, health: { lastSuccessAt: 'earlier' } });
    // The last success already reads 'earlier' when the imports are turned on, and that value must
    // not count as the result of the new check.
    const { repository } = await open({ ...off, setImportsEnabled: async () => ok(null) });
    await press('business-page-turn-on');
    await wait(4000);
    expect(screen.getByTestId('business-first-import-checking')).toBeVisible();
    // Once the reading moves from 'earlier' to 'now', the next poll, 4,000 ms on, ends the check
    // and shows the summary.
    repository.imports.mockResolvedValue(ok(sampleOverview({ health: { lastSuccessAt: 'now' } })));
    await wait(4000);
    expect(screen.getByTestId('business-first-import-line')).toBeVisible();
    expect(screen.getByText(IMPORTS_COPY.summaryHeading)).toBeVisible();
  });
});

describe('a Page without a place', () => {
  const unplaced = answering({ settings: { place: null, enabled: false } });

  test('opens the business setup once', async () => {
    const onCreateBusiness = jest.fn();
    // Opens without the callback, so the page already lacks a place before there is anyone to hand
    // it to.
    const { show } = await open(unplaced);
    await show({ onCreateBusiness });
    // A new function identity and a reload both give the effect a chance to run again, yet the
    // setup must not open a second time.
    await show({ onCreateBusiness: (id) => onCreateBusiness(id), reloadToken: 1 });
    expect(onCreateBusiness.mock.calls).toEqual([['c1']]);
  });

  test('takes a whole new place, and follows no check while that waits for review', async () => {
    const { repository } = await open({
      ...unplaced,
      setPlace: async () => ok({ status: 'awaiting-review' }),
      setImportsEnabled: async () => ok(null),
    });
    const type = (field: string, text: string) =>
      fireEvent.changeText(screen.getByTestId(`business-place-new-${field}`), text);
    await press('business-place-new');
    type('name', 'The Pier');
    type('street', '1 Beach Road');
    // The name and street are filled in but the city is not, so this save must be stopped before
    // it reaches the repository.
    await press('business-place-save');
    expect(screen.getByText(IMPORTS_COPY.placeNewIncomplete)).toBeVisible();
    // Switching to the other choice and back must keep what was typed: only the city is entered
    // afterwards, yet the saved place has the name and street too.
    await press('business-place-organizer');
    await press('business-place-new');
    type('city', 'Biloxi');
    await press('business-place-save');
    // Comparing the whole call list also proves that the incomplete save sent nothing.
    expect(repository.setPlace.mock.calls).toEqual([
      ['c1', { kind: 'new-place', name: 'The Pier', street: '1 Beach Road', city: 'Biloxi' }],
    ]);
    expect(screen.getByTestId('business-first-import-waiting-place')).toBeVisible();
    expect(repository.checkNow).not.toHaveBeenCalled();
  });
});

test.each(['connections', 'imports'] as const)(
  'stays as it is when %s can’t be read again',
  async (read) => {
    const { repository, show } = await open(answering({ items: [sampleItem()] }));
    // The mock changes after the page has loaded, so just the second reading fails. Either of the
    // two reads failing must leave the items on screen.
    repository[read].mockResolvedValue(failed('network'));
    await show({ reloadToken: 1 });
    expect(screen.getByTestId('business-import-item-i1')).toBeVisible();
  },
);

test('offers reconnecting when that is why the imports can’t be read', async () => {
  const onReconnect = jest.fn();
  const { show } = await open({ imports: async () => failed('needs_reconnect') }, { onReconnect });
  await press('business-page-reconnect');
  // Reconnecting is asked for by the Page's own id, 'p1', and not by the connection id 'c1' that
  // the other operations take.
  expect(onReconnect).toHaveBeenCalledWith('p1');
  // With connecting closed the card stays, but its text changes.
  await show({ connectAccess: 'closed' });
  expect(screen.getByTestId('business-page-reconnect-card')).toHaveTextContent(
    IMPORTS_COPY.attentionReconnectClosed,
  );
});

describe('the lists that are loaded', () => {
  const reloaded = jest.fn();
  let stop: () => void;
  beforeEach(() => {
    // `mockClear` returns the mock itself, so this empties the count and subscribes in one step.
    // The returned function unsubscribes, which keeps one test's listener out of the next.
    stop = onListingChange(reloaded.mockClear());
  });
  afterEach(() => stop());

  test.each([
    ['production', 1],
    ['development', 0],
  ] as const)(
    'after a first check has listed events in %s, read again %i times',
    async (catalog, times) => {
      // The catalog is set beside the sample's changes. The two rows differ in nothing else, so it
      // alone accounts for the count of 1 or 0.
      const checked = { ...sampleOverview({ health: { lastSuccessAt: 'now' } }), catalog };
      await open({ imports: async () => ok(checked) }, { firstImport: true });
      expect(reloaded).toHaveBeenCalledTimes(times);
    },
  );

  test('read again when an event came down, and not when nothing changed', async () => {
    const { repository, show } = await open(answering({ items: [sampleItem({ eventId: 'e1' })] }));
    // This reading returns the same item, so the lists must not be told to load again.
    await show({ reloadToken: 1 });
    expect(reloaded).not.toHaveBeenCalled();
    // From here the overview is the default one instead of the one built with event 'e1', which
    // has to cause exactly one reload.
    repository.imports.mockResolvedValue(ok(sampleOverview()));
    await show({ reloadToken: 2 });
    expect(reloaded).toHaveBeenCalledTimes(1);
  });
});

test('stays disconnected when an earlier read answers late', async () => {
  const { repository, show } = await open({
    disconnect: async () => ok(sampleConnection({ status: 'disconnected' })),
  });
  // The timer hands its third argument to `resolve`, so this read answers after 5,000 ms, well
  // after the disconnect below has finished.
  repository.imports.mockReturnValue(
    new Promise((resolve) => setTimeout(resolve, 5000, ok(sampleOverview()))),
  );
  await show({ reloadToken: 1 });
  await press('business-page-disconnect');
  // Lets the old read arrive. Its overview belongs to a connected Page and must not bring that
  // state back.
  await wait(5000);
  expect(screen.getByTestId('business-page-disconnected')).toBeVisible();
});

/**
 * Imports that are off because they were paused, which is what a successful pause leaves behind.
 */
const off = sampleOverview({ settings: { enabled: false, paused: true } });

// Each row names an operation, the button that starts it, and the imports and connection that a
// later reading returns if it did take effect.
test.each<[string, string, ImportsOverview, Partial<Connection>]>([
  ['disconnect', 'business-page-disconnect', off, { status: 'disconnected' }],
  ['setImportsEnabled', 'business-page-pause', off, {}],
  ['removeItem', 'business-import-item-remove-i1', sampleOverview(), {}],
])('%s with its answer lost has happened', async (operation, button, imports, connection) => {
  const { repository } = await open({
    ...answering({ items: [sampleItem()] }),
    [operation]: async () => failed('network'),
  });
  // Set only after opening, so the page first loads the state from before the operation and then
  // finds the changed one when it reads again.
  repository.connections.mockResolvedValue(ok([sampleConnection(connection)]));
  repository.imports.mockResolvedValue(ok(imports));
  await press(button);
  await settle();
  // The operation itself answered 'network', but the reading shows its effect, so no failure may
  // be told.
  expect(screen.queryByText(FAILURE_NOTICE.network)).toBeNull();
  expect(screen.queryByTestId('business-page-disconnected') !== null).toBe(
    operation === 'disconnect',
  );
});

test.each([
  ['out of reach, the Feed stays as it is', failed('network'), 0],
  ['with its answer lost, the Feed follows', ok([sampleConnection({ status: 'disconnected' })]), 1],
])('a Page that goes with its events: %s', async (_, connections, times) => {
  // Takes the last choice of the question, which here is the one that disconnects and removes the
  // imported events as well.
  const last: Ask = (_title, _message, choices) => choices.at(-1)!.onPress();
  const { repository } = await open({ disconnect: async () => failed('network') }, { ask: last });
  // If this reading fails too, nobody knows whether the events are gone and the lists are left
  // alone (0). If it shows 'disconnected', they are told once (1).
  repository.connections.mockResolvedValue(connections);
  const hear = jest.fn();
  const stop = onListingChange(hear);
  await press('business-page-disconnect');
  await settle();
  expect(repository.disconnect).toHaveBeenCalledWith('c1', { removeImported: true });
  expect(hear).toHaveBeenCalledTimes(times);
  stop();
});

test('a failure that a reading has shown made is not told again later', async () => {
  const { repository, show } = await open({
    ...answering({ items: [sampleItem()] }),
    setImportsEnabled: async () => failed('network'),
  });
  // The reading after the failed pause shows the imports off, so the pause counts as done.
  repository.imports.mockResolvedValue(ok(off));
  await press('business-page-pause');
  await settle();
  // The imports are on again in this later reading. The old failure must not come back just
  // because the state no longer matches the pause.
  repository.imports.mockResolvedValue(ok(sampleOverview()));
  await show({ reloadToken: 1 });
  expect(screen.queryByText(FAILURE_NOTICE.network)).toBeNull();
});

test('does one thing at a time', async () => {
  const { repository } = await open({
    ...answering({ items: [sampleItem()] }),
    // A promise that never settles keeps the page busy for the rest of the test, so the second
    // press meets an operation still under way.
    removeItem: () => new Promise(() => {}),
  });
  await press('business-import-item-remove-i1');
  await press('business-page-check-now');
  expect(repository.removeItem).toHaveBeenCalledWith('i1');
  expect(repository.checkNow).not.toHaveBeenCalled();
});

test('links to a post only over https', async () => {
  const items = ['https://www.facebook.com/1', 'http://pier.example', 'tel:911'].map(
    (postUrl, id) => sampleItem({ id: `i${id}`, postUrl }),
  );
  // The rejection stands for a device that can't open the link; the press has to cope with it.
  const openUrl = jest.fn(() => Promise.reject(new Error('Nothing opens it.')));
  await open(answering({ items }), { openUrl });
  // The pattern would match the link of any item, and `getByTestId` throws on more than one match.
  // It thus also proves that the http and tel items have no link.
  await act(async () => fireEvent.press(screen.getByTestId(/^business-import-item-post-/)));
  expect(openUrl.mock.calls).toEqual([['https://www.facebook.com/1']]);
});
