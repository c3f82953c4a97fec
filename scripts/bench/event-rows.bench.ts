/*
 * Times the turning of 1,000 invented event rows into records, beside the parsing of the same rows
 * from JSON. The rows vary by the remainders of their index, so the mix of cases stays the same
 * from run to run. They are made while the module loads, outside what is timed.
 */
import { type EventRow, toEvent } from '@/data/events/to-event';
import { sampleEventRow } from '@test/event-samples';

import { type Measurement } from './measure';

/**
 * Plain text, markup with entities, escaped line breaks and no description at all take turns, a
 * quarter of the rows each.
 */
const DESCRIPTIONS = [
  'Doors at 6, music at 7. Bring a chair; the lawn slopes toward the water.',
  '<p>The kitchen stays open late &amp; the back deck has heaters.</p><p>Parking behind the ' +
    'hall is free after five.</p><br/>Questions? Ask at the counter. <a href="#">Read more</a>',
  'Six rounds, teams of up to five, and a prize that nobody has managed to carry home yet. ' +
    'The quiz runs rain or shine.\\n\\nSign up at the bar&nbsp;from half past five.',
  null,
];

const twoDigits = (value: number) => String(value).padStart(2, '0');

function inventRow(index: number): EventRow {
  // Months run from 4 to 6 and days from 1 to 28, so each date exists: index 30 gives 2026-04-03.
  const day = `2026-${twoDigits(4 + (index % 3))}-${twoDigits(1 + (index % 28))}`;
  const picture = `https://pictures.saltmere.example/events/${index}`;
  // Every twelfth row has no known start time. Row 36 is also a ninth one, so it lacks coordinates
  // as well.
  const untimed = index % 12 === 0;
  const { venue } = sampleEventRow();
  // Starts fall between 12:30 and 22:30, before the common end at 23:45: row 12 starts at 13:30.
  return sampleEventRow({
    id: `00000000-0000-4000-8000-${String(index).padStart(12, '0')}`,
    title: `Evening on the pier, number ${index}`,
    description: DESCRIPTIONS[index % DESCRIPTIONS.length]!,
    categories: ['live-music', 'nightlife'],
    starts_at: `${day}T${twoDigits(12 + (index % 11))}:30:00+00:00`,
    start_time_known: !untimed,
    time_zone: 'America/Chicago',
    local_date: day,
    time_qualifier: untimed ? 'tonight' : null,
    ends_at: `${day}T23:45:00+00:00`,
    price_or_cover: '$10',
    image_url: `${picture}/full.jpg`,
    image_aspect: '1.5',
    image_card_url: `${picture}/card.jpg`,
    image_detail_url: `${picture}/detail.jpg`,
    source_url: `https://posts.saltmere.example/${index}`,
    source_title: 'Pier calendar',
    source_captured_at: `${day}T08:00:00+00:00`,
    tags: ['pier', 'live-band', 'outdoors'],
    venue: index % 9 === 0 ? { ...venue!, latitude: null, longitude: null } : venue,
    business: index % 5 === 0 ? { slug: 'long-pier', name: 'Long Pier' } : null,
  });
}

const json = JSON.stringify(Array.from({ length: 1000 }, (_, index) => inventRow(index)));
/**
 * Read back from the text, so both sides of the comparison work on the same data.
 */
const rows: EventRow[] = JSON.parse(json);

export const measurement: Measurement = {
  name: 'Turning 1,000 event rows into records',
  run: () => rows.map(toEvent),
  reference: { name: 'parsing their JSON', run: () => JSON.parse(json) },
  aim: 5,
};
