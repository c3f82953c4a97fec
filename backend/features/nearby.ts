/*
 * Declares a table of businesses near venues, open to every reader, and fills it from a short
 * fixed list. There are no functions here: the rows are the whole of what the feature offers. Ids
 * and web addresses are both derived from the business name, so renaming a business changes them
 * together.
 */
import { type Feature, type Table } from '../feature';
import { ids } from '../ids';

interface Recommendation {
  id: string;
  venue_id: string;
  business_name: string;
  line: string;
  url: string;
  enabled: boolean;
}

const recommendations: Table<Recommendation> = {
  name: 'nearby_recommendations',
  columns: {
    id: 'uuid',
    venue_id: 'uuid',
    business_name: 'text',
    line: 'text',
    url: 'text',
    enabled: 'boolean',
  },
  key: ['id'],
  readers: 'everyone',
};

/** By the venue that they are close to; the last one is switched off. */
const NEARBY: [venue: string, name: string, line: string][] = [
  ['lantern-and-line', 'Half Hitch Pizza', 'Slices until one in the morning, two doors down.'],
  ['sound-side-amphitheater', 'Snowball Sam’s', 'Forty-one flavors, across from the east gate.'],
  ['night-heron', 'Beachcomber Inn', 'Nine rooms upstairs of the quiet end of the street.'],
  ['old-depot-green', 'Depot Bend Bakery', 'Still-warm kolaches until they run out.'],
  ['seabright-arena', 'The Penalty Box', 'Wings before the game, sympathy after.'],
  ['ponderosa-hall', 'Cinder Street Diner', 'Green chile on everything, pie included.'],
  ['copper-crab', 'Closed for the Season', 'Back in spring.'],
];

export const nearby: Feature = {
  tables: [recommendations],
  seed(state) {
    // The place in the list decides the switch: of the seven entries, those at 0 to 5 are enabled
    // and 6 is not. An entry added at the end would take over the off state.
    NEARBY.forEach(([venue, business_name, line], turn) => {
      // Each run of other characters becomes one hyphen, so 'Snowball Sam’s' gives
      // 'snowball-sam-s'.
      const slug = business_name.toLowerCase().replace(/[^a-z]+/g, '-');
      state.rows(recommendations).push({
        id: ids.business(`nearby ${slug}`),
        venue_id: ids.venue(venue),
        business_name,
        line,
        url: `https://www.${slug}.example/`,
        enabled: turn < NEARBY.length - 1,
      });
    });
  },
};
