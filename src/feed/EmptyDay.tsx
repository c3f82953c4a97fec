import { categorySelectionLabel, isAllCategories, isNoCategories } from '@/discovery/categories';
import { discoveryDayLabel } from '@/discovery/day-labels';
import { type DiscoverySession, useDiscoverySession } from '@/discovery/DiscoverySession';
import { FeedMessage } from '@/feed/FeedMessage';

function emptyDayWords({
  selectedCategories: chosen,
  selectedDay,
}: Pick<DiscoverySession, 'selectedCategories' | 'selectedDay'>) {
  if (isNoCategories(chosen)) {
    return {
      title: 'No categories selected',
      body: 'Every category is switched off. Turn one back on, or select them all.',
      action: 'Select all categories',
    };
  }
  if (isAllCategories(chosen)) {
    return {
      title: 'Nothing on yet',
      body: 'No events for this day. Try another day — the dots show where to look.',
    };
  }
  const those = chosen.length === 1 ? 'that category' : 'those categories';
  return {
    title: `No ${categorySelectionLabel(chosen)}`,
    body: `Nothing in ${those} for ${discoveryDayLabel(selectedDay)}. Try another day, or see everything that's on.`,
    action: 'Show all categories',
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
