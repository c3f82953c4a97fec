/*
 * Fills the weekend page when there is nothing to list, with words and one button that
 * emptyWeekendWords picks from the selected categories, the weekend shown and whether it is over.
 */
import { EmptyState } from '@/design/notices/EmptyState';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { type WeekendChoice } from '@/feed/weekend/weekend-days';
import { emptyWeekendWords } from '@/feed/weekend/weekend-words';

interface EmptyWeekendProps {
  choice: WeekendChoice;
  isOver: boolean;
  onChoose: (choice: WeekendChoice) => void;
}

export function EmptyWeekend({ choice, isOver, onChoose }: EmptyWeekendProps) {
  const { selectedCategories, selectAllCategories } = useDiscoverySession();
  const { action, leadsTo, ...words } = emptyWeekendWords(selectedCategories, choice, isOver);
  // With no other weekend to lead to, the button widens the selection to all categories instead.
  const link = leadsTo
    ? { label: action, onPress: () => onChoose(leadsTo), testID: 'weekend-empty-switch' }
    : { label: action, onPress: selectAllCategories, testID: 'weekend-empty-all-categories' };
  return <EmptyState {...words} actions={[link]} onWorkspace testID="weekend-empty" />;
}
