/*
 * Drives the reminder keeper through a real notifier and storage module, with a fake phone and a
 * clock that the tests move. Most of them open a member, let that settle, set a reminder for 60
 * minutes before, then feed in a going list or a single event. They compare two views that may
 * differ: what the phone still holds, and the leads that the keeper reports. A restart is a new
 * keeper on the same phone; storage is shared by all phones within a test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import {
  createReminderKeeper,
  type KeptReminders,
  NO_REMINDERS,
} from '@/cards/reminders/reminder-keeper';
import { createReminderNotifier } from '@/cards/reminders/reminder-notifier';
import { asyncReminderStorage } from '@/cards/reminders/reminder-storage';
import { type GoingEntry } from '@/data/marks/going-repository';
import { type PhoneNotification } from '@/platform/notifications/notifications';
import { sampleEvent } from '@test/event-samples';
import { fakePhone } from '@test/fake-phone';

const brass = sampleEvent({ startTime: '2026-03-07T01:00:00Z' });
const trivia = sampleEvent({ id: 'trivia', startTime: '2026-03-08T01:00:00Z' });
/**
 * The time at which it fires, then the body. The event starts at 01:00 UTC, 7 PM at the venue: a
 * lead of 120 minutes gives 23:00 UTC the day before, one of 60 gives midnight.
 */
const AT_FIVE = '2026-03-06T23:00:00.000Z Starts at 7:00 PM · Long Pier Hall';
const AT_SIX = '2026-03-07T00:00:00.000Z Starts at 7:00 PM · Long Pier Hall';

const going = (...events: (typeof brass)[]): GoingEntry[] =>
  events.map((event) => ({ eventId: event.id, event }));
/**
 * Opening is not awaited in these tests. A timer runs after the promise callbacks already queued,
 * which gives the keeper time to load and to schedule.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

/** The app as it starts, on a phone of its own or one that has been used. */
function startPhone(phone = fakePhone()) {
  // Noon at the venue, seven hours before the event. A restart begins at this time too, so a test
  // that needs another hour sets it before it opens the member.
  const time = { now: Date.parse('2026-03-06T18:00:00Z') };
  let kept: KeptReminders = NO_REMINDERS;
  const keeper = createReminderKeeper({
    notifier: createReminderNotifier(phone.service),
    storage: asyncReminderStorage,
    clock: () => time.now,
    onChange: (next) => (kept = next),
  });
  // Reads `kept` when called, so it tells what the keeper last announced, even after the test has
  // taken it out of the object.
  return { ...phone, time, keeper, leads: () => [...kept.reminders].map(([, { lead }]) => lead) };
}

// Storage belongs to the module, not to a phone, and would carry reminders into the next test.
beforeEach(() => AsyncStorage.clear());

// Each row has the list, what the phone should hold afterwards, and how often it was asked to
// schedule again. A start at 19:00 puts the reminder at 18:00, which is now, and drops it. Thirty
// seconds more leave it thirty seconds ahead, and it is moved.
describe('follows the going list', () => {
  it.each([
    ['nothing changed', going(brass), [AT_SIX], 0],
    ['not going any more', [], [], 0],
    ['the event is gone', [{ eventId: brass.id, event: null }], [], 0],
    ['its time is no longer listed', going({ ...brass, startTimeKnown: false }), [], 0],
    ['it starts within the hour', going({ ...brass, startTime: '2026-03-06T19:00:00Z' }), [], 0],
    [
      'it moved, to a minute that could no longer be chosen',
      going({ ...brass, startTime: '2026-03-06T19:00:30Z' }),
      ['2026-03-06T18:00:30.000Z Starts at 1:00 PM · Long Pier Hall'],
      1,
    ],
  ])('%s', async (_, list, expected, scheduled) => {
    const { keeper, notifications, service } = startPhone();
    keeper.open('ana');
    await settled();
    expect(await keeper.set('ana', brass, 60)).toBe('set');
    // Leaves out the call made by the choice itself, so that an unchanged event must count zero.
    service.schedule.mockClear();
    await keeper.followGoing('ana', Promise.resolve(list));
    expect(notifications()).toEqual(expected);
    expect(service.schedule).toHaveBeenCalledTimes(scheduled);
  });

  it('without stopping one that is on its way, late', async () => {
    const { keeper, notifications, leads, time } = startPhone();
    keeper.open('ana');
    await settled();
    await keeper.set('ana', brass, 60);
    // Two minutes past its time the phone still holds it. It counts as done, so no lead is
    // reported, but cancelling it now would lose it.
    time.now = Date.parse('2026-03-07T00:02:00Z');
    await keeper.followGoing('ana', Promise.resolve(going(brass)));
    expect(notifications()).toEqual([AT_SIX]);
    expect(leads()).toEqual([]);
  });

  it('as it is newer than what was known: not otherwise', async () => {
    const { keeper, notifications } = startPhone();
    keeper.open('ana');
    await settled();
    // The promise hands out its resolver at once, so the test decides when each list answers. This
    // one was asked for before the choice and cannot know of it: its empty answer must not take
    // the reminder away.
    let answerEarly = (_: GoingEntry[]) => {};
    const early = keeper.followGoing('ana', new Promise((resolve) => (answerEarly = resolve)));
    await keeper.set('ana', brass, 60);
    let answerOld = (_: GoingEntry[]) => {};
    const old = keeper.followGoing('ana', new Promise((resolve) => (answerOld = resolve)));
    answerEarly([]);
    await early;
    expect(notifications()).toEqual([AT_SIX]);

    // This list was asked for after the old one and answers first, so the old one's empty answer
    // comes too late to count. A list that fails changes nothing, and does not reject either.
    await keeper.followGoing('ana', Promise.resolve(going(brass)));
    answerOld([]);
    await old;
    await keeper.followGoing('ana', Promise.reject(new Error('offline')));
    expect(notifications()).toEqual([AT_SIX]);
  });
});

describe('waits without a sound while its event', () => {
  const postponed: GoingEntry[] = [{ eventId: brass.id, event: null }];

  it.each([
    ['is postponed, or its poster hidden', postponed],
    ['has no listed start', going({ ...brass, startTimeKnown: false })],
    ['has its start from locals', going({ ...brass, startTimeSource: 'community' })],
    ['starts too soon', going({ ...brass, startTime: '2026-03-06T19:00:00Z' })],
    ['seems to be over', going({ ...brass, startTime: '2025-03-07T01:00:00Z' })],
  ])('%s, and comes once when that has passed', async (_, list) => {
    const { keeper, notifications, leads, service } = startPhone();
    keeper.open('ana');
    await settled();
    await keeper.set('ana', brass, 60);
    await keeper.followGoing('ana', Promise.resolve(list));
    // Neither the phone nor the leads show it while it waits, yet the choice is kept: below it
    // comes back without being set again.
    expect([notifications(), leads()]).toEqual([[], []]);

    service.schedule.mockClear();
    // Three calls at once find the same reminder waiting. They must not each schedule it.
    await Promise.all([
      keeper.followEvent('ana', brass),
      keeper.followGoing('ana', Promise.resolve(going(brass))),
      keeper.followEvent('ana', brass),
    ]);
    expect([notifications(), leads()]).toEqual([[AT_SIX], [60]]);
    expect(service.schedule).toHaveBeenCalledTimes(1);
  });

  it('is postponed and the app closed, whatever the phone refuses', async () => {
    const before = startPhone();
    before.keeper.open('ana');
    await settled();
    await before.keeper.set('ana', brass, 60);
    // The phone refuses to cancel, and following the list still resolves. That the reminder waits
    // has to be stored all the same, since the next start goes by it and must leave the phone
    // empty.
    before.service.cancel.mockRejectedValueOnce(new Error('not now'));
    await before.keeper.followGoing('ana', Promise.resolve(postponed));

    const { keeper, notifications, leads, service } = startPhone(before);
    keeper.open('ana');
    await settled();
    expect([notifications(), leads()]).toEqual([[], []]);
    // A refused schedule leaves the reminder waiting, so the next list can try again.
    service.schedule.mockRejectedValueOnce(new Error('not allowed'));
    await keeper.followGoing('ana', Promise.resolve(going(brass)));
    expect([notifications(), leads()]).toEqual([[], []]);
    await keeper.followGoing('ana', Promise.resolve(going(brass)));
    expect([notifications(), leads()]).toEqual([[AT_SIX], [60]]);
  });

  it('is postponed, and comes never late, but for the start to which it has moved', async () => {
    const { keeper, notifications, leads, time } = startPhone();
    keeper.open('ana');
    await settled();
    await keeper.set('ana', brass, 60);
    await keeper.followGoing('ana', Promise.resolve(postponed));
    // Half an hour after the reminder was due and half an hour before the start: the event is
    // back, but its reminder would be late.
    time.now = Date.parse('2026-03-07T00:30:00Z');
    await keeper.followGoing('ana', Promise.resolve(going(brass)));
    expect([notifications(), leads()]).toEqual([[], []]);
    // The new start has a reminder time that is still ahead, and the kept 60 minutes apply to it.
    // Midnight UTC is 7 PM here, an hour earlier in UTC than for the first date, as summer time
    // has begun in between.
    await keeper.followEvent('ana', { ...brass, startTime: '2026-03-14T00:00:00Z' });
    expect(notifications()).toEqual([
      '2026-03-13T23:00:00.000Z Starts at 7:00 PM · Long Pier Hall',
    ]);
    expect(leads()).toEqual([60]);
  });

  it('is postponed, and goes with the member’s going or their choice', async () => {
    const { keeper, notifications } = startPhone();
    keeper.open('ana');
    await settled();
    const leave = [
      () => keeper.set('ana', brass, null),
      () => keeper.forget('ana', [brass.id]),
      () => keeper.followGoing('ana', Promise.resolve([])),
    ];
    // Each way of leaving is tried on a reminder that waits, when the phone has nothing to cancel.
    // The event then returns to the list, which would bring the reminder back if the choice were
    // still kept.
    for (const each of leave) {
      await keeper.set('ana', brass, 60);
      await keeper.followGoing('ana', Promise.resolve(postponed));
      await each();
      await keeper.followGoing('ana', Promise.resolve(going(brass)));
      expect(notifications()).toEqual([]);
    }
  });
});

describe('one whose time has come', () => {
  // An hour before this start is 02:00, still ahead at 00:02. Going by the time alone, a second
  // reminder would be scheduled.
  const LATER = { ...brass, startTime: '2026-03-07T03:00:00Z' };

  it('is done, wherever its event moves', async () => {
    const before = startPhone();
    before.keeper.open('ana');
    await settled();
    await before.keeper.set('ana', brass, 60);
    before.time.now = Date.parse('2026-03-07T00:02:00Z');
    await before.keeper.followEvent('ana', brass);
    await before.keeper.followGoing('ana', Promise.resolve(going(LATER)));
    expect([before.notifications(), before.leads()]).toEqual([[AT_SIX], []]);

    const { keeper, notifications, time } = startPhone(before);
    // The restart begins at noon again, when the reminder would not be due yet.
    time.now = before.time.now;
    keeper.open('ana');
    await settled();
    await keeper.followGoing('ana', Promise.resolve(going(LATER)));
    expect(notifications()).toEqual([AT_SIX]);
    // Months later what was kept about it is cleared away, on the phone and in storage.
    time.now = Date.parse('2026-07-01T00:00:00Z');
    await keeper.followGoing('ana', Promise.resolve(going(LATER)));
    expect(notifications()).toEqual([]);
    expect(await AsyncStorage.getAllKeys()).toEqual([]);
  });

  it.each<[string, GoingEntry[]]>([
    ['is cancelled or postponed', [{ eventId: brass.id, event: null }]],
    ['has no listed start', going({ ...brass, startTimeKnown: false })],
  ])('is taken back while it is still on its way and its event %s', async (_, list) => {
    const { keeper, notifications, time } = startPhone();
    keeper.open('ana');
    await settled();
    await keeper.set('ana', brass, 60);
    time.now = Date.parse('2026-03-07T00:02:00Z');
    // The first list finds it done and leaves it on its way. The second takes it back, so being
    // done does not put it out of reach.
    await keeper.followGoing('ana', Promise.resolve(going(brass)));
    expect(notifications()).toEqual([AT_SIX]);
    await keeper.followGoing('ana', Promise.resolve(list));
    expect(notifications()).toEqual([]);
  });

  it.each(['2026-03-07T00:30:00Z', '2026-04-07T00:00:00Z'])(
    'only by a wrong clock is still to come: %s',
    async (wrong) => {
      const first = startPhone();
      first.keeper.open('ana');
      await settled();
      await first.keeper.set('ana', brass, 60);
      const now = first.time.now;
      // The second start reads what the first one stored under the wrong clock; the mistake must
      // not harden into a reminder that is done.
      for (const _ of ['one start', 'another']) {
        const { keeper, leads, time } = startPhone(first);
        time.now = Date.parse(wrong);
        keeper.open('ana');
        await settled();
        await keeper.followGoing('ana', Promise.resolve(going(brass)));
        await keeper.followEvent('ana', brass);
        expect(leads()).toEqual([]);
        // Setting the clock right makes a check due at once, so the app need not wait to find the
        // reminder again.
        time.now = now;
        expect(keeper.isGoingCheckDue()).toBe(true);
      }

      const { keeper, notifications, leads } = startPhone(first);
      keeper.open('ana');
      await settled();
      await keeper.followGoing('ana', Promise.resolve(going(brass)));
      expect([notifications(), leads()]).toEqual([[AT_SIX], [60]]);
    },
  );

  it('stays done on a phone that starts in the past, as after an empty battery', async () => {
    const before = startPhone();
    before.keeper.open('ana');
    await settled();
    await before.keeper.set('ana', brass, 60);
    before.time.now = Date.parse('2026-03-07T02:00:00Z');
    await before.keeper.followGoing('ana', Promise.resolve(going(brass)));

    const { keeper, notifications, time } = startPhone(before);
    // By this clock the reminder lies some 56 years ahead, and the list fails. Opening the member
    // must not schedule it again on the word of the clock alone.
    time.now = 0;
    keeper.open('ana');
    await settled();
    await keeper.followGoing('ana', Promise.reject(new Error('certificate not valid yet')));
    expect(notifications()).toEqual([]);
  });
});

describe('belongs to one member', () => {
  it('who signs out and comes back, with another in between', async () => {
    const { keeper, notifications, leads } = startPhone();
    keeper.open('ana');
    await settled();
    await keeper.set('ana', brass, 60);

    // Signing out empties the phone but not the storage, from which the reminder returns when the
    // same member is opened again.
    keeper.open(null);
    await settled();
    expect(notifications()).toEqual([]);
    keeper.open('ben');
    await settled();
    expect(leads()).toEqual([]);

    keeper.open('ana');
    await settled();
    expect(notifications()).toEqual([AT_SIX]);
    expect(leads()).toEqual([60]);
  });

  it('and is not touched by what another one began', async () => {
    const { keeper, notifications } = startPhone();
    keeper.open('ana');
    await settled();
    await keeper.set('ana', brass, 60);
    let answer = (_: GoingEntry[]) => {};
    // Asked for while Ana is signed in and answered under Ben. Her empty list, like her other
    // calls below, must leave his reminder for the same event alone.
    const list = keeper.followGoing('ana', new Promise((resolve) => (answer = resolve)));

    keeper.open('ben');
    await settled();
    await keeper.set('ben', brass, 120);
    answer([]);
    await Promise.all([
      list,
      keeper.forget('ana', [brass.id]),
      keeper.followEvent('ana', { ...brass, title: 'Moved' }),
    ]);
    expect(await keeper.set('ana', brass, null)).toBe('unavailable');
    expect(notifications()).toEqual([AT_FIVE]);

    // The phone still holds Ben's, for the same event.
    keeper.open('ana');
    await settled();
    // The phone's identifier names the event and not the member, so finding it there does not
    // prove that the time is Ana's. Hers has to replace it.
    expect(notifications()).toEqual([AT_SIX]);
  });

  it('on a phone that has lost some and holds others', async () => {
    const before = startPhone();
    before.keeper.open('ana');
    await settled();
    await before.keeper.set('ana', brass, 60);
    await before.keeper.set('ana', trivia, 60);

    // Another phone with the same storage: it has neither of Ana's reminders. Of what it holds,
    // the one with the reminder prefix belongs to nothing kept and goes, while 'news' stays. At
    // 00:30 the first reminder is past, so trivia alone is put back.
    const { keeper, service, time } = startPhone();
    const held = ['news', 'saltmere-event-reminder:stranger'];
    for (const id of held) await service.schedule({ id } as PhoneNotification);
    time.now = Date.parse('2026-03-07T00:30:00Z');
    keeper.open('ana');
    await settled();
    expect(await service.scheduledIds()).toEqual(['news', 'saltmere-event-reminder:trivia']);
  });
});

describe('a choice', () => {
  // The last column counts the phone's questions: one where it may still ask, none where asking is
  // no longer possible.
  it.each([
    ['denied', { granted: false, canAskAgain: true }, 1],
    ['blocked', { granted: false, canAskAgain: false }, 0],
  ])('is %s', async (outcome, permission, asked) => {
    const { keeper, service, leads } = startPhone();
    keeper.open('ana');
    await settled();
    service.permission.mockResolvedValue(permission);
    service.requestPermission.mockResolvedValue(permission);
    expect(await keeper.set('ana', brass, 60)).toBe(outcome);
    expect(service.requestPermission).toHaveBeenCalledTimes(asked);
    expect(leads()).toEqual([]);
  });

  it('comes too late when the phone’s question stood for long', async () => {
    const { keeper, service, time } = startPhone();
    keeper.open('ana');
    await settled();
    service.permission.mockResolvedValue({ granted: false, canAskAgain: true });
    service.requestPermission.mockImplementation(async () => {
      // The answer comes at the very minute of the reminder. The time has to be checked again
      // after the question, and being equal is already too late.
      time.now = Date.parse('2026-03-07T00:00:00Z');
      return { granted: true, canAskAgain: true };
    });
    expect(await keeper.set('ana', brass, 60)).toBe('unavailable');
    expect(service.schedule).not.toHaveBeenCalled();
  });

  it('fails with the phone, and can be made again', async () => {
    const { keeper, service, leads } = startPhone();
    expect(await keeper.set('ana', brass, 60)).toBe('unavailable');
    keeper.open('ana');
    await settled();
    // Both refusals are queued, but permission comes first: the first choice rejects there and
    // never reaches the schedule, whose refusal is left for the second. That one resolves to
    // 'failed' instead of rejecting.
    service.schedule.mockRejectedValueOnce(new Error('no room'));
    service.permission.mockRejectedValueOnce(new Error('no answer'));
    await expect(keeper.set('ana', brass, 60)).rejects.toThrow('no answer');
    expect(await keeper.set('ana', brass, 60)).toBe('failed');
    expect(leads()).toEqual([]);
    // While the first choice for an event is being made, a second one is turned away rather than
    // queued, so 60 stands.
    expect(await Promise.all([keeper.set('ana', brass, 60), keeper.set('ana', brass, 30)])).toEqual(
      ['set', 'unavailable'],
    );
    // A day before the start is 01:00 UTC on 6 March, already past at 18:00. The refused choice
    // leaves the earlier one in place.
    expect(await keeper.set('ana', brass, 1440)).toBe('unavailable');
    expect(leads()).toEqual([60]);
  });
});
