/*
 * Defines the form's answers and turns them into the record sent to the repository. Each kind of
 * detail is worked out on its own, then only those asked for are merged.
 */
import { type Clock, NO_CLOCK, timeOfClock } from '@/beacon/when/clock';
import { type ItemAnswer } from '@/data/business/connections-repository';
import { type ImportMissing } from '@/data/business/imports-records';

export interface DetailAnswers {
  title: string;
  date: string | null;
  clock: Clock;
  untimed: boolean;
  venueId: string | null;
}

export const NO_ANSWERS: DetailAnswers = {
  title: '',
  date: null,
  clock: NO_CLOCK,
  untimed: false,
  venueId: null,
};

/** Holds only what was asked; null while a question is open. */
export function toItemAnswer(
  missing: readonly ImportMissing[],
  { title, date, clock, untimed, venueId }: DetailAnswers,
): ItemAnswer | null {
  const startTime = timeOfClock(clock);
  // Null marks a kind without a usable answer. `untimed` is looked at before the clock, so a time
  // left over from earlier is not sent.
  const given: Record<ImportMissing, ItemAnswer | null> = {
    title: title.trim() ? { title: title.trim() } : null,
    date: date ? { date } : null,
    start: untimed ? { untimed } : startTime ? { startTime } : null,
    place: venueId ? { venueId } : null,
  };
  const asked = missing.map((kind) => given[kind]);
  // One open question holds back the whole answer. With nothing asked the result is {}, not null.
  return asked.includes(null) ? null : Object.assign({}, ...asked);
}
