/*
 * Shows the owner how many friends are interested in an event, with their names behind a fold. The
 * hook turns the interest list into a function that rows call with their event; it looks up the
 * entry for that event and renders the block. Each block keeps its own open or closed state, so
 * opening one leaves the others as they are.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useContributionCapabilities } from '@/auth/useContributionCapabilities';
import { type Event } from '@/data/events/event';
import { type VaduvoduInterest } from '@/data/vaduvodus/vaduvodu-records';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { FOLD_ICON, UNFOLD_ICON } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  INTEREST_NAMES_HIDE_HINT,
  INTEREST_NAMES_SHOW_HINT,
  INTEREST_NOT_GOING,
  interestCountAccessibilityLabel,
  interestCountLabel,
} from '@/vaduvodu/interest/interest-words';
import { PLAN_NAMELESS } from '@/vaduvodu/plan/plan-words';

/** The row extra that shows the owner who is interested in an event. */
export function useOwnerInterestRows(
  interest: readonly VaduvoduInterest[] | undefined,
): ((event: Event) => ReactNode) | undefined {
  const { vaduvoduInterest } = useContributionCapabilities();
  // An empty list is treated like a missing one. Returning undefined, not a function that yields
  // nothing, lets the caller see that rows have no extra.
  if (!vaduvoduInterest || !interest?.length) return undefined;
  return function rowExtra({ id, title }) {
    // Null for an event nobody marked matters: `ItineraryEntry` tests the extra for truth, and an
    // element would make it draw an empty line of actions.
    const entry = interest.find(({ eventId }) => eventId === id);
    return entry ? <OwnerInterest {...entry} title={title} /> : null;
  };
}

/**
 * The count is the length of `members`, so a member without a display name still counts and
 * appears as `PLAN_NAMELESS`. Two members, one of them nameless, give a count of 2 and two entries
 * in the joined line.
 */
export function OwnerInterest({ eventId, title, members }: VaduvoduInterest & { title: string }) {
  const colors = useSaltmereColors();
  const [namesShown, setNamesShown] = useState(false);
  return (
    <View style={styles.block}>
      <ButtonFrame
        accessibilityHint={namesShown ? INTEREST_NAMES_HIDE_HINT : INTEREST_NAMES_SHOW_HINT}
        accessibilityLabel={interestCountAccessibilityLabel(members.length, title)}
        aria-expanded={namesShown}
        onPress={() => setNamesShown(!namesShown)}
        style={styles.count}
        testID={`vaduvodu-interest-count-${eventId}`}
      >
        <Text color="accentText" type="label">
          {interestCountLabel(members.length)}
        </Text>
        <SymbolIcon
          color={colors.accentText}
          names={namesShown ? FOLD_ICON : UNFOLD_ICON}
          size={16}
        />
      </ButtonFrame>
      {namesShown ? (
        <View style={styles.names} testID={`vaduvodu-interest-names-${eventId}`}>
          <Text type="body">
            {members.map(({ displayName }) => displayName ?? PLAN_NAMELESS).join(', ')}
          </Text>
          <Text color="textMuted" type="caption">
            {INTEREST_NOT_GOING}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * `names` pads its bottom by `Spacing.two`, as much as the block's negative margin takes away, so
 * opened names don't run into what follows.
 */
const styles = StyleSheet.create({
  // The button's height is mostly touch area.
  block: { width: '100%', marginVertical: -Spacing.two },
  count: {
    minHeight: 44,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
  },
  names: { gap: Spacing.half, paddingBottom: Spacing.two },
});
