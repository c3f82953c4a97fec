/** What the backend says of an event that is no longer listed. */
export interface EventStatusNotice {
  id: string;
  title: string;
  localDate: string | null;
  venueName: string | null;
  kind: 'cancelled' | 'postponed';
  message: string | null;
}

/**
 * Blank text becomes null like a missing value: "  " trims to an empty string, which || replaces.
 */
const trimmed = (value: unknown) => (typeof value === 'string' && value.trim()) || null;

function readNotice(value: unknown): EventStatusNotice | null {
  if (typeof value !== 'object' || value === null) return null;
  const { id, title, localDate, venueName, kind, message }: Record<string, unknown> = { ...value };
  const name = trimmed(title);
  // Id, title and kind are required; without them there is no notice. The other fields may be
  // null.
  if (typeof id !== 'string' || !name || (kind !== 'cancelled' && kind !== 'postponed'))
    return null;
  return {
    id,
    title: name,
    localDate: typeof localDate === 'string' ? localDate : null,
    venueName: trimmed(venueName),
    kind,
    message: trimmed(message),
  };
}

/** Leaves out whatever is no notice. */
export function readEventStatusNotices(value: unknown): EventStatusNotice[] {
  // Each null from readNotice becomes an empty array and vanishes in flatMap. A value that is no
  // array gives an empty list.
  return Array.isArray(value) ? value.flatMap((each) => readNotice(each) ?? []) : [];
}
