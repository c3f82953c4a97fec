let text: string | undefined;

/** The table of places is a file of its own in the browser, which must have been fetched. */
export function packedPlaces(): string {
  if (text === undefined) throw new Error('The places have not been fetched.');
  return text;
}

export async function fetchPackedPlaces(): Promise<void> {
  text ??= (await import('@/discovery/places/generated/us-places-packed')).US_PLACES_PACKED;
}
