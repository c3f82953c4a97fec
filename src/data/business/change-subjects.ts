import { rememberChange } from '@/common/changes-under-way';

/** What changes of businesses and of their Facebook Pages alter, for whoever reads it. */

export const MY_BUSINESSES = 'my businesses';
export const FACEBOOK_PAGES = 'facebook pages';

/** Its dashboard. */
export const businessSubject = (id: string) => `business ${id}`;
export const publicPageSubject = (slug: string) => `business page ${slug}`;
/** The business that a Facebook Page belongs to. */
export const ownerSubject = (connectionId: string) => `owner of ${connectionId}`;
export const importsSubject = (connectionId: string) => `imports ${connectionId}`;
export const importItemSubject = (id: string) => `import item ${id}`;

/** As answers have told it. */
const shownBy = new Map<string, string>();

export function noteShownBy(subject: string, by: string): void {
  shownBy.set(subject, by);
}

function allThatShow(subject: string): string[] {
  const by = shownBy.get(subject);
  return by === undefined ? [subject] : [subject, ...allThatShow(by)];
}

/** An item is also seen on its Page, and a Page on the dashboard of its business. */
export const rememberShownChange = <Answer>(
  subjects: string | readonly string[],
  answer: Promise<Answer>,
) => rememberChange([subjects].flat().flatMap(allThatShow), answer);
