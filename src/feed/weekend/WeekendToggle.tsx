/*
 * Draws two buttons side by side, one for this weekend and one for the next, each with its dates
 * underneath. The component keeps no choice of its own: the parent passes the chosen weekend in
 * and hears of a press through `onChoose`, so the highlight moves only when the parent passes a
 * new `choice`. Both date ranges follow from `todayKey` and are worked out on each render.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FittingText } from '@/design/FittingText';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  spokenWeekendRange,
  type WeekendChoice,
  weekendOf,
  weekendRangeLabel,
} from '@/feed/weekend/weekend-days';

/**
 * `as const` keeps the values as the literals 'this' and 'next', so they can be passed on as a
 * WeekendChoice. The order here is the order on screen.
 */
const OPTIONS = [
  { value: 'this', label: 'This weekend' },
  { value: 'next', label: 'Next weekend' },
] as const;

interface WeekendToggleProps {
  todayKey: string;
  choice: WeekendChoice;
  onChoose: (choice: WeekendChoice) => void;
}

export function WeekendToggle({ todayKey, choice, onChoose }: WeekendToggleProps) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.track, { backgroundColor: colors.anchorSurface }]} testID="weekend-toggle">
      {OPTIONS.map(({ value, label }) => {
        // Worked out for both options, selected or not, since each button shows its own range and
        // speaks it in its accessibility label.
        const weekend = weekendOf(todayKey, value);
        const selected = value === choice;
        return (
          <ButtonFrame
            accessibilityLabel={`${label}, ${spokenWeekendRange(weekend)}`}
            key={value}
            onPress={() => onChoose(value)}
            selected={selected}
            style={[styles.option, selected && { backgroundColor: colors.accentStrong }]}
            testID={`weekend-choose-${value}`}
          >
            <FittingText
              minimumFontScale={0.8}
              numberOfLines={1}
              style={[styles.label, { color: selected ? colors.onAccentStrong : colors.onAnchor }]}
            >
              {label}
            </FittingText>
            <Text
              color={selected ? 'onAccentStrong' : 'onAnchorMuted'}
              style={styles.range}
              testID={`weekend-range-${value}`}
              type="caption"
            >
              {weekendRangeLabel(weekend)}
            </Text>
          </ButtonFrame>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', padding: Spacing.one, borderRadius: SaltmereRadius.card },
  option: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Spacing.one,
    borderRadius: SaltmereRadius.tile,
  },
  label: { ...SaltmereType.body, fontWeight: '800' },
  range: { textAlign: 'center' },
});
