export const VADUVODU_MOST_EVENTS = 100;

export interface VaduvoduChangeResult {
  outcome: 'added' | 'already' | 'full' | 'removed';
  /** The events in the draft afterwards. */
  count: number;
}

/** What is kept of the last link that was made from the draft. */
export interface VaduvoduSent {
  eventIds: readonly string[];
  sentAt: string;
  /** Of the saved Vaduvodu, once it has been identified. */
  id?: string;
  memberId?: string;
  /** Which `setReady` of this run of the app made it. */
  send?: number;
}

/** The link just made. It is never stored. */
export interface VaduvoduReady extends Omit<VaduvoduSent, 'sentAt'> {
  url: string;
  sentAt?: string;
  /** It has been shared or copied. */
  handedOff?: boolean;
  /** What the saved Vaduvodu is called since it had its first name; null once that is removed. */
  title?: string | null;
}

/** A member's id, null for a visitor, and undefined where the app has no accounts around it. */
export type DraftMember = string | null | undefined;

/** What a member has called the draft is for nobody else to see. */
export function titleFor(
  member: DraftMember,
  { title, namedBy }: { title: string | null; namedBy?: string },
): string | null {
  return namedBy === undefined || namedBy === member ? title : null;
}

export function belongsTo(record: { memberId?: string } | null, member: DraftMember): boolean {
  return record !== null && member !== null && record.memberId === member;
}

/** Both lists are without repeats. */
export function sameSet(one: readonly string[], other: readonly string[]): boolean {
  return one.length === other.length && one.every((id) => other.includes(id));
}

export function sameOrder(one: readonly string[], other: readonly string[]): boolean {
  return one.length === other.length && one.every((id, place) => id === other[place]);
}

/** Puts ids back among those they stood with in `ordering`; what was added since moves behind. */
export function withRestored(
  present: readonly string[],
  restored: readonly string[],
  ordering: readonly string[],
): string[] {
  const all = [...restored, ...present];
  return [...new Set([...ordering.filter((id) => all.includes(id)), ...all])];
}
