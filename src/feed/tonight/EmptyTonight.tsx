/*
 * Says why the evening's list is empty and offers a way on. Having no category selected comes
 * before the kind, as it explains the empty list by itself. Otherwise the kind picks the words and
 * the first action, and a narrowed selection adds a second action that widens it.
 */
import { type TextLinkAction } from '@/design/buttons/TextLink';
import { EmptyState } from '@/design/notices/EmptyState';
import { isAllCategories, isNoCategories } from '@/discovery/categories';
import { NO_CATEGORIES_WORDS, SHOW_ALL_CATEGORIES } from '@/discovery/category-words';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { type TonightEmptyKind } from '@/feed/tonight/tonight-rules';
import { TONIGHT_EMPTY_TITLES, tonightEmptyBody } from '@/feed/tonight/tonight-words';

export function EmptyTonight({ kind, onBack }: { kind: TonightEmptyKind; onBack: () => void }) {
  const { days, selectDay, selectedCategories, selectAllCategories } = useDiscoverySession();
  const selectAll = (label: string) => ({
    label,
    onPress: selectAllCategories,
    testID: 'tonight-empty-all-categories',
  });
  if (isNoCategories(selectedCategories)) {
    // The action is taken out because it labels a button, while the other words go to EmptyState
    // as props.
    const { action, ...words } = NO_CATEGORIES_WORDS;
    return (
      <EmptyState {...words} actions={[selectAll(action)]} onWorkspace testID="tonight-empty" />
    );
  }

  const goOn: TextLinkAction =
    kind === 'not-yet'
      ? { label: 'Browse this week', onPress: onBack, testID: 'tonight-empty-browse' }
      : {
          label: 'See tomorrow',
          accessibilityHint: 'Shows tomorrow on the Feed',
          onPress: () => {
            // Needs a session with at least two days. The day is selected before going back, so
            // that the Feed shows it.
            selectDay(days[1]!.key);
            onBack();
          },
          testID: 'tonight-empty-tomorrow',
        };
  return (
    <EmptyState
      actions={
        isAllCategories(selectedCategories) ? [goOn] : [goOn, selectAll(SHOW_ALL_CATEGORIES)]
      }
      body={tonightEmptyBody(kind, selectedCategories)}
      onWorkspace
      testID="tonight-empty"
      title={TONIGHT_EMPTY_TITLES[kind]}
    />
  );
}
