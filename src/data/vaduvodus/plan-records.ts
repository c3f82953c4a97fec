/*
 * Turns backend rows of a joint plan into its participants and comments. A row without its
 * true-or-false flags gives null, as does a comment without a valid id, time or body. Names and
 * handles may be missing and become null.
 */
import { isUuid } from '@/common/uuid';
import { type Row, timeText, trimmedText } from '@/data/backend/row-fields';
import { isMemberRef } from '@/data/members/member-refs';

export interface PlanParticipant {
  name: string | null;
  handle: string | null;
  isOwner: boolean;
  isMe: boolean;
  /** Given to whoever may remove them. */
  ref: string | null;
}

export interface PlanComment {
  id: string;
  authorName: string | null;
  body: string;
  isMine: boolean;
  byOwner: boolean;
  createdAt: string;
}

export interface JointPlan {
  participants: PlanParticipant[];
  comments: PlanComment[];
}

export function toParticipant(row: Row): PlanParticipant | null {
  const { is_owner: isOwner, is_me: isMe, participant_ref: ref } = row;
  if (typeof isOwner !== 'boolean' || typeof isMe !== 'boolean') return null;
  // A ref that doesn't fit becomes null without refusing the row, so the participant is still
  // listed.
  return {
    name: trimmedText(row.display_name),
    handle: trimmedText(row.handle),
    isOwner,
    isMe,
    ref: isMemberRef(ref) ? (ref as string) : null,
  };
}

export function toComment(row: Row): PlanComment | null {
  const { comment_id: id, body, is_mine: isMine, by_owner: byOwner } = row;
  const createdAt = timeText(row.created_at);
  // The body only has to be text: it is neither trimmed nor tested for being empty.
  if (!isUuid(id) || !createdAt || typeof body !== 'string') return null;
  if (typeof isMine !== 'boolean' || typeof byOwner !== 'boolean') return null;
  const authorName = trimmedText(row.author_name);
  return { id: id as string, authorName, body, isMine, byOwner, createdAt };
}
