/** Long lists show their cards a batch at a time. */

export const FORECAST_BATCH_CARDS = 24;

type Groups = readonly { events: readonly unknown[] }[];

/** The events of the first so many groups. */
export function cardsIn(groups: Groups, groupCount: number): number {
  return groups.slice(0, groupCount).reduce((cards, { events }) => cards + events.length, 0);
}

/** The fewest whole leading groups that hold so many cards, or all of them. */
export function groupsWithin(groups: Groups, budget: number): number {
  let cards = 0;
  for (const [index, { events }] of groups.entries()) {
    cards += events.length;
    if (cards >= budget) return index + 1;
  }
  return groups.length;
}

/** Less than one and a half views are left below what is seen. False before the first layout. */
export function isNearEnd(offset: number, viewport: number, content: number): boolean {
  return viewport > 0 && content > 0 && offset + viewport >= content - 1.5 * viewport;
}
