/*
 * Turns the list of businesses, and how far its loading has got, into words and paths. Both
 * functions are pure and look at the first two entries, which is enough to tell none, one and
 * several apart.
 */
import { composerPath, dashboardPath } from '@/data/business/business-paths';
import { type BusinessSummary } from '@/data/business/business-records';

/** "idle": this account can’t have business pages here. */
export type BusinessLoadState = 'idle' | 'loading' | 'loaded' | 'failed';

export const CHOOSER_PATH = '/beacon/business/choose';

/** The words of the Account tab’s row, and where it leads. */
export function businessRow(businesses: readonly BusinessSummary[], noneYet: boolean) {
  const [first, second] = businesses;
  // An empty list alone doesn't prove that there are none, as it may not have loaded; the caller
  // has to say so.
  if (noneYet) {
    return {
      title: 'Add your business',
      detail: 'Get a business page and publish your events',
      hint: 'Starts setting up your business page',
      path: '/account/business/start',
    };
  }
  if (first && !second) {
    return {
      title: 'Your business',
      detail: first.name,
      hint: `Opens ${first.name}, its business page and events`,
      path: dashboardPath(first.id),
    };
  }
  // Reached with two or more businesses, or with none known yet. Joining an empty list gives empty
  // text, which || replaces with the general sentence.
  return {
    title: first ? 'Your businesses' : 'Your business',
    detail: businesses.map(({ name }) => name).join(', ') || 'Set up and manage your business page',
    hint: 'Opens your businesses',
    path: '/account/business',
  };
}

export type BusinessEventDestination =
  | { kind: 'waiting' | 'failed'; href: null }
  | { kind: 'start' | 'composer' | 'choose'; href: string };

export function businessEventDestination(
  loadState: BusinessLoadState,
  [first, second]: readonly BusinessSummary[],
): BusinessEventDestination {
  // 'idle' counts as 'failed' here.
  if (loadState !== 'loaded')
    return { kind: loadState === 'loading' ? 'waiting' : 'failed', href: null };
  if (!first) return { kind: 'start', href: '/beacon/business/start' };
  return second
    ? { kind: 'choose', href: CHOOSER_PATH }
    : { kind: 'composer', href: composerPath('beacon', first.id) };
}
