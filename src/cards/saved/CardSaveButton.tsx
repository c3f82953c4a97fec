import { CardActionButton } from '@/cards/CardActionButton';
import { type CardSave } from '@/cards/saved/useCardFavorites';

const SAVED = {
  icon: { ios: 'bookmark.fill', android: 'bookmark_added', web: 'bookmark_added' },
  label: 'Saved',
  hint: 'Removes this event from your saved events',
} as const;

const NOT_SAVED = {
  icon: { ios: 'bookmark', android: 'bookmark_add', web: 'bookmark_add' },
  label: 'Save this event',
  hint: 'Saves this event to your Account',
} as const;

export function CardSaveButton({ eventId, save }: { eventId: string; save: CardSave }) {
  const { icon, label, hint } = save.saved ? SAVED : NOT_SAVED;
  return (
    <CardActionButton
      accessibilityHint={hint}
      accessibilityLabel={label}
      active={save.saved === true}
      busy={save.busy}
      icon={icon}
      onPress={save.onPress}
      testID={`save-card-${eventId}`}
    />
  );
}
