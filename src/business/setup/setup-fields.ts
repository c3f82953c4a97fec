/*
 * Turns a draft into the fields that are sent, the place search and the line that sums up where
 * the business is. Trimming happens here, so the draft can keep its texts as typed. The last
 * functions compare one set of fields with earlier ones, by name or field by field.
 */
import { joined } from '@/business/kit/joined';
import { hoursOfLine } from '@/business/kit/typed-hours';
import { type BusinessSetupDraft } from '@/business/setup/setup-draft';
import { trimmedText } from '@/data/backend/row-fields';
import { type BusinessFields } from '@/data/business/business-records';
import { type PageProfile } from '@/data/business/connection-records';

/**
 * A place name of only spaces counts as blank, so the business's name is used.
 */
const placeNameOf = ({ placeName, name }: BusinessSetupDraft) => placeName.trim() || name.trim();

/**
 * Empty when there is nothing to look up: the business has no single place, or its venue is
 * already chosen.
 */
export function placeQueryOf(draft: BusinessSetupDraft): string {
  return draft.presence === 'place' && !draft.venue ? placeNameOf(draft) : '';
}

export function whereLineOf(draft: BusinessSetupDraft): string {
  const { presence, serviceArea, venue, street, city } = draft;
  if (presence === 'multiple') return 'Events at different places';
  if (presence === 'service_area') return `Serves ${serviceArea.trim() || 'an area'}`;
  return (
    joined(venue ? [venue.name, venue.city] : [placeNameOf(draft), street, city]) || 'No place yet'
  );
}

/**
 * A chosen venue wins over a typed address. Without a city there is no place at all: street '12
 * Dock Rd' alone gives null.
 */
function placeOf(draft: BusinessSetupDraft): BusinessFields['place'] {
  if (draft.presence !== 'place') return null;
  if (draft.venue) return { venueId: draft.venue.venue_id };
  const [street, city] = [draft.street.trim(), draft.city.trim()];
  return city ? { name: placeNameOf(draft), ...(street ? { street } : {}), city } : null;
}

/**
 * What the profile lacks becomes null.
 */
function fieldsOfProfile(profile: PageProfile): BusinessFields {
  return {
    hours: profile.hours ?? null,
    facebookUrl: profile.facebookUrl ?? null,
    logoUrl: profile.logoUrl ?? null,
    coverUrl: profile.coverUrl ?? null,
    region: profile.region ?? null,
    postalCode: profile.postalCode ?? null,
    country: profile.country ?? null,
  };
}

/**
 * The order of the spreads matters: the Page's fields come after the typed ones, and typed hours
 * come last so that they replace the Page's. A line that yields no hours leaves the Page's in
 * force.
 */
export function setupFieldsOf(draft: BusinessSetupDraft): BusinessFields {
  const { presence, suggestion } = draft;
  const hours = hoursOfLine(draft.hours);
  return {
    name: draft.name.trim(),
    category: draft.category || 'other',
    presence,
    description: trimmedText(draft.description),
    phone: trimmedText(draft.phone),
    website: trimmedText(draft.website),
    serviceArea: presence === 'service_area' ? trimmedText(draft.serviceArea) : null,
    place: placeOf(draft),
    city: trimmedText(draft.city),
    ...(suggestion && fieldsOfProfile(suggestion)),
    ...(hours && { hours }),
  };
}

/**
 * Ignores case, so 'Blue Gull' and 'BLUE GULL' are the same name.
 */
const nameOf = ({ name }: BusinessFields) => name?.toLowerCase();

export function isNamedIn(earlier: readonly BusinessFields[], fields: BusinessFields): boolean {
  return earlier.some((before) => nameOf(before) === nameOf(fields));
}

/**
 * Compares by content and treats a missing field like null. Key order counts within objects, so
 * `placeOf` should keep building its keys in one order.
 */
const written = (value: unknown) => JSON.stringify(value ?? null);

/** The fields that are not as in all of the earlier ones; null when everything is. */
export function changedFields(
  earlier: readonly BusinessFields[],
  fields: BusinessFields,
): BusinessFields | null {
  // Takes the keys of both sides, so a field that only an earlier set had is sent as null.
  // Differing from one earlier set is enough: with phones '1' and '2' before and '2' now, the
  // phone is included.
  const keys = [fields, ...earlier].flatMap(Object.keys) as (keyof BusinessFields)[];
  const changed = keys.filter((key) =>
    earlier.some((before) => written(before[key]) !== written(fields[key])),
  );
  // Also reached when `earlier` is empty, as there is nothing to differ from.
  if (changed.length === 0) return null;
  return Object.fromEntries(changed.map((key) => [key, fields[key] ?? null]));
}
