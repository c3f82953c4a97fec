/*
 * Keeps the gazetteer's places of state MS, sorts them by lowercased name and then by numeric id,
 * and writes them as tuples into a generated TypeScript file.
 */
import { writeFileSync } from 'node:fs';

import { readGazetteer } from './gazetteer';

/** Makes the table of Mississippi places that a located point is named after. */
const rows = readGazetteer()
  .filter((place) => place.state === 'MS')
  .map((place) => ({ place, key: place.name.toLowerCase() }))
  .sort((a, b) =>
    a.key < b.key ? -1 : a.key > b.key ? 1 : Number(a.place.id) - Number(b.place.id),
  )
  .map(({ place: { name, kind, latitude, longitude } }) => {
    // An apostrophe would end a single-quoted literal, so a name like D'Iberville goes through
    // JSON.stringify and comes out in double quotes.
    const text = name.includes("'") ? JSON.stringify(name) : `'${name}'`;
    return `  [${text}, '${kind}', ${latitude}, ${longitude}],\n`;
  });

writeFileSync(
  'src/discovery/places/generated/mississippi-places.ts',
  `import { type UsPlaceKind } from '@/discovery/places/discovery-place';

/**
 * Every city, town, village and community of Mississippi: name, kind, latitude, longitude.
 * Made by \`npx tsx scripts/make-coast-places.ts\` from the U.S. Census Bureau's gazetteer.
 */
export const MISSISSIPPI_PLACES: readonly (readonly [string, UsPlaceKind, number, number])[] = [
${rows.join('')}];
`,
);
