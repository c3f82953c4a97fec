/*
 * Turns event and comment times into short day labels, with null for a time that can't be parsed.
 * An end steps back a minute before its day is taken, so a span from an evening to midnight reads
 * as one day.
 */
import { formatClockTime } from '@/cards/event-words';
import { formatMonthDay } from '@/common/date-words';
import { MINUTE, SALTMERE_TIME_ZONE, zonedDateOf } from '@/common/zoned-time';
import { parseEventTime } from '@/data/events/chronology';

type Time = string | null | undefined;

const RECENT_COMMENT = 7 * 24 * 60 * MINUTE;

/** "Mar 5". */
export function shortDate(time: Time, zone: string = SALTMERE_TIME_ZONE): string | null {
  const instant = parseEventTime(time);
  return instant === null ? null : formatMonthDay(zonedDateOf(instant, zone));
}

/** What ends at midnight belongs to the day before. */
export function endDate(time: Time): string | null {
  const instant = parseEventTime(time);
  return instant === null ? null : formatMonthDay(zonedDateOf(instant - MINUTE));
}

/**
 * Without a start there is no label, even when the end is known. Mar 5 19:00 to Mar 6 00:01 gives
 * "Mar 5 – Mar 6"; an end at 00:00 gives "Mar 5".
 */
export function spanLabel(firstStart: Time, lastEnd: Time): string | null {
  const first = shortDate(firstStart);
  const last = endDate(lastEnd);
  return first && last && last !== first ? `${first} – ${last}` : first;
}

export function commentWhenLabel(time: Time, now: Date | null | undefined): string | null {
  const instant = parseEventTime(time);
  if (!time || instant === null) return null;
  // Exactly seven days is no longer recent. An invalid now compares as false, so only the day is
  // shown.
  const isRecent = now && now.getTime() - instant < RECENT_COMMENT;
  return isRecent ? `${shortDate(time)}, ${formatClockTime(time)}` : shortDate(time);
}

/** For lines that wrap: a day stays beside its month. */
export function keepDatesWhole(line: string): string {
  return line.replace(/\b([A-Z][a-z]{2}) (?=\d{1,2}\b)/g, '$1\u00a0');
}
