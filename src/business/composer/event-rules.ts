/*
 * Turns a form into what the composer shows, sends, saves as a draft, and still asks for. Place
 * rules share one order: a chosen venue first, then the typed place, then the place of the event
 * being edited, and last the usual place. The fields to publish leave out what is missing, a draft
 * keeps half-typed places as well, and `whatIsMissing` reports the first problem it meets. These
 * functions only read their arguments, so they can be called at each render.
 */
import { type ContributionDetails } from '@/beacon/contribution/contribution-details';
import { type Clock, isClockEmpty, parseClockText, timeOfClock } from '@/beacon/when/clock';
import { CHOOSE_TIME } from '@/beacon/when/when-words';
import { type BusinessEventForm } from '@/business/composer/event-form';
import { joined } from '@/business/kit/joined';
import { type BusinessEventFields, type UsualPlace } from '@/data/business/business-records';
import { reasonText } from '@/data/business/reason-words';

/** Where the event is while its form names no place. */
export interface KnownPlaces {
  usualPlace: UsualPlace | null;
  /** Of an event that is being edited. */
  currentPlace: string | null;
}

/**
 * Leaves the usual place out on purpose: `isAtUsualPlace` needs to tell "nothing given" from a
 * place that was chosen.
 */
const givenPlace = ({ venue, newPlace, city }: BusinessEventForm, { currentPlace }: KnownPlaces) =>
  venue?.name || joined([newPlace, city]) || currentPlace;

export function placeLabelOf(form: BusinessEventForm, places: KnownPlaces): string {
  return givenPlace(form, places) || places.usualPlace?.name || 'Choose a place';
}

export function isAtUsualPlace(form: BusinessEventForm, places: KnownPlaces): boolean {
  const { usualPlace } = places;
  // True for the usual venue itself, or when nothing else is given. An edited event with a
  // `currentPlace` and no venue is therefore not at the usual place.
  return !!usualPlace && (form.venue?.venue_id === usualPlace.venueId || !givenPlace(form, places));
}

/**
 * With `noSetTime`, both times are null even if the clocks still hold something typed earlier.
 */
function timesOf({ noSetTime, start, end }: BusinessEventForm) {
  return {
    startTime: noSetTime ? null : timeOfClock(start),
    endTime: noSetTime ? null : timeOfClock(end),
  };
}

export function eventDetailsOf(form: BusinessEventForm, places: KnownPlaces): ContributionDetails {
  return {
    title: form.title.trim(),
    date: form.date ?? '',
    ...timesOf(form),
    place: placeLabelOf(form, places),
  };
}

export function eventFieldsOf(form: BusinessEventForm): BusinessEventFields {
  const { startTime, endTime } = timesOf(form);
  const [name, city] = [form.newPlace.trim(), form.city.trim()];
  // A venue wins over typed text, and a typed place counts only with both name and city. Otherwise
  // `place` is left out of the fields.
  const place = form.venue
    ? { venueId: form.venue.venue_id }
    : name && city
      ? { name, city }
      : null;
  // Date, times and place are left out when missing, but the texts always go along, so a cleared
  // price is sent as an empty string.
  return {
    title: form.title.trim(),
    ...(form.date && { date: form.date }),
    ...(form.noSetTime && { noSetTime: true }),
    ...(startTime && { startTime }),
    ...(endTime && { endTime }),
    category: form.category,
    description: form.description.trim(),
    price: form.price.trim(),
    ticketUrl: form.ticketUrl.trim(),
    ...(place && { place }),
  };
}

/** A draft also keeps its venue’s name, and a place that is half typed. */
export function draftFieldsOf(form: BusinessEventForm): BusinessEventFields {
  // Starts from the fields to publish, which drop a name without a city, and then puts the place
  // back in fuller form.
  const fields = eventFieldsOf(form);
  const [name, city] = [form.newPlace.trim(), form.city.trim()];
  if (form.venue)
    return { ...fields, place: { venueId: form.venue.venue_id, name: form.venue.name } };
  return name || city ? { ...fields, place: { name, city } } : fields;
}

function placeProblem(form: BusinessEventForm, places: KnownPlaces): string | null {
  const [name, city] = [form.newPlace.trim(), form.city.trim()];
  if (form.venue) return null;
  // Half a typed place is reported even when a current or usual place could stand in, because it
  // would be silently left out on publishing.
  if (name && !city) return `Add the city for ${name}.`;
  if (city && !name) return 'Add the name of the place.';
  return givenPlace(form, places) || places.usualPlace ? null : reasonText('place-required');
}

const HALF_A_DAY = 12 * 60;

function minutesOf(clock: Clock): number {
  const time = parseClockText(timeOfClock(clock));
  // NaN for a clock without a readable time makes each later `<` or `>` false, so an unknown time
  // can't count as a bad order.
  return time ? time.hour * 60 + time.minute : NaN;
}

/** Past its end, an event is taken to last until the next day. */
const minutesPastEnd = ({ start, end }: BusinessEventForm) => minutesOf(start) - minutesOf(end);

function endProblem(form: BusinessEventForm, listed?: BusinessEventForm): string | null {
  if (form.noSetTime || isClockEmpty(form.end)) return null;
  const end = timeOfClock(form.end);
  if (!end) return CHOOSE_TIME;
  const past = minutesPastEnd(form);
  // Compares with the listed event only while its end is unchanged; for a new event or a new end
  // it is NaN.
  const before = listed && end === timeOfClock(listed.end) ? minutesPastEnd(listed) : NaN;
  // It may last for nearly a day, but not because its start was moved past an end on the same day.
  const isBad = past === 0 ? before !== 0 : before < 0 && past > 0 && past < HALF_A_DAY;
  return isBad
    ? 'The event has to end after it starts: change the end, or choose No end time.'
    : null;
}

/** `listed` is the event as it was before its edit. */
export function whatIsMissing(
  form: BusinessEventForm,
  places: KnownPlaces,
  listed?: BusinessEventForm,
): { problem: string; isPlace?: true } | null {
  if (!form.title.trim()) return { problem: reasonText('title-required') };
  if (!form.date) return { problem: reasonText('date-invalid') };
  // Has to come before the end is checked, which subtracts the end from this start.
  if (!form.noSetTime && !timeOfClock(form.start)) return { problem: reasonText('start-required') };
  const badEnd = endProblem(form, listed);
  if (badEnd) return { problem: badEnd };
  const problem = placeProblem(form, places);
  // `isPlace` sets a place problem apart from the others, so the caller can treat it differently.
  return problem ? { problem, isPlace: true } : null;
}
