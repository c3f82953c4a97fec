/*
 * Turns the built places into titled sections for the chosen view, either one per town or a split
 * between places with something on soon and the rest.
 */
import {
  allExplorePlaces,
  type ExplorePlace,
  type ExplorePlaces,
  groupByTown,
} from '@/explore/places/explore-places';
import {
  MORE_NEARBY_TITLE,
  placeCountLabel,
  WITH_SOMETHING_ON_TITLE,
} from '@/explore/places/place-words';

export type PlacesView = 'nearest' | 'town';

export interface PlaceSection {
  /**
   * Unique within a view. The "town:" prefix also keeps town keys apart from "near" and "more".
   */
  key: string;
  title: string;
  subtitle: string;
  /** At least one. */
  places: ExplorePlace[];
}

export function placeSections(places: ExplorePlaces, view: PlacesView): PlaceSection[] {
  if (view === 'town') {
    return groupByTown(allExplorePlaces(places)).map((town) => ({
      key: `town:${town.key}`,
      title: town.name,
      subtitle: placeCountLabel(town.places.length),
      places: town.places,
    }));
  }
  // An empty half is filtered out so that no heading stands over nothing; with no places at all,
  // the result is an empty array.
  return [
    {
      key: 'near',
      title: WITH_SOMETHING_ON_TITLE,
      subtitle: 'Something listed in the next 7 days',
      places: places.withSomethingOn,
    },
    {
      key: 'more',
      title: MORE_NEARBY_TITLE,
      subtitle: 'Nothing in the next 7 days; something listed later',
      places: places.moreNearby,
    },
  ].filter((section) => section.places.length > 0);
}
