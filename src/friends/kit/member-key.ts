import { type MemberCard } from '@/data/members/member-records';

/** What test ids and list keys of a member’s row end with. */
export function memberKey({ handle, memberRef }: Pick<MemberCard, 'handle' | 'memberRef'>): string {
  return handle ?? memberRef;
}
