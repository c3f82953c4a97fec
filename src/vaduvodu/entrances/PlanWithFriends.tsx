/*
 * Renders a card that puts one event into the draft or takes it out, and can lead on to the draft
 * or send the event by itself. It keeps no state of its own: `draft.has` decides how the toggle
 * looks and whether the way to the draft is offered, and `draft.count` goes into that button's
 * words. A press runs `draft.toggle` and hands the result, with the event's id, to
 * `reportVaduvoduChange`; the card then changes when the draft from the provider does.
 */
import { StyleSheet, View } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { type Event } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { reportVaduvoduChange } from '@/vaduvodu/draft/change-feedback';
import {
  PLAN_WITH_FRIENDS_OPEN_HINT,
  VADUVODU_ADDED_LABEL,
  vaduvoduToggleWords,
} from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import {
  PLAN_WITH_FRIENDS_ADD,
  PLAN_WITH_FRIENDS_LINE,
  PLAN_WITH_FRIENDS_SEND,
  PLAN_WITH_FRIENDS_SEND_HINT,
  PLAN_WITH_FRIENDS_TITLE,
  planWithFriendsOpenAccessibilityLabel,
  planWithFriendsOpenLabel,
} from '@/vaduvodu/entrances/plan-with-friends-words';
import { PlanExplainer } from '@/vaduvodu/entrances/PlanExplainer';
import { PLUS_ICON, SHARE_ICON } from '@/vaduvodu/vaduvodu-icons';

/**
 * The first name is the SF Symbol, the second the Material one.
 */
const FRIENDS_ICON = icon('person.2', 'group');
const ONWARD_ICON = icon('chevron.right', 'chevron_right');

interface PlanWithFriendsProps {
  event: Pick<Event, 'id'>;
  /**
   * Without it the button that opens the draft is left out, even when the event is in there.
   */
  onOpenVaduvodu?: () => void;
  /** Sends this one event. */
  onShare?: () => void;
}

/** Invites the person to put an event into their Vaduvodu. */
export function PlanWithFriends({ event: { id }, onOpenVaduvodu, onShare }: PlanWithFriendsProps) {
  const colors = useSaltmereColors();
  const draft = useVaduvoduDraft();
  // Stays below both hooks, as React needs them called in the same order on each render, with a
  // draft or without.
  if (!draft) return null;
  const added = draft.has(id);
  // Serves as the visible text and as the accessibility label. It is passed after the spread of
  // `vaduvoduToggleWords`, so it replaces the label from there ('Add to Vaduvodu') with the one on
  // show ('Add to your Vaduvodu'); of the spread words just the hint remains in use.
  const toggleLabel = added ? VADUVODU_ADDED_LABEL : PLAN_WITH_FRIENDS_ADD;
  // Shared by the toggle and the button that opens the draft. For an added event the toggle lays
  // its own colours on top, and as later styles win, its border takes the colour of its fill.
  const outlined = [styles.action, styles.pill, { borderColor: colors.accentStrong }];

  // Sending depends on `onShare` alone, so it is offered before the event has been collected too.
  // Opening needs both the event in the draft and a handler.
  return (
    <View
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID="plan-with-friends"
    >
      <View style={styles.head}>
        <View
          aria-hidden
          style={[styles.well, { backgroundColor: colors.accentSurface }]}
          testID="plan-with-friends-well"
        >
          <SymbolIcon color={colors.onAccentSurface} names={FRIENDS_ICON} size={20} />
        </View>
        <View style={styles.words}>
          <Text accessibilityRole="header" type="heading">
            {PLAN_WITH_FRIENDS_TITLE}
          </Text>
          <Text color="textMuted" type="meta">
            {PLAN_WITH_FRIENDS_LINE}
          </Text>
        </View>
      </View>

      <View style={styles.actions} testID="plan-with-friends-actions">
        <ButtonFrame
          {...vaduvoduToggleWords(added)}
          accessibilityLabel={toggleLabel}
          onPress={() => reportVaduvoduChange(draft.toggle(id), id)}
          selected={added}
          style={[
            outlined,
            added && { backgroundColor: colors.accentSurface, borderColor: colors.accentSurface },
          ]}
          testID="plan-with-friends-toggle"
        >
          {added ? (
            <VaduvoduMark active size={24} testID="plan-with-friends-mark" tone="onLight" />
          ) : (
            <SymbolIcon color={colors.accentText} names={PLUS_ICON} size={16} weight="bold" />
          )}
          <Text color={added ? 'onAccentSurface' : 'accentText'} style={styles.label}>
            {toggleLabel}
          </Text>
        </ButtonFrame>
        {added && onOpenVaduvodu && (
          <ButtonFrame
            accessibilityHint={PLAN_WITH_FRIENDS_OPEN_HINT}
            accessibilityLabel={planWithFriendsOpenAccessibilityLabel(draft.count)}
            onPress={onOpenVaduvodu}
            style={outlined}
            testID="plan-with-friends-open"
          >
            <Text color="accentText" style={styles.label}>
              {planWithFriendsOpenLabel(draft.count)}
            </Text>
            <SymbolIcon color={colors.accentText} names={ONWARD_ICON} size={14} weight="bold" />
          </ButtonFrame>
        )}
        {onShare && (
          <ButtonFrame
            accessibilityHint={PLAN_WITH_FRIENDS_SEND_HINT}
            accessibilityLabel={PLAN_WITH_FRIENDS_SEND}
            onPress={onShare}
            style={styles.action}
            testID="plan-with-friends-send"
          >
            <SymbolIcon color={colors.accentText} names={SHARE_ICON} size={16} weight="semibold" />
            <Text color="accentText" style={styles.label}>
              {PLAN_WITH_FRIENDS_SEND}
            </Text>
          </ButtonFrame>
        )}
      </View>

      <PlanExplainer />
    </View>
  );
}

/**
 * Wrapping in `actions`, the full-width limit on `action` and the shrinking `label` work together:
 * buttons that don't fit side by side move to the next row, and a long label breaks inside its
 * button instead of running out of the card. The card's bottom padding is smaller than the rest
 * because the explainer's toggle, 44 high, already brings room of its own.
 */
const styles = StyleSheet.create({
  card: {
    padding: Spacing.three,
    paddingBottom: Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three - Spacing.one },
  well: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  words: { flex: 1, gap: Spacing.half },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: Spacing.two,
    marginTop: Spacing.three - Spacing.one,
  },
  action: {
    minWidth: 44,
    minHeight: 44,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  pill: {
    paddingHorizontal: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontWeight: '700' },
});
