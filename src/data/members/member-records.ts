/*
 * Turns untyped backend rows into the records shown in lists of members and on profiles, and
 * answers null for a row that lacks something its record cannot do without. The readers build on
 * one another: names go into a card, a card into a profile, friend, request or found member, and a
 * found member into another member’s view. Blocked members take the names alone, and liked events
 * are read separately. Nothing here keeps state, so rows may be read in any order.
 */
import { isUuid } from '@/common/uuid';
import { nonBlank, type Row, timeText } from '@/data/backend/row-fields';
import { isMemberRef, isPhotoPath } from '@/data/members/member-refs';

/** How another member stands to me: "outgoing" when I asked them, "incoming" when they asked me. */
export const MEMBER_RELATIONS = ['self', 'friend', 'outgoing', 'incoming', 'none'] as const;
/**
 * Derived from the list above, so a relation added there widens this type and the check in
 * isMemberRelation together.
 */
export type MemberRelation = (typeof MEMBER_RELATIONS)[number];

/** A member as every list shows them. Older backends know neither nicknames nor photos. */
export interface MemberCard {
  memberRef: string;
  handle: string | null;
  displayName: string;
  /**
   * Left out when the row had no such field, null when it had one without a usable value; toCard
   * keeps the two apart.
   */
  nickname?: string | null;
  /** Its path in the bucket of members’ photos. */
  photo?: string | null;
}

/** My own. */
export interface Profile extends MemberCard {
  bio?: string | null;
  showsLikedEvents?: boolean;
  /**
   * toProfile sets this and lastName together or not at all; a last name without a first one is
   * dropped.
   */
  firstName?: string;
  lastName?: string | null;
  /** False while first and last name were only split from one name by the backend. */
  nameConfirmed?: boolean;
  discoverable?: boolean;
}

export interface FoundMember extends MemberCard {
  relation: MemberRelation;
}

/** Another member’s profile. */
export interface MemberView extends FoundMember {
  bio: string | null;
  since: string | null;
}

export interface Friend extends MemberCard {
  since: string;
}

export interface FriendRequest extends MemberCard {
  direction: 'incoming' | 'outgoing';
  createdAt: string;
}

export interface BlockedMember {
  /**
   * Blocked members are known by this ref alone; the record carries no memberRef.
   */
  blockRef: string;
  handle: string | null;
  displayName: string;
}

export interface LikedEvent {
  eventId: string;
  occurrenceId: string | null;
  title: string;
  /** May be one that this app does not know. */
  category: string;
  startTime: string;
  startTimeKnown: boolean;
  venueName: string | null;
  venueCity: string | null;
  endTime?: string;
  timeZone?: string;
  localDate?: string;
  timeQualifier?: 'tonight';
}

export function isMemberRelation(value: unknown): value is MemberRelation {
  // The cast only satisfies the compiler: includes compares strictly, so a number, null or
  // undefined simply gives false.
  return MEMBER_RELATIONS.includes(value as MemberRelation);
}

/**
 * Tells a member without a handle from a row with a bad one. A handle of null or '' is accepted
 * and becomes null, but a missing field or a value that nonBlank turns down makes the whole row
 * null. The display name is required either way.
 */
function toNames(row: Row): Pick<MemberCard, 'handle' | 'displayName'> | null {
  const [handle, displayName] = [nonBlank(row.handle), nonBlank(row.display_name)];
  const hasNoHandle = row.handle === null || row.handle === '';
  return displayName && (handle || hasNoHandle) ? { handle, displayName } : null;
}

/**
 * The optional fields are spread in only if the row has their key, since spreading false adds
 * nothing. A photo path of the wrong shape becomes null and does not cost the member their card.
 */
export function toCard(row: Row): MemberCard | null {
  const names = toNames(row);
  if (!names || !isMemberRef(row.member_ref)) return null;
  return {
    memberRef: row.member_ref,
    ...names,
    ...('nickname' in row && { nickname: nonBlank(row.nickname) }),
    ...('photo' in row && { photo: isPhotoPath(row.photo) ? row.photo : null }),
  };
}

export function toProfile(row: Row): Profile | null {
  const card = toCard(row);
  if (!card) return null;
  const firstName = nonBlank(row.first_name);
  // These flags are copied only when they are real booleans. Anything else leaves the field out,
  // so a reader can tell “not said” from false.
  const { shows_liked_events: showsLikedEvents, name_confirmed: nameConfirmed, discoverable } = row;
  return {
    ...card,
    ...('bio' in row && { bio: nonBlank(row.bio) }),
    ...(typeof showsLikedEvents === 'boolean' && { showsLikedEvents }),
    ...(firstName && { firstName, lastName: nonBlank(row.last_name) }),
    ...(typeof nameConfirmed === 'boolean' && { nameConfirmed }),
    ...(typeof discoverable === 'boolean' && { discoverable }),
  };
}

export function toFoundMember(row: Row): FoundMember | null {
  const card = toCard(row);
  // A relation outside MEMBER_RELATIONS drops the member, because no default could say truthfully
  // how they stand to me.
  return card && isMemberRelation(row.relation) ? { ...card, relation: row.relation } : null;
}

/**
 * Only what toFoundMember needs can drop the row; bio and since may each be null here, whereas
 * toFriend insists on since.
 */
export function toMemberView(row: Row): MemberView | null {
  const member = toFoundMember(row);
  return member && { ...member, bio: nonBlank(row.bio), since: timeText(row.since) };
}

export function toFriend(row: Row): Friend | null {
  const [card, since] = [toCard(row), timeText(row.since)];
  return card && since ? { ...card, since } : null;
}

export function toRequest(row: Row): FriendRequest | null {
  const [card, createdAt, direction] = [toCard(row), timeText(row.created_at), row.direction];
  // Checked before the card is used, which also narrows the type of direction to the two values
  // FriendRequest allows.
  if (direction !== 'incoming' && direction !== 'outgoing') return null;
  return card && createdAt ? { ...card, direction, createdAt } : null;
}

export function toBlocked(row: Row): BlockedMember | null {
  // Uses toNames and not toCard, which would refuse a row without a valid member_ref.
  const names = toNames(row);
  return names && isMemberRef(row.block_ref) ? { blockRef: row.block_ref, ...names } : null;
}

/**
 * Needs a UUID, a title and a start time; the other fields fall back to null, to a default or to
 * being left out. A row without category becomes 'other', and one without start_time_known counts
 * as known, because only an explicit false says otherwise.
 */
export function toLikedEvent(row: Row): LikedEvent | null {
  const [title, startTime] = [nonBlank(row.title), timeText(row.starts_at)];
  if (typeof row.event_id !== 'string' || !isUuid(row.event_id)) return null;
  if (!title || !startTime) return null;
  const endTime = timeText(row.ends_at);
  const [timeZone, localDate] = [nonBlank(row.time_zone), nonBlank(row.local_date)];
  return {
    eventId: row.event_id,
    occurrenceId: typeof row.occurrence_id === 'string' ? row.occurrence_id : null,
    title,
    category: nonBlank(row.category) ?? 'other',
    startTime,
    startTimeKnown: row.start_time_known !== false,
    venueName: nonBlank(row.venue_name),
    venueCity: nonBlank(row.venue_city),
    ...(endTime && { endTime }),
    ...(timeZone && { timeZone }),
    ...(localDate && { localDate }),
    ...(row.time_qualifier === 'tonight' && { timeQualifier: 'tonight' }),
  };
}
