/*
 * Draws pictures as PNG on request, from the rows and the program's own data, instead of keeping
 * image files. The route splits the path into kind, name and copy; draw picks the drawing and its
 * width, and renderPng turns both into bytes. Flyers and decks get their text from the event that
 * carries the flyer's name, so they follow what its row says now. Whatever can't be drawn ends in
 * a 404 refusal.
 */
import {
  formatBriefClock,
  formatMonthDay,
  shortWeekdayName,
  zonedClockOf,
} from '@/common/date-words';
import { zonedDateOf, zonedWeekdayName } from '@/common/zoned-time';

import { type Feature, type State } from '../feature';
import { drawDeckPicture, drawFlyer, type FlyerText } from '../pictures/flyer';
import { drawLogo } from '../pictures/logo';
import { drawPortrait, type Looks } from '../pictures/portrait';
import { renderPng } from '../pictures/render';
import { drawVenuePhoto } from '../pictures/venue-photo';
import { VENUES } from '../program/places';
import { PROFILES } from '../program/profiles';
import { Refusal } from '../refusal';
import { type EventRow, events } from './events';
import { localities, venues } from './places';

/**
 * Looks by the name that stands in the picture's path. A person who isn't listed here has no
 * portrait, and draw refuses the request.
 */
const PEOPLE: Record<string, Looks> = {
  della: PROFILES.della.looks,
  marcus: { skin: '#7A4B34', hair: '#1C1413', shirt: '#0B2D4B', longHair: false },
};

/**
 * Puts the time of an event into the words for its flyer. The day is worked out in the event's own
 * zone, as the same instant can fall on another date elsewhere.
 */
function whenOf({ starts_at, start_time_known, time_zone, flyer }: EventRow): string {
  const [start, zone] = [Date.parse(starts_at), time_zone ?? undefined];
  const firstDay = zonedDateOf(start, zone);
  const weekday = zonedWeekdayName(firstDay);
  const clock = formatBriefClock(zonedClockOf(start, zone)).toLowerCase();
  const date = `${shortWeekdayName(firstDay)} ${formatMonthDay(firstDay)}`;
  // A daily event says only that, a weekly one puts its weekday in the plural, so Friday becomes
  // Fridays, and anything else shows the date of its start.
  const day =
    flyer?.repeats === 'daily' ? 'Daily' : flyer?.repeats === 'weekly' ? `${weekday}s` : date;
  // When the start time isn't known, the clock is left out, so that the time within starts_at
  // isn't shown as if it were fact.
  return start_time_known ? `${day} · ${clock}` : day;
}

function readFlyer(state: State, name: string): FlyerText {
  const event = state.rows(events).find(({ flyer }) => flyer?.name === name);
  if (!event?.flyer) throw new Refusal(404, 'not_found', 'There is no such flyer.');
  const venue = state.rows(venues).find(({ id }) => id === event.venue_id);
  const town = state.rows(localities).find(({ id }) => id === event.locality_id);
  // Whatever is missing is filtered out before joining, so no separator is left hanging. The
  // venue's city goes before the name of the locality, which serves when there is no venue.
  const place = [venue?.name, venue?.city ?? town?.name].filter(Boolean).join(' · ');
  return {
    title: event.title,
    category: event.category,
    art: event.flyer.art ?? (venue?.state === 'AZ' ? 'mountains' : undefined),
    aspect: event.flyer.aspect,
    when: whenOf(event),
    where: place,
    price: event.price_or_cover,
  };
}

/** An event's flyer, as a member would have photographed it. */
export function drawEventFlyer(state: State, name: string): Promise<Buffer> {
  return renderPng(...draw(state, 'flyers', name, '-detail'));
}

/** How wide a flyer of each copy is, were it square. */
const FLYER_WIDTHS: Record<string, number> = { '': 1000, '-card': 380, '-detail': 760 };

/**
 * Returns the arguments of renderPng in their order, so that callers can spread them. Each kind
 * needs its own data, and a venue without a photo or without a logo falls through to the refusal
 * at the end.
 */
function draw(
  state: State,
  kind: string,
  name: string,
  copy: string,
): [svg: string, width: number] {
  const place = VENUES[name];
  if (kind === 'flyers') {
    const flyer = readFlyer(state, name);
    // The width grows with the root of the aspect: a detail copy is 760 wide at an aspect of 1 and
    // 760 × 0.8 = 608 at 0.64. The copy has to be a key of FLYER_WIDTHS, which the pattern in the
    // route and the fixed word in drawEventFlyer see to.
    return [drawFlyer(flyer), Math.round(FLYER_WIDTHS[copy]! * Math.sqrt(flyer.aspect))];
  }
  if (kind === 'decks') return [drawDeckPicture(readFlyer(state, name)), 690];
  if (kind === 'venues' && place?.photo) return [drawVenuePhoto(place.name, place.photo), 900];
  if (kind === 'logos' && place?.logo) return [drawLogo(place.name, place.logo), 320];
  if (kind === 'people' && PEOPLE[name]) return [drawPortrait(PEOPLE[name]), 192];
  throw new Refusal(404, 'not_found', 'There is no such picture.');
}

/** Everything that rows link to is drawn when it is asked for. */
export const pictures: Feature = {
  routes: {
    'GET /pictures/*': async (request) => {
      // The name is matched as briefly as possible, so that a suffix goes to the copy and not to
      // the name: flyers/jazz-card.png gives flyers, jazz and -card. A suffix other than these two
      // stays part of the name.
      const found = /^(\w+)\/(.+?)(|-card|-detail)\.png$/.exec(request.rest);
      // A path that doesn't fit leaves the kind blank, which draw refuses like any unknown
      // picture.
      const [, kind = '', name = '', copy = ''] = found ?? [];
      const [svg, width] = draw(request, kind, name, copy);
      return {
        headers: { 'Content-Type': 'image/png', 'Cache-Control': 'max-age=600' },
        body: await renderPng(svg, width),
      };
    },
  },
};
