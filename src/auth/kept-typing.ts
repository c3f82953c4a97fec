import { createListeners } from '@/common/listeners';

interface TypingPage {
  id: string;
  isOpen: () => boolean;
}

/** By member, then by what it belongs to. A member has a place here from first typing to sign-out. */
const typing = new Map<string, Map<string, { value: unknown; page: TypingPage }>>();

/** What is kept for a page that has closed, told to one that is open by then. */
export const lateTyping = createListeners<{ member: string; subject: string; value: unknown }>();

let endedSignIns = 0;

/** How many sign-ins have run out since the app started. */
export const countEndedSignIns = () => endedSignIns;

/** What the member was typing outlasts its page. */
export function noteEndedSignIn(): void {
  endedSignIns += 1;
}

export function openTyping(member: string): void {
  if (!typing.has(member)) typing.set(member, new Map());
}

export function readTyping(member: string, subject: string): unknown {
  return typing.get(member)?.get(subject)?.value;
}

/** Nothing is kept of a member who has signed out. */
export function keepTyping(
  member: string,
  subject: string,
  value: unknown,
  page: TypingPage,
): void {
  typing.get(member)?.set(subject, { value, page });
}

/** Leaves what another page holds that is open too: the same event's, in another tab. */
export function dropTyping(member: string, subject: string, from: string): void {
  const page = typing.get(member)?.get(subject)?.page;
  if (page?.id === from || !page?.isOpen()) typing.get(member)?.delete(subject);
}

export function forgetTypingOf(member: string): void {
  typing.delete(member);
}
