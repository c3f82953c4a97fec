/*
 * Tests what the setup page, the event composer and the edit page do when their form is sent while
 * a picked photo is still being prepared. The picker is mocked so that a pick stays open until the
 * test calls its entry in `ends`, which lets a test decide when, and in which order, photos become
 * ready. `PAGES` holds what differs between the three pages, and `open` renders one of them and
 * returns its two presses, so the same steps can run on each. Some tests also close a page and
 * open it again, to see which photo survives.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';

import { noteEndedSignIn } from '@/auth/kept-typing';
import { BusinessEventComposer } from '@/business/composer/BusinessEventComposer';
import { BusinessEditScreen } from '@/business/edit/BusinessEditScreen';
import { BusinessSetupScreen } from '@/business/setup/BusinessSetupScreen';
import { waitForChange } from '@/common/changes-under-way';
import { readBusinessPhoto, uploadBusinessPhoto } from '@/data/business/business-photos';
import { dashboardSubject } from '@/data/business/change-subjects';
import { type BusinessPhoto, pickBusinessPhoto } from '@/platform/photos/business-picker';
import { dashboardEvent, fakeBusinesses, ok, sampleDashboard } from '@test/fake-business';
import { authOf, type Member, render } from '@test/render';
import { touchable } from '@test/touchable';

// Without a factory, the functions of this module return undefined until `beforeEach` gives them
// something to do.
jest.mock('@/data/business/business-photos');
// Only the picker itself is replaced. The rest of the module, such as the aspects that the pages
// import, stays real.
jest.mock('@/platform/photos/business-picker', () => ({
  ...jest.requireActual('@/platform/photos/business-picker'),
  pickBusinessPhoto: jest.fn(),
}));

const photo = (uri: string) => ({ uri, mimeType: 'image/jpeg' });

/**
 * One resolver for each pick, in the order of picking: `ends[0]` finishes the first, `ends.at(-1)`
 * the latest.
 */
let ends: ((picked: BusinessPhoto | null) => void)[];
let businesses: ReturnType<typeof fakeBusinesses>;

// Forms and photos kept in storage would otherwise reach the next test. `clearAllMocks` forgets
// calls but not implementations, so these are set again for each test.
beforeEach(async () => {
  await AsyncStorage.clear();
  jest.clearAllMocks();
  ends = [];
  jest.mocked(pickBusinessPhoto).mockImplementation(() => new Promise((end) => ends.push(end)));
  // The uploaded address is the photo's own `uri`, so a test can look for "new" or "kept" in what
  // was sent.
  jest.mocked(uploadBusinessPhoto).mockImplementation(async (_id, { uri }) => uri);
  jest.mocked(readBusinessPhoto).mockResolvedValue(new Uint8Array());
  const events = [dashboardEvent({ when: 'postponed' })];
  businesses = fakeBusinesses(sampleDashboard({ events }));
  businesses.setEventImage = jest.fn(async () => ok(null));
});

/**
 * The async `act` lets the promises that a press sets going settle before the test goes on.
 */
const press = (testID: string) => act(async () => void fireEvent.press(screen.getByTestId(testID)));

const done = jest.fn();

type Operation = 'create' | 'updateEvent' | 'update';

/** What sends it, the photo’s button, what is sent, and what the photo then goes with. */
type Row = [Operation, string, string, 'update' | 'setEventImage', () => ReactElement];

/**
 * Setup creates the business first and adds the logo with a later `update`, and the composer adds
 * its photo through `setEventImage`. On the edit page the logo is part of the same `update` as the
 * other fields.
 */
const PAGES: Row[] = [
  [
    'create',
    'business-finish',
    'business-logo-button',
    'update',
    () => (
      <BusinessSetupScreen
        connectionId="page"
        loadProfile={async () => ({ name: 'The Shed' })}
        onBack={() => {}}
        onFinished={done}
      />
    ),
  ],
  [
    'updateEvent',
    'event-publish',
    'event-photo',
    'setEventImage',
    () => (
      <BusinessEventComposer
        businessId="shed"
        eventId="quiz"
        onBack={() => {}}
        onPublished={done}
      />
    ),
  ],
  [
    'update',
    'edit-save',
    'edit-logo',
    'update',
    () => <BusinessEditScreen businessId="shed" onDone={done} />,
  ],
];

/**
 * Waits until the send button can be pressed, as the form has to load first. The composer also
 * gets a date, ten days after the fixed `now`.
 */
async function open([, send, photoButton, , page]: Row, member: Member = 'ann') {
  render(page(), { member, now: '2026-03-10T12:00:00Z' });
  await touchable(await screen.findByTestId(send));
  if (send === 'event-publish') {
    await press('event-date-toggle');
    await press('event-date-day-2026-03-20');
  }
  return { pick: () => press(photoButton), send: () => press(send) };
}

// The change must count as under way from the press on, not from the first request, or a dashboard
// read in between would show the event as it was.
test('a dashboard waits for an event whose photo is being prepared', async () => {
  const { pick, send } = await open(PAGES[1]!);
  await pick();
  await send();
  expect(await waitForChange(dashboardSubject('shed'), 1)).toBe('under-way');
  await act(async () => ends[0]!(photo('new')));
  expect(await waitForChange(dashboardSubject('shed'), 1)).toBe('ended');
});

// `slice(1)` leaves out the setup page; the composer and the edit page are the two that run here.
test.each(PAGES.slice(1))(
  '%s goes with the photo from before a sign-in that ran out, not with one that was given up',
  async (...row) => {
    const [, , , withPhoto] = row;
    const sent = () => JSON.stringify(businesses[withPhoto].mock.calls);
    // Taken before it is swapped for a failing upload, so that `pickAndClose` can put it back once
    // its page is closed.
    const arrives = jest.mocked(uploadBusinessPhoto).getMockImplementation()!;
    const expired = { ...authOf('ann'), getAccessToken: async () => null };
    // Picks a photo that can't be uploaded and closes the page. The two runs differ in
    // `noteEndedSignIn`, called only for "kept": that marks the page as closed by a lost sign-in,
    // not by the member giving up.
    async function pickAndClose(uri: string) {
      jest.mocked(uploadBusinessPhoto).mockResolvedValue(null);
      const { pick } = await open(row, expired);
      await pick();
      await act(async () => ends.at(-1)!(photo(uri)));
      if (uri === 'kept') noteEndedSignIn();
      screen.unmount();
      jest.mocked(uploadBusinessPhoto).mockImplementation(arrives);
    }
    await pickAndClose('given up');
    await (await open(row)).send();
    expect(sent()).not.toContain('given up');
    screen.unmount();

    await pickAndClose('kept');
    await (await open(row)).send();
    expect(sent()).toContain('kept');
    screen.unmount();

    // The send before this one did carry "kept", so its calls are cleared first. What is left
    // shows that a kept photo is used once and not again by the next form.
    businesses[withPhoto].mockClear();
    await (await open(row)).send();
    expect(sent()).not.toContain('kept');
  },
);

test('a logo that could not be uploaded goes with no Save after a sign-in that ran out', async () => {
  const row = PAGES[2]!;
  const { pick } = await open(row);
  await pick();
  // Fails only once. The upload would work for the later Save, so the photo would show up in its
  // calls if it had been kept.
  jest.mocked(uploadBusinessPhoto).mockResolvedValueOnce(null);
  await act(async () => ends[0]!(photo('refused')));
  expect(screen.getByText(/^That photo couldn’t be/)).toBeOnTheScreen();
  noteEndedSignIn();
  screen.unmount();

  await (await open(row)).send();
  expect(businesses.update).toHaveBeenCalledTimes(1);
  expect(JSON.stringify(businesses.update.mock.calls)).not.toContain('refused');
});

describe.each(PAGES)('%s', (...row) => {
  const [operation, , , withPhoto] = row;

  test('waits for a photo that is being prepared, and is sent once', async () => {
    const { pick, send } = await open(row);
    await pick();
    await send();
    // The second press comes while the first still waits for the photo, and must not lead to a
    // second request.
    await send();
    expect(businesses[operation]).not.toHaveBeenCalled();
    await act(async () => ends[0]!(photo('new')));
    expect(businesses[operation]).toHaveBeenCalledTimes(1);
    expect(JSON.stringify(businesses[withPhoto].mock.calls)).toContain('"new"');
    expect(done).toHaveBeenCalledTimes(1);
  });

  test('goes on after ten seconds where a browser never says that its dialog was closed', async () => {
    const { pick, send } = await open(row);
    await pick();
    // The fake clock has to be in place before the send, as that is when the wait of ten seconds
    // begins. 9,900 ms falls just short of it, and 200 more make 10,100.
    jest.useFakeTimers();
    await send();
    await act(() => jest.advanceTimersByTimeAsync(9_900));
    expect(businesses[operation]).not.toHaveBeenCalled();
    await act(() => jest.advanceTimersByTimeAsync(200));
    jest.useRealTimers();
    expect(done).toHaveBeenCalledTimes(1);
  });

  test('takes the photo that was picked last, whichever is ready first', async () => {
    const { pick, send } = await open(row);
    await pick();
    await pick();
    // The second pick is ready first and removes the earlier one from the list in `usePhotoPicks`.
    // When the first then ends, it no longer finds itself there and is dropped, so a single upload
    // takes place.
    await act(async () => ends[1]!(photo('new')));
    await act(async () => ends[0]!(photo('old')));
    await send();
    expect(JSON.stringify(businesses[withPhoto].mock.calls)).toContain('"new"');
    expect(uploadBusinessPhoto).toHaveBeenCalledTimes(1);
  });

  test('says that a photo can’t be used, and sends nothing', async () => {
    // A photo may be turned down when it is read or when it is uploaded. Both fail here, so the
    // same steps fit all three pages.
    jest.mocked(readBusinessPhoto).mockResolvedValue(null);
    jest.mocked(uploadBusinessPhoto).mockResolvedValue(null);
    const { pick, send } = await open(row);
    await pick();
    await send();
    await act(async () => ends[0]!(photo('new')));
    expect(screen.getByText(/^That photo couldn’t be/)).toBeOnTheScreen();
    expect(businesses[operation]).not.toHaveBeenCalled();
    // The first send stopped at the bad photo. This one goes through without it, so the member is
    // not stuck.
    await send();
    expect(done).toHaveBeenCalledTimes(1);
  });
});
