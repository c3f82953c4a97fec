import { withoutAtSigns } from '@/data/members/member-text';

/** How a member’s name is shown to others. */

export interface Named {
  displayName: string;
  nickname?: string | null;
}

export function shownName({ displayName, nickname }: Named): string {
  return nickname?.trim() || displayName;
}

/** The name behind a nickname, when one is shown in its place. */
export function realNameBeside(member: Named): string | null {
  return shownName(member) === member.displayName ? null : member.displayName;
}

/** Stands in for a missing photo. */
export function initialOf(text: string): string {
  return /[\p{L}\p{N}]/u.exec(text)?.[0].toUpperCase() ?? '•';
}

/** Why a search found this member; nothing where their own name says it already. */
export function matchedBy(
  member: Named & { handle: string | null },
  query: string,
): 'nickname' | 'name' | 'username' | null {
  const wanted = withoutAtSigns(query.trim()).toLowerCase();
  if (!wanted) return null;
  if (shownName(member).toLowerCase().includes(wanted)) {
    return realNameBeside(member) === null ? null : 'nickname';
  }
  if (member.displayName.toLowerCase().includes(wanted)) return 'name';
  return member.handle?.toLowerCase() === wanted ? 'username' : null;
}
