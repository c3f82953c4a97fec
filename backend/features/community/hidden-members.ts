import { type Call, type Table } from '../../feature';

interface HiddenMember {
  /** Who doesn't want to see them. */
  member_id: string;
  hidden_id: string;
  /** One of the hidden member's own, by which they are shown again. */
  event_id: string;
  hidden_at: string;
}

export const hiddenMembers: Table<HiddenMember> = {
  name: 'hidden_members',
  columns: {},
  key: ['member_id', 'hidden_id'],
};

export function isHiddenFrom(call: Call, postedBy: string | null): boolean {
  if (!call.member || !postedBy) return false;
  const { id } = call.member;
  return call
    .rows(hiddenMembers)
    .some(({ member_id, hidden_id }) => member_id === id && hidden_id === postedBy);
}
