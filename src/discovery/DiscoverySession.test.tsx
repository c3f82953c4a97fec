/*
 * Runs the discovery session through its provider with a fake phone, backend, clock and member,
 * and checks what the hook returns. `openApp` mounts it and returns the means to act on it: `run`
 * calls an action, `change` swaps the time or the member, and `viewer` gives the backend made for
 * one viewer. Requests and promises stay open until a case settles them, so answers can come late
 * or in the wrong order. The rule tested again and again is that a newer choice, day or viewer
 * wins over an answer still under way.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';

import { AuthContext, type AuthContextValue } from '@/auth/AuthProvider';
import { type Event, type EventCategory } from '@/data/events/event';
import { type EventQuery } from '@/data/events/event-query';
import { type EventRepository } from '@/data/events/event-repository-type';
import { announceListingChange } from '@/data/events/listing-changes';
import { type CategoryPreferenceRepository } from '@/data/members/category-preference-repository';
import { DiscoverySessionProvider, useDiscoverySession } from '@/discovery/DiscoverySession';
import {
  type DeviceLocationSource,
  type LocationPermission,
} from '@/discovery/location/device-location';
import {
  deviceOrigin,
  type DiscoveryOrigin,
  manualOrigin,
} from '@/discovery/location/discovery-origin';
import { createMemoryOriginStore } from '@/discovery/location/origin-store';
import { onAppActiveChange } from '@/platform/app-state';
import { NowProvider } from '@/shell/now';

// The mock's record of calls holds every listener registered, which is how `comeBack` reaches
// them. The function it returns for unsubscribing does nothing.
jest.mock('@/platform/app-state', () => ({ onAppActiveChange: jest.fn(() => () => {}) }));

// Without this, `comeBack` would also wake the sessions of earlier cases.
beforeEach(() => jest.mocked(onAppActiveChange).mockClear());

/** The app comes back to the foreground. */
const comeBack = () =>
  act(async () => {
    for (const [listener] of jest.mocked(onAppActiveChange).mock.calls) listener(true);
  });

interface Request {
  query: EventQuery;
  resolve: (events: Event[]) => void;
  reject: () => void;
}

/** Answers when the test says so; `day` and `week` are its newest requests. */
function backend() {
  const asked: Request[] = [];
  // A request whose first and last day are equal is the day's, any other the week's. The search
  // runs from the end on each call, so a case that needs an older request must take hold of it
  // before a newer one is made.
  const newest = (days: number) => () =>
    asked.findLast(({ query }) => (query.days!.first === query.days!.last) === (days === 1))!;
  const repository: EventRepository = {
    listEvents: (query) =>
      new Promise((resolve, reject) => {
        // Recorded with its two handles and left pending; nothing answers by itself.
        asked.push({ query, resolve, reject: () => reject(new Error('lost')) });
      }),
    getEvent: async () => null,
    getEvents: async () => [],
  };
  return { asked, day: newest(1), week: newest(7), repository };
}

/**
 * Holds only a few fields of an event, hence the cast. The default date is that of `FRIDAY`, so a
 * plain event falls on today.
 */
const event = (id: string, category: EventCategory = 'other', localDate = '2026-05-01') =>
  ({ id, category, startTime: `${localDate}T23:00:00Z`, localDate, timeZone: 'UTC' }) as Event;

/**
 * Gulfport is given no time zone, and the cases on days show its midnight at 05:00 UTC. Flagstaff,
 * seven hours behind UTC all year, has it at 07:00, so for two hours the two are on different
 * dates.
 */
const GULFPORT = manualOrigin({ latitude: 30.3674, longitude: -89.0928, label: 'Gulfport, MS' });
const FLAGSTAFF = manualOrigin({
  latitude: 35.2,
  longitude: -111.65,
  label: 'Flagstaff, AZ',
  timeZone: 'America/Phoenix',
});
const PHONE = deviceOrigin({ latitude: 30.4, longitude: -88.9, label: 'Biloxi', place: 'Biloxi' });

/** Friday noon on the coast. */
const FRIDAY = new Date('2026-05-01T17:00:00Z');

/**
 * The token is simply the id. What tells members apart in `openApp` is `user.id`.
 */
function member(id: string): AuthContextValue {
  return {
    status: 'signed-in',
    user: { id } as AuthContextValue['user'],
    getAccessToken: async () => id,
    signOut: async () => {},
  };
}
const VISITOR: AuthContextValue = { status: 'signed-out', signOut: async () => {} };

interface Phone {
  permission?: LocationPermission;
  /** Where it is, when that is known. */
  position?: Promise<{ latitude: number; longitude: number } | null>;
  enableServices?: DeviceLocationSource['enableServices'];
  openSettings?: DeviceLocationSource['openSettings'];
}

/**
 * Unless told otherwise, this phone allows everything and knows where it is. Asking for permission
 * is granted whatever `getPermission` said, so "undetermined" turns into a found place once the
 * session asks.
 */
function phone({ permission, position, enableServices, openSettings }: Phone = {}) {
  const allowed: LocationPermission = { status: 'granted', canAskAgain: true };
  return {
    getPermission: jest.fn(async () => permission ?? allowed),
    requestPermission: jest.fn(async () => allowed),
    servicesEnabled: async () => true,
    lastKnownPosition: () => position ?? Promise.resolve(PHONE),
    // Leaves `lastKnownPosition` as the only source, so a `position` that resolves to null means a
    // phone that cannot be found.
    currentPosition: async () => null,
    reverseGeocode: async () => [{ city: 'Biloxi' }],
    enableServices: enableServices ?? (async () => true),
    openSettings: openSettings ?? (async () => {}),
  };
}

interface Given {
  origin?: DiscoveryOrigin | null;
  store?: ReturnType<typeof createMemoryOriginStore>;
  source?: ReturnType<typeof phone>;
  auth?: AuthContextValue;
  preference?: CategoryPreferenceRepository;
  now?: Date;
}

async function openApp({
  origin,
  store,
  source = phone(),
  auth = VISITOR,
  preference,
  now = FRIDAY,
}: Given) {
  const originStore = store ?? createMemoryOriginStore();
  const viewers = new Map<string, ReturnType<typeof backend>>();
  const made: string[] = [];
  // The wrapper reads this object on every render, so `change` can alter it in place and render
  // again.
  const shown = { now, auth };
  const createRepository = (getAccessToken?: unknown) => {
    // Read when the repository is made. `change` has updated `shown` by then, so the new backend
    // is filed under the new viewer.
    const viewer = getAccessToken ? shown.auth.user!.id : 'visitor';
    const own = backend();
    viewers.set(viewer, own);
    // A second repository for the same viewer would replace the first in the map without a trace;
    // this list shows it.
    made.push(viewer);
    return own.repository;
  };
  const createPreferenceRepository = () => preference;

  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={shown.auth}>
      <NowProvider now={shown.now}>
        <DiscoverySessionProvider
          initialOrigin={origin}
          originStore={originStore}
          locationSource={source}
          createRepository={createRepository}
          createPreferenceRepository={createPreferenceRepository}
        >
          {children}
        </DiscoverySessionProvider>
      </NowProvider>
    </AuthContext>
  );
  const view = renderHook(useDiscoverySession, { wrapper });
  // Lets the promises of the start, such as reading the stored place, settle before a case looks.
  await act(async () => {});
  return {
    session: () => view.result.current,
    viewer: (id: string = 'visitor') => viewers.get(id)!,
    made,
    originStore,
    source,
    change: (next: Partial<typeof shown>) =>
      act(async () => {
        Object.assign(shown, next);
        view.rerender(undefined);
      }),
    run: (action: () => void) =>
      act(async () => {
        // The asynchronous `act` around it also waits for the promise steps that the action sets
        // off, so a case sees their result.
        action();
      }),
  };
}

/** A promise and the way to settle it. */
function later<T>() {
  // The promise runs its function at once, so this is assigned before `later` returns.
  let resolve!: (value: T) => void;
  const promise = new Promise<T>((settle) => {
    resolve = settle;
  });
  return { promise, resolve };
}

describe('where the session looks from', () => {
  // The last three columns are the permission, the status expected and the label expected. A
  // refusal that allows asking again gives "denied", one that does not gives "blocked", and a
  // stored place outlives either.
  it.each<[string, Given, Partial<LocationPermission>, string, string | undefined]>([
    ['nothing stored, allowed', {}, { status: 'undetermined' }, 'idle', 'Biloxi'],
    ['nothing stored, refused before', {}, { status: 'denied' }, 'denied', undefined],
    [
      'the phone’s place, refused since',
      { store: createMemoryOriginStore(PHONE) },
      { status: 'denied', canAskAgain: false },
      'blocked',
      'Biloxi',
    ],
    [
      'a chosen place',
      { store: createMemoryOriginStore(GULFPORT) },
      { status: 'undetermined' },
      'idle',
      'Gulfport, MS',
    ],
  ])('at start, with %s', async (_, given, permission, status, label) => {
    const source = phone({ permission: { status: 'granted', canAskAgain: true, ...permission } });
    const { session } = await openApp({ ...given, source });
    expect(session()).toMatchObject({ locationStatus: status });
    expect(session().origin?.label).toBe(label);
    expect(session().originStatus).toBe(label ? 'set' : 'unset');
    // True for the first row only. The chosen place has an undetermined permission as well, but
    // with a place to start from the session must not trouble the member with the system's
    // question.
    const asks = permission.status === 'undetermined' && label === 'Biloxi';
    expect(source.requestPermission).toHaveBeenCalledTimes(asks ? 1 : 0);
  });

  it('keeps the place chosen while the phone is still being found', async () => {
    const position = later<typeof PHONE>();
    const app = await openApp({ origin: null, source: phone({ position: position.promise }) });
    await app.run(() => app.session().requestDeviceLocation());
    expect(app.session().locationStatus).toBe('locating');
    await app.run(() => app.session().setOrigin(GULFPORT));
    // The position arrives after the choice and must change neither the place shown nor the one
    // stored.
    await act(async () => position.resolve(PHONE));
    expect(app.session()).toMatchObject({ origin: GULFPORT, locationStatus: 'idle' });
    expect(app.originStore.saved).toEqual(GULFPORT);
  });

  it('keeps the place that the member keeps while the phone is still being found', async () => {
    const found = later<typeof PHONE>();
    const app = await openApp({ origin: GULFPORT, source: phone({ position: found.promise }) });
    await app.run(() => app.session().openAreaChooser());
    await app.run(() => app.session().requestDeviceLocation());
    expect(app.session().locationStatus).toBe('locating');
    // Closing the chooser counts as keeping the current place, so it ends the search just as
    // choosing another one does.
    await app.run(() => app.session().closeAreaChooser());
    await act(async () => found.resolve(PHONE));
    expect(app.session()).toMatchObject({ origin: GULFPORT, locationStatus: 'idle' });
  });

  it('keeps the place chosen while the stored one is still being read', async () => {
    const stored = later<DiscoveryOrigin | null>();
    const store = { ...createMemoryOriginStore(), load: () => stored.promise };
    const app = await openApp({ store });
    await app.run(() => app.session().setOrigin(GULFPORT));
    // The stored place comes last here, but it is older than the member's choice.
    await act(async () => stored.resolve(PHONE));
    expect(app.session().origin).toEqual(GULFPORT);
  });

  it('stores over a place that could not be read only what the member asks for', async () => {
    const store = createMemoryOriginStore(GULFPORT);
    // Replaces `load` on the store itself, so that `store.saved` still shows what the session
    // writes.
    const app = await openApp({ store: Object.assign(store, { load: () => Promise.reject() }) });
    expect(app.session().origin?.label).toBe('Biloxi');
    await app.run(() => app.session().setRadius(50));
    // The session found Biloxi by itself and the radius was changed, yet the stored place may
    // still be good and is left alone. Only asking for the phone's place or choosing one writes
    // over it, and the radius of 50 then goes along.
    expect(store.saved).toEqual(GULFPORT);

    await app.run(() => app.session().requestDeviceLocation());
    expect(store.saved).toMatchObject({ label: 'Biloxi', radiusMiles: 50 });
    await app.run(() => app.session().setOrigin(FLAGSTAFF));
    expect(store.saved).toMatchObject({ label: FLAGSTAFF.label });
  });

  it.each([true, 'settings'] as const)(
    'keeps the place chosen while "Turn on location" is open, answered %s',
    async (answer) => {
      const prompt = later<boolean | 'settings'>();
      const source = phone({ enableServices: () => prompt.promise });
      const app = await openApp({ origin: GULFPORT, source });
      await app.run(() => app.session().turnOnLocation());
      await app.run(() => app.session().setOrigin(FLAGSTAFF));
      await act(async () => prompt.resolve(answer));
      // The answer "settings" can leave the session waiting for the member to return, so the
      // return is played as well.
      await comeBack();
      expect(app.session().origin).toEqual(FLAGSTAFF);
    },
  );

  it('looks once, without asking, when the member comes back from the settings', async () => {
    const app = await openApp({ origin: GULFPORT });
    // No settings were opened yet, so this return must not start a search.
    await comeBack();
    expect(app.session().origin).toEqual(GULFPORT);
    await app.run(() => app.session().openAreaChooser());
    await app.run(() => app.session().openLocationSettings());
    await comeBack();
    expect(app.session()).toMatchObject({ origin: { label: 'Biloxi' }, areaChooserOpen: false });
    // The return before this one used up the wait. One permission check in all shows that this one
    // does not look again.
    await comeBack();
    expect(app.source.getPermission).toHaveBeenCalledTimes(1);
    expect(app.source.requestPermission).not.toHaveBeenCalled();
  });

  // An undefined `openSettings` falls back to the one of `phone`, which succeeds. The last column
  // says whether a place is chosen before the return.
  it.each<[string, Phone['openSettings'], boolean]>([
    ['a place was chosen meanwhile', undefined, true],
    ['the settings did not open', () => Promise.reject(new Error('none')), false],
  ])('does not look on the way back when %s', async (_, openSettings, chooses) => {
    const app = await openApp({ origin: GULFPORT, source: phone({ openSettings }) });
    await app.run(() => app.session().openLocationSettings());
    if (chooses) await app.run(() => app.session().setOrigin(FLAGSTAFF));
    await comeBack();
    expect(app.source.getPermission).not.toHaveBeenCalled();
  });

  it('takes the radius along from place to place', async () => {
    const app = await openApp({ origin: null, source: phone({ position: Promise.resolve(null) }) });
    // There is no place yet to carry the radius, so the session has to hold it until one is
    // chosen.
    await app.run(() => app.session().setRadius(50));
    expect(app.session().radiusMiles).toBe(50);
    await app.run(() => app.session().setOrigin(GULFPORT));
    expect(app.session().area).toMatchObject({ radiusMiles: 50 });
    await app.run(() => app.session().setRadius(30));
    // 30 is not kept as it is but becomes 25. The place stored is then equal to the plain
    // `GULFPORT` again.
    expect(app.session()).toMatchObject({ radiusMiles: 25, area: { radiusMiles: 25 } });
    expect(app.originStore.saved).toEqual(GULFPORT);
  });
});

describe('the days', () => {
  it('roll on at midnight where the member looks', async () => {
    const app = await openApp({ origin: GULFPORT });
    await app.run(() => app.session().selectDay('2026-05-02'));
    // Answered so that the count is known, and its return to null further down shows that the old
    // week was dropped.
    await act(async () => app.viewer().week().resolve([]));
    const requests = app.viewer().asked.length;

    // One minute to midnight on the coast: the date has not changed, so nothing may be asked for.
    await app.change({ now: new Date('2026-05-02T04:59:00Z') });
    expect(app.session().days[0]).toMatchObject({ key: '2026-05-01' });
    expect(app.viewer().asked).toHaveLength(requests);
    await app.change({ now: new Date('2026-05-02T05:00:00Z') });
    expect(app.session().days[0]).toMatchObject({ key: '2026-05-02', isToday: true });
    expect(app.session().selectedDay).toBe(app.session().days[0]);
    // Tomorrow has become today: only the week is another one.
    expect(app.viewer().asked).toHaveLength(requests + 1);
    expect(app.session().weekEventCount).toBeNull();

    // The selected 2nd is now in the past and no longer among the days, so the selection moves to
    // today.
    await app.change({ now: new Date('2026-05-03T05:00:00Z') });
    expect(app.session().selectedDay.key).toBe('2026-05-03');
  });

  it('are those of the zone that the member moves to', async () => {
    const app = await openApp({ origin: GULFPORT });
    // It is 00:30 on the 2nd in Gulfport, but still 22:30 on the 1st in Flagstaff.
    await app.change({ now: new Date('2026-05-02T05:30:00Z') });
    expect(app.session().days[0]!.key).toBe('2026-05-02');
    await app.run(() => app.session().setOrigin(FLAGSTAFF));
    expect(app.session().days[0]).toMatchObject({ key: '2026-05-01', timeZone: 'America/Phoenix' });
  });

  // The stored place is read after the first render. A day taken for today by the coast's calendar
  // must not stay selected as Flagstaff's tomorrow.
  it('begin with today where the area is a day behind the coast', async () => {
    const now = new Date('2026-05-02T05:30:00Z');
    const app = await openApp({ store: createMemoryOriginStore(FLAGSTAFF), now });
    expect(app.session().selectedDay).toMatchObject({ key: '2026-05-01', isToday: true });
  });
});

describe('the events', () => {
  it('stay while they are loaded again, and give way to a failure', async () => {
    const app = await openApp({ origin: GULFPORT });
    const events = [event('a')];
    await act(async () => app.viewer().day().resolve(events));
    expect(app.session()).toMatchObject({ events, refreshing: false });
    await app.run(() => app.session().reload());
    expect(app.session()).toMatchObject({ events, refreshing: true });
    // The member asked for this reload, so its failure shows and takes the list away. A failed
    // reload that nobody asked for keeps the list, as a later case shows.
    await act(async () => app.viewer().day().reject());
    expect(app.session()).toMatchObject({ events: null, loadFailed: true, refreshing: false });
    await app.run(() => app.session().reload());
    expect(app.session()).toMatchObject({ events: null, loadFailed: false });
  });

  it('are read again unseen, with the week, when what is listed has changed', async () => {
    const app = await openApp({ origin: GULFPORT });
    const { asked, day, week } = app.viewer();
    await act(async () => day().resolve([event('a')]));
    await act(async () => week().resolve([event('a')]));
    await app.run(announceListingChange);
    // Two requests from the start and two more, for the day and the week. `refreshing` stays false
    // because the member asked for nothing.
    expect(asked).toHaveLength(4);
    expect(app.session()).toMatchObject({ events: [event('a')], refreshing: false });
    await act(async () => day().resolve([]));
    await act(async () => week().resolve([]));
    expect(app.session()).toMatchObject({ events: [], weekEventCount: 0 });
  });

  it('are read again unseen when the member comes back to the app after a while', async () => {
    const app = await openApp({ origin: GULFPORT });
    const { asked, day, week } = app.viewer();
    const morning = [event('a')];
    await act(async () => day().resolve(morning));
    await act(async () => week().resolve(morning));
    await comeBack();
    // Too soon after the first load to ask again.
    expect(asked).toHaveLength(2);

    // Moves the clock on by 16 minutes without waiting, which is long enough for the lists to
    // count as old.
    jest.useFakeTimers({ now: Date.now() + 16 * 60_000 });
    await comeBack();
    // The requests of the first return are still open, so a second return adds none: four in all,
    // not six.
    await comeBack();
    expect(asked).toHaveLength(4);
    expect(app.session()).toMatchObject({ events: morning, refreshing: false });
    await act(async () => day().reject());
    expect(app.session()).toMatchObject({ events: morning, loadFailed: false });

    // After a failure the next return tries again at once, though the clock has not moved.
    await comeBack();
    expect(asked).toHaveLength(6);
    await act(async () => day().resolve([event('b')]));
    await act(async () => week().resolve([event('b'), event('c')]));
    expect(app.session()).toMatchObject({ events: [event('b')], weekEventCount: 2 });
    jest.useRealTimers();
  });

  it('are those of the day on screen, however late others come', async () => {
    const app = await openApp({ origin: GULFPORT });
    // Taken before the switch, since `day()` would give Saturday's request afterwards.
    const friday = app.viewer().day();
    await app.run(() => app.session().selectDay('2026-05-02'));
    await act(async () => friday.resolve([event('friday')]));
    // Friday's answer is not shown under Saturday; the list stays unknown until its own comes.
    expect(app.session().events).toBeNull();
    await act(async () =>
      app
        .viewer()
        .day()
        .resolve([event('saturday')]),
    );
    expect(app.session().events).toEqual([event('saturday')]);
  });

  it('mark the days that have something in the chosen categories', async () => {
    const app = await openApp({ origin: GULFPORT });
    const week = [event('a', 'sports'), event('b', 'nightlife', '2026-05-03')];
    await act(async () => app.viewer().week().resolve(week));
    expect([...app.session().daysWithEvents!]).toEqual(['2026-05-01', '2026-05-03']);
    await app.run(() => app.session().toggleCategory('sports'));
    expect(app.session()).toMatchObject({ lens: 'categories', selectedCategories: ['sports'] });
    // The marks are worked out anew from the week already loaded. No second answer for the week is
    // needed.
    expect([...app.session().daysWithEvents!]).toEqual(['2026-05-01']);
    expect(app.viewer().day().query.categories).toEqual(['sports']);
    await app.run(() => app.session().toggleCategory('sports'));
    // `weekEventCount` counts the whole week whatever is chosen, so it stays at 2 while no day is
    // marked.
    expect(app.session()).toMatchObject({ selectedCategories: [], weekEventCount: 2 });
    expect(app.viewer().day().query.categories).toEqual([]);
    expect(app.session().daysWithEvents!.size).toBe(0);
  });

  it('are not loaded again by a minute, a mode or a refreshed token', async () => {
    const ana = member('ana');
    const app = await openApp({ origin: GULFPORT, auth: ana });
    const before = app.session();
    await app.change({ now: new Date(FRIDAY.getTime() + 60_000) });
    // The very same object, so that a passing minute does not make every reader of the session
    // render again.
    expect(app.session()).toBe(before);
    // A refreshed token brings new objects for the same member; only the id may decide whether the
    // viewer has changed.
    await app.change({ auth: { ...ana, user: { ...ana.user! } } });
    expect(app.session()).toBe(before);
    await app.run(() => app.session().selectMode('family'));
    // Still the two requests of the start.
    expect(app.viewer('ana').asked).toHaveLength(2);
  });
});

describe('who is looking', () => {
  it('is known before anything loads', async () => {
    // While the sign-in is being restored, a load could fetch a visitor's list for someone who
    // turns out to be a member.
    const app = await openApp({ origin: GULFPORT, auth: { ...VISITOR, status: 'restoring' } });
    expect(app.viewer().asked).toHaveLength(0);
    await app.change({ auth: member('ana') });
    expect(app.viewer().asked).toHaveLength(0);
    expect(app.viewer('ana').asked).toHaveLength(2);
  });

  it('decides whose answer counts when the member changes under way', async () => {
    const app = await openApp({ origin: GULFPORT, auth: member('ana') });
    await act(async () =>
      app
        .viewer('ana')
        .day()
        .resolve([event('shown')]),
    );
    await app.run(() => app.session().reload());
    await app.change({ auth: VISITOR });
    // The list stays until the new viewer's comes; that is no refresh of the member's making.
    expect(app.session().events).toEqual([event('shown')]);
    // The member's answer arrives after the sign-out and must not reach the visitor.
    await act(async () =>
      app
        .viewer('ana')
        .day()
        .resolve([event('ana only')]),
    );
    expect(app.session().events).toEqual([event('shown')]);
    await act(async () =>
      app
        .viewer()
        .day()
        .resolve([event('everyone')]),
    );
    expect(app.session()).toMatchObject({ events: [event('everyone')], refreshing: false });
  });

  it('hears of no failure but its own', async () => {
    const ana = member('ana');
    const app = await openApp({ origin: GULFPORT, auth: ana });
    const events = [event('shown')];
    await act(async () => app.viewer('ana').day().resolve(events));
    jest.useFakeTimers({ now: Date.now() + 16 * 60_000 });
    await comeBack();
    // This reload was unseen, so Ana keeps her list. Its failure must not turn up for the next
    // viewer either.
    await act(async () => app.viewer('ana').day().reject());

    await app.change({ auth: VISITOR });
    expect(app.session()).toMatchObject({ events, loadFailed: false });
    // Nothing has loaded for the visitor yet, so this failure shows and ends the loan of Ana's
    // list.
    await act(async () => app.viewer().day().reject());
    expect(app.session()).toMatchObject({ events: null, loadFailed: true });
    // Coming back to the app does not by itself clear the failure from the screen.
    await comeBack();
    expect(app.session()).toMatchObject({ events: null, loadFailed: true });
    jest.useRealTimers();
  });

  it('waits for a member’s categories where they matter, and no longer than three seconds', async () => {
    jest.useFakeTimers();
    const stored = later<string[] | null>();
    const preference = { readMine: () => stored.promise, saveMine: jest.fn(async () => {}) };
    const app = await openApp({ origin: GULFPORT, auth: member('ana'), preference });
    const { asked, day } = app.viewer('ana');
    // The first mode does not depend on the member's categories, so it loads while they are still
    // being read.
    expect(asked).toHaveLength(2);
    await act(async () => day().resolve([event('any')]));
    await app.run(() => app.session().selectMode('categories'));
    await app.run(() => app.session().reload());
    // In the categories mode even a reload is held back, as it would ask for the wrong categories.
    expect(asked).toHaveLength(2);
    await act(() => jest.advanceTimersByTimeAsync(3000));
    expect(asked).toHaveLength(4);
    // Too late: the session has gone on with its own selection, and a change now would swap the
    // list under the member.
    await act(async () => stored.resolve(['nightlife']));
    expect(app.session().selectedCategories).not.toContain('nightlife');
    expect(day().query.categories).toHaveLength(10);
    // Going on without the stored categories is no choice of the member's and must not be saved
    // over them.
    expect(preference.saveMine).not.toHaveBeenCalled();
    expect(app.made).toEqual(['ana']);
    jest.useRealTimers();
  });
});

it('is read only within its provider', () => {
  // React reports the error thrown while rendering to the console as well, which would clutter the
  // test output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderHook(useDiscoverySession)).toThrow(
    'useDiscoverySession must be used within a DiscoverySessionProvider.',
  );
});
