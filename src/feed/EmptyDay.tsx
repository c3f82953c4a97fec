/*
 * Words the message for a day without events according to the chosen categories, and offers a
 * button that selects them all where that could help.
 */
import { categorySelectionLabel, isAllCategories, isNoCategories } from '@/discovery/categories';
import {
  NO_CATEGORIES_WORDS,
  SHOW_ALL_CATEGORIES,
  thoseCategories,
} from '@/discovery/category-words';
import { discoveryDayLabel } from '@/discovery/day-words';
import { type DiscoverySession, useDiscoverySession } from '@/discovery/DiscoverySession';
import { FeedMessage } from '@/feed/FeedMessage';

function emptyDayWords({
  selectedCategories: chosen,
  selectedDay,
}: Pick<DiscoverySession, 'selectedCategories' | 'selectedDay'>) {
  // The three cases run from none, through all, to some, so the wording at the end can count on a
  // real selection.
  if (isNoCategories(chosen)) return NO_CATEGORIES_WORDS;
  // Nothing is left to widen here, so there is no `action` and EmptyDay draws no button.
  if (isAllCategories(chosen)) {
    return {
      title: 'Nothing on yet',
      body: 'No events for this day. Try another day — the dots show where to look.',
    };
  }
  // With only 'sports' chosen on a Sunday the body begins "Nothing in that category for Sun."; two
  // categories make it "those categories".
  return {
    title: `No ${categorySelectionLabel(chosen)}`,
    body: `Nothing in ${thoseCategories(chosen)} for ${discoveryDayLabel(selectedDay)}. Try another day, or see everything that's on.`,
    action: SHOW_ALL_CATEGORIES,
  };
}

/** A day without events for what is chosen, in an area that has some on other days. */
export function EmptyDay() {
  const session = useDiscoverySession();
  const { title, body, action } = emptyDayWords(session);
  return (
    <FeedMessage
      action={
        action
          ? {
              label: action,
              onPress: session.selectAllCategories,
              testID: 'feed-empty-day-all-categories',
            }
          : undefined
      }
      body={body}
      testID="feed-empty-day"
      title={title}
    />
  );
}
