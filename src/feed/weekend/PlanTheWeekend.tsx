/*
 * Counts how many of the weekend's events are in the Vaduvodu draft and shows one of three things:
 * nothing without a draft, a hint while the count is zero, or a card with the count and a button
 * that leads on through onOpenVaduvodu. The draft is only read here, so the count follows what is
 * added or removed elsewhere.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { CHEVRON_ICON } from '@/design/destination/icons';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type WeekendChoice } from '@/feed/weekend/weekend-days';
import { PLAN_WITH_FRIENDS_OPEN_HINT } from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';

interface PlanTheWeekendProps {
  choice: WeekendChoice;
  /**
   * Each id is expected once: a repeated one that is in the draft would be counted twice.
   */
  eventIds: readonly string[];
  onOpenVaduvodu: () => void;
}

export function PlanTheWeekend({ choice, eventIds, onOpenVaduvodu }: PlanTheWeekendProps) {
  const colors = useSaltmereColors();
  const draft = useVaduvoduDraft();
  if (!draft) return null;
  // Goes through the weekend's ids and not the draft's, so something drafted for another day adds
  // nothing. Of three ids with one in the draft, the count is 1 and the card says "1 of this
  // weekend's events is in your Vaduvodu."
  const count = eventIds.filter((id) => draft.has(id)).length;
  if (count === 0) {
    return (
      <Text color="textMuted" testID="weekend-plan-hint" type="meta">
        Tap Vaduvodu on anything you like, then plan the weekend with friends.
      </Text>
    );
  }
  return (
    <View
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID="weekend-plan"
    >
      <Text style={styles.count} testID="weekend-plan-count" type="body">
        {`${count} of ${choice} weekend's events ${count === 1 ? 'is' : 'are'} in your Vaduvodu.`}
      </Text>
      <Text color="textMuted" type="meta">
        Send them to friends as one plan.
      </Text>
      <ButtonFrame
        accessibilityHint={PLAN_WITH_FRIENDS_OPEN_HINT}
        accessibilityLabel="Plan the weekend"
        onPress={onOpenVaduvodu}
        style={[styles.button, { backgroundColor: colors.accentStrong }]}
        testID="weekend-plan-open"
      >
        <Text color="onAccentStrong" type="heading">
          Plan the weekend
        </Text>
        <SymbolIcon color={colors.onAccentStrong} names={CHEVRON_ICON} size={16} weight="bold" />
      </ButtonFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: Spacing.three,
    gap: Spacing.half,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  count: { fontWeight: '700' },
  button: {
    minHeight: 48,
    marginTop: Spacing.two,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.one,
    borderRadius: SaltmereRadius.pill,
  },
});
