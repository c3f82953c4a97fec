/*
 * Chooses the words for the weekend feed: a one-line summary, the texts for an empty weekend or an
 * empty day, and the count beside a day. Each function is a chain of checks in which the first
 * match wins, so the order decides what a reader is told when several things are true at once. The
 * facts come from the weekend plan and the category selection; nothing is stored here.
 */
import {
  type CategorySelection,
  categorySelectionLabel,
  isAllCategories,
  isNoCategories,
} from '@/discovery/categories';
import {
  NO_CATEGORIES_WORDS,
  SHOW_ALL_CATEGORIES,
  thoseCategories,
} from '@/discovery/category-words';
import { dayCountLabel } from '@/discovery/ranges/range-words';
import { weekdayNameOfKey, type WeekendChoice } from '@/feed/weekend/weekend-days';
import { isWeekendOver, type WeekendDay, type WeekendPlan } from '@/feed/weekend/weekend-plan';

interface WeekendFacts {
  needsLocation: boolean;
  failed: boolean;
  plan: WeekendPlan | null;
}

export function weekendSummary({ needsLocation, failed, plan }: WeekendFacts): string {
  if (needsLocation) return 'No location yet';
  if (failed) return "Couldn't load events";
  if (!plan) return 'Looking at the weekend…';
  // Has to come before the count: a weekend that is over also has no ids left, and would otherwise
  // read 'Nothing listed yet'.
  if (isWeekendOver(plan)) return 'Nothing left this weekend';
  const total = plan.eventIds.length;
  return total === 0 ? 'Nothing listed yet' : `${total} to choose from`;
}

interface EmptyWeekendWords {
  title: string;
  body: string;
  action: string;
  /** The action chooses this weekend; without one it selects every category. */
  leadsTo?: WeekendChoice;
}

export function emptyWeekendWords(
  selection: CategorySelection,
  choice: WeekendChoice,
  isOver: boolean,
): EmptyWeekendWords {
  if (isNoCategories(selection)) return NO_CATEGORIES_WORDS;
  // With only some categories selected, the filter may be why the list is empty, so the way out is
  // to widen it. There is no `leadsTo` here, which makes the action select every category.
  if (!isAllCategories(selection)) {
    return {
      title: `No ${categorySelectionLabel(selection)} ${choice} weekend`,
      body: `Nothing in ${thoseCategories(selection)} on these days. See everything that's on instead.`,
      action: SHOW_ALL_CATEGORIES,
    };
  }
  if (choice === 'next') {
    return {
      title: 'Nothing on next weekend yet',
      body: 'Nothing published that far ahead yet. It fills in as the days get closer.',
      action: 'Back to this weekend',
      leadsTo: 'this',
    };
  }
  // `isOver` matters only from here on, for this weekend with all categories selected. Both
  // wordings share the same way out, to next weekend.
  const words = isOver
    ? {
        title: "That's the weekend",
        body: 'Everything listed for the rest of this weekend has ended.',
      }
    : {
        title: 'Nothing on this weekend yet',
        body: 'Nothing published for these days yet. Places add events through the week, so check back.',
      };
  return { ...words, action: 'See next weekend', leadsTo: 'next' };
}

export function dayCountText({ count, stillOn }: WeekendDay): string {
  // Events that start on the day take precedence: with 2 starting and 3 still on, only the 2 are
  // worded.
  if (count > 0) return dayCountLabel(count);
  return stillOn.length > 0 ? `${stillOn.length} still on` : 'Nothing listed yet';
}

export function emptyDayWords({ key, endedCount }: WeekendDay, selection: CategorySelection) {
  // Checked before the selection, so a day whose events have ended is not described as one that
  // may still fill in.
  if (endedCount > 0) {
    return {
      title: 'Everything listed for today has ended',
      body: 'The rest of the weekend is below.',
    };
  }
  const weekday = weekdayNameOfKey(key);
  return {
    title: isAllCategories(selection)
      ? `Nothing listed for ${weekday} yet`
      : `No ${categorySelectionLabel(selection)} on ${weekday} yet`,
    body: 'Places add events through the week, so this day may still fill in.',
  };
}
