import { type RecentPlace } from '@/discovery/area-chooser/recent-places';
import { placeKindLabel, usPlaceLabel } from '@/discovery/places/discovery-place';
import { type UsPlace } from '@/discovery/places/us-places';

/** A place as lists show it. */
export interface PlaceResult {
  place: UsPlace | RecentPlace;
  label: string;
  detail: string;
  /** Another place of the state has the same name and kind. */
  twin: boolean;
}

/** Two decimals tell twins apart: "30.37° N, 89.09° W". */
function coordinates({ latitude, longitude }: UsPlace): string {
  const northward = `${Math.abs(latitude).toFixed(2)}° ${latitude < 0 ? 'S' : 'N'}`;
  return `${northward}, ${Math.abs(longitude).toFixed(2)}° ${longitude < 0 ? 'W' : 'E'}`;
}

export function placeResult(place: UsPlace | RecentPlace, twin = false): PlaceResult {
  const kind = placeKindLabel(place.kind);
  return {
    place,
    label: usPlaceLabel(place),
    detail: twin ? `${kind} · ${coordinates(place)}` : kind,
    twin,
  };
}

/** Tells for each place of a list whether it has a twin there. */
export function twinFinder(places: readonly UsPlace[]): (place: UsPlace) => boolean {
  const keyOf = ({ state, kind, name }: UsPlace) => `${state} ${kind} ${name}`;
  const seen = new Set<string>();
  const twins = new Set<string>();
  for (const place of places) {
    const key = keyOf(place);
    if (seen.has(key)) twins.add(key);
    seen.add(key);
  }
  return (place) => twins.has(keyOf(place));
}

export function placeResults(places: readonly (UsPlace | RecentPlace)[]): PlaceResult[] {
  const hasTwin = twinFinder(places);
  return places.map((place) =>
    placeResult(place, ('twin' in place && place.twin) || hasTwin(place)),
  );
}
