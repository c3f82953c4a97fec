/*
 * Draws the save button on an event card, taking its icon, wording and press handler from the save
 * state it is handed and keeping none itself.
 */
import { CardActionButton } from '@/cards/CardActionButton';
import { type CardSave } from '@/cards/saved/useCardFavorites';
import { icon } from '@/design/symbol-names';

const SAVED = {
  icon: icon('bookmark.fill', 'bookmark_added'),
  label: 'Saved',
  hint: 'Removes this event from your saved events',
} as const;

const NOT_SAVED = {
  icon: icon('bookmark', 'bookmark_add'),
  label: 'Save this event',
  hint: 'Saves this event to your Account',
} as const;

export function CardSaveButton({ eventId, save }: { eventId: string; save: CardSave }) {
  // An undefined state, before the saved events are known, gets the unsaved wording, just as false
  // does.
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
