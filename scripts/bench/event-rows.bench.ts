import { type EventRow, toEvent } from '@/data/to-event';

import { type Measurement } from './measure';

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
  const day = `2026-${twoDigits(4 + (index % 3))}-${twoDigits(1 + (index % 28))}`;
  const picture = `https://pictures.saltmere.example/events/${index}`;
  const untimed = index % 12 === 0;
  const onMap = index % 9 !== 0;
  return {
    id: `00000000-0000-4000-8000-${String(index).padStart(12, '0')}`,
    venue_id: `10000000-0000-4000-8000-${String(index % 60).padStart(12, '0')}`,
    title: `Evening on the pier, number ${index}`,
    description: DESCRIPTIONS[index % DESCRIPTIONS.length]!,
    category: 'live-music',
    categories: ['live-music', 'nightlife'],
    starts_at: `${day}T${twoDigits(12 + (index % 11))}:30:00+00:00`,
    start_time_known: !untimed,
    time_zone: 'America/Chicago',
    local_date: day,
    time_qualifier: untimed ? 'tonight' : null,
    origin: 'listing',
    ends_at: `${day}T23:45:00+00:00`,
    deal_summary: null,
    price_or_cover: '$10',
    image_url: `${picture}/full.jpg`,
    image_aspect: '1.5',
    image_card_url: `${picture}/card.jpg`,
    image_detail_url: `${picture}/detail.jpg`,
    deck_image_url: `${picture}/deck.jpg`,
    deck_image_aspect: 0.8,
    deck_image_role: 'performer',
    source_url: `https://posts.saltmere.example/${index}`,
    source_title: 'Pier calendar',
    source_captured_at: `${day}T08:00:00+00:00`,
    awaiting_confirmation_at: null,
    community_start: null,
    ticket_url: null,
    tags: ['pier', 'live-band', 'outdoors'],
    publication_basis: null,
    social_posted_by: null,
    community_evidence: null,
    community_contributor_link: null,
    venue: {
      id: `10000000-0000-4000-8000-${String(index % 60).padStart(12, '0')}`,
      slug: 'long-pier-hall',
      name: 'Long Pier Hall',
      address: '14 Pier Road',
      city: 'Gulfport',
      state: 'MS',
      latitude: onMap ? 30.36 : null,
      longitude: onMap ? -89.09 : null,
      photo_url: null,
      logo_url: null,
      kind: 'venue',
      location_precision: 'exact',
    },
    business: index % 5 === 0 ? { slug: 'long-pier', name: 'Long Pier' } : null,
    locality: null,
  };
}

const json = JSON.stringify(Array.from({ length: 1000 }, (_, index) => inventRow(index)));
const rows: EventRow[] = JSON.parse(json);

export const measurement: Measurement = {
  name: 'Turning 1,000 event rows into records',
  run: () => rows.map(toEvent),
  reference: { name: 'parsing their JSON', run: () => JSON.parse(json) },
  aim: 5,
};
