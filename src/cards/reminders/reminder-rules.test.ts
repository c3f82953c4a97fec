/*
 * Checks the pure rules for leads, wording and identifiers, then runs the real storage code over
 * AsyncStorage. The storage tests share one key and one module-level record of failed reads, so
 * what one test leaves behind can reach the next.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import {
  availableLeads,
  eventIdOfReminder,
  eventIdOfReminderData,
  offeredLead,
  reminderContent,
} from '@/cards/reminders/reminder-rules';
import { asyncReminderStorage, REMINDER_STORAGE_PREFIX } from '@/cards/reminders/reminder-storage';
import { type Event } from '@/data/events/event';
import { sampleEvent } from '@test/event-samples';

const event = sampleEvent();
const start = Date.parse(event.startTime);

// The limit is inclusive: 61 minutes ahead, the 60-minute reminder is exactly 60,000 ms off and
// still counts. One millisecond less drops it, and the offer falls back to 30.
it.each([
  [1441 * 60_000, [30, 60, 120, 1440], 60],
  [61 * 60_000, [30, 60], 60],
  [61 * 60_000 - 1, [30], 30],
  [31 * 60_000 - 1, [], null],
])('offers what is at least a minute off, %i ms before the start', (ahead, leads, offered) => {
  expect(availableLeads(event, start - ahead)).toEqual(leads);
  expect(offeredLead(leads)).toBe(offered);
});

// 10 ** 8 ms is nearly 28 hours, enough for all four leads, so the empty list can only come from
// the unlisted start.
it.each<Partial<Event>>([{ startTimeKnown: false }, { startTimeSource: 'community' }])(
  'offers nothing for a start that its source has not listed: %j',
  (changes) => expect(availableLeads(sampleEvent(changes), start - 10 ** 8)).toEqual([]),
);

it('says when it starts on the event’s own clock, and where', () => {
  expect(reminderContent(event, 60)).toEqual({
    title: 'Low Tide Brass',
    body: 'Starts at 7:00 PM · Long Pier Hall',
  });
  const abroad = sampleEvent({ timeZone: 'America/New_York', venue: undefined });
  expect(reminderContent(abroad, 1440).body).toBe('Starts tomorrow at 8:00 PM');
});

it('knows its own notifications', () => {
  expect(eventIdOfReminder('saltmere-event-reminder:a')).toBe('a');
  expect(['saltmere-event-reminder:', 'other:a'].map(eventIdOfReminder)).toEqual([null, null]);
  expect(eventIdOfReminderData({ kind: 'event-reminder', eventId: 'a' })).toBe('a');
  const foreign = [
    undefined,
    null,
    'a',
    { kind: 'news', eventId: 'a' },
    { kind: 'event-reminder' },
  ];
  expect(foreign.map(eventIdOfReminderData)).toEqual(foreign.map(() => null));
});

describe('what the phone stores', () => {
  // Only the types of the texts are checked, so 'a' passes as a start time, but the lead must be a
  // listed one.
  const reminder = { lead: 60, startTime: 'a', fireAt: 1, title: 'b', body: 'c' };
  const key = `${REMINDER_STORAGE_PREFIX}ana`;

  it('comes back without what cannot be read', async () => {
    // Each entry breaks one check: an unlisted lead, a time kept as text, and no object at all.
    // They are dropped singly, so the good one survives.
    const broken = { b: { ...reminder, lead: 45 }, c: { ...reminder, fireAt: '1' }, d: null };
    await AsyncStorage.setItem(key, JSON.stringify({ a: reminder, ...broken }));
    expect([...(await asyncReminderStorage.load('ana'))]).toEqual([['a', reminder]]);
    for (const text of ['{', '[]', '7', 'null']) {
      await AsyncStorage.setItem(key, text);
      expect((await asyncReminderStorage.load('ana')).size).toBe(0);
    }
  });

  it('keeps what a failed read has hidden, whatever is set and removed meanwhile', async () => {
    const stored = async () => Object.keys(JSON.parse((await AsyncStorage.getItem(key))!));
    await AsyncStorage.setItem(key, JSON.stringify({ a: reminder }));
    const locked = new Error('locked');
    jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(locked).mockRejectedValueOnce(locked);
    expect((await asyncReminderStorage.load('ana')).size).toBe(0);

    // The failed load marked the key as unread, so this save merges with the stored entries
    // instead of replacing them.
    await asyncReminderStorage.save('ana', new Map([['b', reminder]]));
    expect(await stored()).toEqual(['a', 'b']);
    // The empty map removes b, which was saved since the failure, but not a, which the caller
    // never got to see.
    await asyncReminderStorage.save('ana', new Map());
    // A load that succeeds also clears the mark, so saves replace everything again.
    expect([...(await asyncReminderStorage.load('ana')).keys()]).toEqual(['a']);
  });

  it('goes with the last reminder', async () => {
    await asyncReminderStorage.save('ana', new Map([['a', reminder]]));
    expect(await AsyncStorage.getItem(key)).toBe(JSON.stringify({ a: reminder }));
    await asyncReminderStorage.save('ana', new Map());
    expect(await AsyncStorage.getItem(key)).toBeNull();
  });
});
