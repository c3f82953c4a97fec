import { type SupabaseConfig } from '@/data/backend/backend-config';
import { refusalBody } from '@/data/backend/backend-request';

/** The columns of every read of events, without those that a backend does not have yet. */

export interface EventSelects {
  event: string;
  /** With the points that place an event in an area. */
  area: string;
}

export const EVENT_SELECT =
  'id,venue_id,title,description,category,categories,starts_at,start_time_known,time_zone,' +
  'local_date,time_qualifier,origin,ends_at,deal_summary,price_or_cover,image_url,image_aspect,' +
  'image_card_url,image_detail_url,deck_image_url,deck_image_aspect,deck_image_role,source_url,' +
  'source_title,source_captured_at,awaiting_confirmation_at,community_start,ticket_url,tags,' +
  'publication_basis,social_posted_by,community_evidence,community_contributor_link,' +
  'venue:venues(id,slug,name,address,city,state,latitude,longitude,photo_url,logo_url,kind,' +
  'location_precision),business:business_profiles(slug,name),locality:localities(id,name,state)';

export const AREA_EVENT_SELECT = EVENT_SELECT.replace(
  'location_precision)',
  'location_precision,discovery_latitude,discovery_longitude)',
).replace(
  'localities(id,name,state)',
  'localities(id,name,state,anchor_latitude,anchor_longitude)',
);

interface ColumnGroup {
  /** What is cut from the selects. */
  text: string;
  /** A refusal whose message mentions this means the group. */
  mention: RegExp;
}

/** Columns that came later than the table, so that a backend may lack them. */
const OPTIONAL_GROUPS: readonly ColumnGroup[] = [
  { text: 'image_card_url,image_detail_url,', mention: /image_card_url|image_detail_url/ },
  { text: 'time_zone,local_date,', mention: /\b(time_zone|local_date)\b/ },
  { text: 'time_qualifier,', mention: /\btime_qualifier\b/ },
  { text: 'awaiting_confirmation_at,', mention: /\bawaiting_confirmation_at\b/ },
  {
    text: 'deck_image_url,deck_image_aspect,deck_image_role,',
    mention: /\bdeck_image_(url|aspect|role)\b/,
  },
  { text: 'community_start,', mention: /\bcommunity_start\b/ },
  {
    text: 'publication_basis,social_posted_by,',
    mention: /\b(publication_basis|social_posted_by)\b/,
  },
  { text: 'photo_url,', mention: /\bphoto_url\b/ },
  { text: 'business:business_profiles(slug,name),', mention: /\bbusiness_profiles\b/ },
  {
    text: 'community_evidence,community_contributor_link,',
    mention: /\b(community_evidence|community_contributor_link)\b/,
  },
];

/** By the backend's address, for as long as the app runs. */
const refusedGroups = new Map<string, Set<ColumnGroup>>();

export function eventSelects({ url }: SupabaseConfig): EventSelects {
  let [event, area] = [EVENT_SELECT, AREA_EVENT_SELECT];
  for (const { text } of refusedGroups.get(url) ?? []) {
    event = event.replace(text, '');
    area = area.replace(text, '');
  }
  return { event, area };
}

/** An unknown column, the same by the backend's cache, and a table that it can't embed. */
const REFUSAL_CODES: readonly unknown[] = ['42703', 'PGRST204', 'PGRST200'];

async function findRefusedGroup(answer: Response): Promise<ColumnGroup | undefined> {
  if (answer.status !== 400) return undefined;
  const { code, message } = await refusalBody(answer);
  if (!REFUSAL_CODES.includes(code) || typeof message !== 'string') return undefined;
  return OPTIONAL_GROUPS.find(({ mention }) => mention.test(message));
}

export async function refusesOptionalEventColumns(answer: Response): Promise<boolean> {
  return (await findRefusedGroup(answer)) !== undefined;
}

/** Sends until the backend refuses no more optional columns; gives the last answer, whatever it is. */
export async function sendWithEventSelect(
  config: SupabaseConfig,
  send: (selects: EventSelects) => Promise<Response>,
): Promise<Response> {
  for (;;) {
    const selects = eventSelects(config);
    const answer = await send(selects);
    const group = await findRefusedGroup(answer);
    // A group that was not asked for can't be what is wrong. Each resend asks for one group less.
    if (!group || !selects.event.includes(group.text)) return answer;
    refusedGroups.set(config.url, (refusedGroups.get(config.url) ?? new Set()).add(group));
  }
}
