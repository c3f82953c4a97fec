/**
 * Samples, to be replaced with reviewed rows before a release. Every act, site and source is
 * invented, no video has these ids, and only the local backend knows the events.
 */
import { twoDigits } from '@/common/zoned-time';
import { type PerformerMediaEntry } from '@/performers/catalog/performer-entry';

const REVIEWED_ON = '2026-10-28';

/** The name, the number of its dates, and the song of its video. */
type SampleAct = readonly [name: string, dates: number, song?: string];

/**
 * Order matters: a row's position goes into its video id and event ids. Add new acts at the end,
 * or the ids of those below shift and no longer match the events a backend holds.
 */
const SAMPLE_ACTS: readonly SampleAct[] = [
  ['Odalie Quill & the Bilge Pumps', 3, 'High Water Waltz'],
  ['The Mullet Run Marimbas', 1, 'Jump, Fish, Jump'],
  ['Thaddeus Brinewell', 2, 'Letters from the Drawbridge'],
  ['Channel Marker Choir', 1],
  ['Fiddler Crab Funk Bureau', 1, 'One Big Claw'],
  ['Zinnia Marshlight', 1, 'Porch Light Left On'],
  ['The Soggy Beignet Brass', 1, 'Powdered Sugar Strut'],
  ['Heron Standing Still', 1, 'Wait for It'],
  ['Los Camarones Puntuales', 1, 'Cumbia de la Marea'],
  ['Barnaby Tidewhistle', 1],
  ['The Dune Fence Darlings', 1, 'Sand in the Stereo'],
  ['Ottoline & the Outboards', 1, 'No Wake Zone'],
  ['Spoonbill Switchboard', 1, 'Please Hold'],
  ['The Evacuation Route Trio', 1, 'Contraflow Blues'],
  ['Wilhelmina Saltgrass', 1, 'Mosquito Lullaby'],
  ['Bait Shop Baroque', 1],
  ['Jubilee Flounder Society', 1, 'Both Eyes on You'],
  ['The Lukewarm Lagoons', 1, 'Eighty-Eight Degrees'],
  ['Corliss Driftnet', 1, 'Mending Song'],
];

const source = (claim: string, url: string) => ({ claim: `Sample: ${claim}`, url });

/**
 * The first row gives the key "odalie-quill-and-the-bilge-pumps", the video id "sample-01-x" and
 * event ids ending in 0101, 0102 and 0103.
 */
function sampleEntry([performer, dates, song]: SampleAct, index: number): PerformerMediaEntry {
  // "&" becomes a word before each run of other characters shrinks to one hyphen. Only the first
  // "&" is spelled out, and hyphens at the ends are not trimmed, so a name has to begin and end
  // with a plain letter or digit to match `PERFORMER_KEY`.
  const key = performer
    .toLowerCase()
    .replace('&', 'and')
    .replace(/[^a-z0-9]+/g, '-');
  const site = `https://www.${key}.example/`;
  // Counts from 1 and must stay within two digits: with two more for the date it completes the
  // last twelve digits of the event id.
  const number = twoDigits(index + 1);
  const videoId = `sample-${number}-x`;
  // Holds what both kinds share. The first date of each act carries a third piece of evidence, for
  // its tickets.
  const entry = {
    key,
    performer,
    officialSiteUrl: site,
    appearances: Array.from({ length: dates }, (_, date) => ({
      eventId: `5a3b1e00-0000-4000-8000-00000000${number}${twoDigits(date + 1)}`,
      evidence: [
        source('the act’s own site lists this date.', `${site}dates`),
        source('the venue’s calendar has it too.', `https://venue.example/${key}`),
        ...(date === 0 ? [source('tickets are on sale.', `https://tickets.example/${key}`)] : []),
      ],
      reviewedOn: REVIEWED_ON,
    })),
    reviewedOn: REVIEWED_ON,
  };
  // Without a song there is no video, so `youtube` is left out and the kind says so. The two must
  // agree, as the catalog test checks.
  if (!song) {
    return {
      ...entry,
      kind: 'official-link',
      evidence: [
        source('the act’s own site links no channel.', site),
        source('the venue links this site.', `https://venue.example/${key}`),
      ],
    };
  }
  // Indexes 1, 6, 11 and 16 get a fourth piece of evidence, so the samples cover lists of
  // different lengths.
  return {
    ...entry,
    kind: 'youtube',
    youtube: { videoId, title: `${performer}: ${song} (sample video)`, channel: performer },
    evidence: [
      source('the act’s own site links the channel.', site),
      source('the video may be embedded.', `https://video.example/watch?v=${videoId}`),
      source('its oEmbed request succeeds.', `https://video.example/oembed/${videoId}`),
      ...(index % 5 === 1
        ? [source('its label links it too.', `https://label.example/${key}`)]
        : []),
    ],
  };
}

/**
 * `map` passes the index as the second argument, which `sampleEntry` numbers the ids from.
 */
export const PERFORMER_MEDIA_CATALOG: readonly PerformerMediaEntry[] = SAMPLE_ACTS.map(sampleEntry);
