/*
 * Draws up to three buttons of equal width at the foot of a weekend card: save, Vaduvodu and
 * share. The row keeps no state of its own: what is saved, busy or selected comes in with the
 * props, and presses go straight back to the handlers given there. WeekendAction gives the buttons
 * one shape and adapts it to very large text.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type CardSave } from '@/cards/saved/useCardFavorites';
import { type CardVaduvodu } from '@/cards/vaduvodu/useCardVaduvodu';
import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { ButtonFrame, type ButtonFrameProps } from '@/design/buttons/ButtonFrame';
import { FittingText } from '@/design/FittingText';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { vaduvoduToggleWords } from '@/vaduvodu/draft/draft-words';

/**
 * The first name of each pair is an SF Symbol, the second a Material one.
 */
const SAVE = icon('bookmark', 'bookmark_add');
const SAVED = icon('bookmark.fill', 'bookmark_added');
const SHARE = icon('square.and.arrow.up', 'share');

/**
 * Each field stands for one button, and leaving it out removes that button rather than disabling
 * it.
 */
export interface WeekendCardActions {
  save?: CardSave;
  vaduvodu?: CardVaduvodu;
  onShare?: () => void;
}

/** The row that closes a weekend card. */
export function WeekendActions({
  eventId,
  save,
  vaduvodu,
  onShare,
}: WeekendCardActions & { eventId: string }) {
  const colors = useSaltmereColors();
  // Without this, a card with no actions would still show the row's padding and top border.
  if (!save && !vaduvodu && !onShare) return null;
  // Anything but true, a missing save included, counts as not saved; label, icon and hint all
  // follow this one value and so can't contradict each other.
  const saved = save?.saved === true;
  // Hides the imported icon inside this component: the import pairs up symbol names, while this
  // one draws such a pair in the row's colour and size.
  const icon = (names: SymbolNames) => (
    <SymbolIcon color={colors.accentText} names={names} size={18} weight="semibold" />
  );

  return (
    <View
      style={[styles.row, { borderColor: colors.border }]}
      testID={`weekend-actions-${eventId}`}
    >
      {save ? (
        <WeekendAction
          accessibilityHint={
            saved ? 'Removes this event from your saved events' : 'Saves this event to your Account'
          }
          accessibilityLabel={saved ? 'Saved' : 'Save this event'}
          aria-busy={save.busy}
          icon={icon(saved ? SAVED : SAVE)}
          label={saved ? 'Saved' : 'Save'}
          onPress={save.onPress}
          selected={saved}
          testID={`weekend-save-${eventId}`}
        />
      ) : null}
      {vaduvodu ? (
        <WeekendAction
          {...vaduvoduToggleWords(vaduvodu.selected)}
          icon={<VaduvoduMark active={vaduvodu.selected} size={20} tone="onLight" />}
          label={vaduvodu.selected ? 'Added' : 'Vaduvodu'}
          onPress={vaduvodu.onPress}
          selected={vaduvodu.selected}
          testID={`weekend-vaduvodu-${eventId}`}
        />
      ) : null}
      {onShare ? (
        <WeekendAction
          accessibilityHint="Opens the share sheet with this event's link"
          accessibilityLabel="Share event"
          icon={icon(SHARE)}
          label="Share"
          onPress={onShare}
          testID={`weekend-share-${eventId}`}
        />
      ) : null}
    </View>
  );
}

/**
 * Whatever is not icon or label goes on to ButtonFrame, which is how hints, busy and selected
 * reach it. The style comes after the spread and so replaces any style a caller passes.
 */
function WeekendAction({
  icon,
  label,
  ...button
}: ButtonFrameProps & { icon: ReactNode; label: string }) {
  const colors = useSaltmereColors();
  // At very large text the icon moves above the word, which leaves the word the button's whole
  // width. The word may then also shrink to 0.6 of its size, not just to 0.8, to fit its single
  // line.
  const stacks = useVeryLargeText();
  return (
    <ButtonFrame
      {...button}
      style={[
        styles.action,
        stacks && styles.stacked,
        button.selected && { backgroundColor: colors.accentSurface },
      ]}
    >
      {icon}
      <FittingText
        minimumFontScale={stacks ? 0.6 : 0.8}
        numberOfLines={1}
        style={[styles.label, { color: button.selected ? colors.text : colors.accentText }]}
      >
        {label}
      </FittingText>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: Spacing.one,
    padding: Spacing.one,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  action: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.one + Spacing.half,
    borderRadius: SaltmereRadius.card,
  },
  stacked: { flexDirection: 'column', gap: 0, paddingVertical: Spacing.one },
  label: { ...SaltmereType.label, flexShrink: 1, maxWidth: '100%' },
});
