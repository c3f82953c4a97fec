import { createListeners } from '@/common/listeners';

interface TypingPage {
  id: string;
  isOpen: () => boolean;
}

interface Typed {
  value: unknown;
  isOpen: () => boolean;
}

/**
 * By member, then by what it belongs to, then by page, the latest last. A member has a place here
 * from first typing to sign-out.
 */
const typing = new Map<string, Map<string, Map<string, Typed>>>();

/** What is kept for a page that has closed, told to one that is open by then. */
export const lateTyping = createListeners<{ member: string; subject: string; value: unknown }>();

let endedSignIns = 0;

/** How many sign-ins have run out since the app started. */
export const countEndedSignIns = () => endedSignIns;

/** What the member was typing outlasts its page. */
export function noteEndedSignIn(): void {
  endedSignIns += 1;
}

/** By the keys of their routes. */
const pagesNobodyLeft = new Map<string, { formsGoOn: boolean }>();

/**
 * What was typed on these pages outlasts them: they close only because another one comes back. The
 * changes in a form don't outlast a press on its tab, or a later Save would send them unseen.
 */
export function keepTypingOn(pages: readonly { key: string }[], { formsGoOn = true } = {}): void {
  for (const { key } of pages) pagesNobodyLeft.set(key, { formsGoOn });
}

/** Whether what was typed on the page that closes was given up with it. */
export function isTypingGivenUp(route: string, isForm: boolean): boolean {
  const closed = pagesNobodyLeft.get(route);
  return !closed || (isForm && !closed.formsGoOn);
}

/** The browser's Back opens such a page again, and it can be left then. */
export const notePageOpen = (route: string) => pagesNobodyLeft.delete(route);

export function openTyping(member: string): void {
  if (!typing.has(member)) typing.set(member, new Map());
}

export function readTyping(member: string, subject: string): unknown {
  return Array.from(typing.get(member)?.get(subject)?.values() ?? []).at(-1)?.value;
}

/** Nothing is kept of a member who has signed out. */
export function keepTyping(
  member: string,
  subject: string,
  value: unknown,
  { id, isOpen }: TypingPage,
): void {
  const subjects = typing.get(member);
  const pages = new Map(subjects?.get(subject));
  pages.delete(id);
  subjects?.set(subject, pages.set(id, { value, isOpen }));
}

/** What a page begins with is its own from then on, and no more that of the one that has closed. */
export function takeOverTyping(member: string, subject: string, page: TypingPage): void {
  const [closed, typed] = Array.from(typing.get(member)?.get(subject) ?? []).at(-1) ?? [];
  if (closed === undefined || !typed || typed.isOpen()) return;
  typing.get(member)?.get(subject)?.delete(closed);
  keepTyping(member, subject, typed.value, page);
}

/** Leaves what another page holds that is open too: the same event's, in another tab. */
export function dropTyping(member: string, subject: string, from: string): void {
  const pages = typing.get(member)?.get(subject);
  pages?.forEach(({ isOpen }, page) => {
    if (page === from || !isOpen()) pages.delete(page);
  });
}

export function forgetTypingOf(member: string): void {
  typing.delete(member);
}
