/*
 * Tells that the forecast is empty, in words that depend on the chosen categories and on whether a
 * range is set, and offers up to two ways out.
 */
import { type TextLinkAction } from '@/design/buttons/TextLink';
import { EmptyState } from '@/design/notices/EmptyState';
import { isNoCategories } from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { emptyForecastWords } from '@/explore/forecast/forecast-words';

interface EmptyForecastProps {
  hasRange: boolean;
  onChooseDates?: () => void;
}

export function EmptyForecast({ hasRange, onChooseDates }: EmptyForecastProps) {
  const { selectedCategories, selectAllCategories } = useDiscoverySession();
  const { title, body, action } = emptyForecastWords(selectedCategories, hasRange);
  const actions: TextLinkAction[] = [];
  // With no category chosen, other dates would be just as empty, so this link is left out.
  if (hasRange && onChooseDates && !isNoCategories(selectedCategories)) {
    actions.push({
      label: 'Choose other dates',
      onPress: onChooseDates,
      testID: 'forecast-empty-other-dates',
    });
  }
  // Present when the words suggest one; whatever its label, pressing it selects all categories.
  if (action) {
    actions.push({
      label: action,
      onPress: selectAllCategories,
      testID: 'forecast-empty-all-categories',
    });
  }
  return (
    <EmptyState actions={actions} body={body} onWorkspace testID="forecast-empty" title={title} />
  );
}
