/*
 * Holds the draft of a date choice from the opening of the sheet until it is shown or dropped.
 * Taps in the calendar go through selectDay into one selection, and the prompt, the hint, the
 * button and the calendar's marks are all derived from it on each render. The opener hears of the
 * dates only when "Show events" is pressed with a complete range. Closing reports no dates, so the
 * range chosen before stays in force.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type DayRange } from '@/data/events/day-windows';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { TextLink } from '@/design/buttons/TextLink';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { Text } from '@/design/Text';
import { ContentColumn, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import {
  clampRange,
  completeRange,
  forecastDayBounds,
  type RangeSelection,
  selectDay,
} from '@/discovery/ranges/day-ranges';
import { spokenRange } from '@/discovery/ranges/range-words';
import { selectionWords } from '@/explore/forecast/range-calendar';
import { RangeCalendar } from '@/explore/forecast/RangeCalendar';

export interface RangeSheetProps {
  /** What is chosen when the sheet opens. */
  range?: DayRange | null;
  /**
   * Called with a complete range only; start and end are day keys and both days are included.
   */
  onShow: (range: DayRange) => void;
  /**
   * Takes no dates: it asks for everything upcoming, whatever is selected in the sheet.
   */
  onBrowseAll: () => void;
  /**
   * Behind the ✕ here, and also behind the backdrop and the modal around this sheet.
   */
  onClose: () => void;
}

export function RangeSheet({ range, onShow, onBrowseAll, onClose }: RangeSheetProps) {
  const colors = useSaltmereColors();
  const { top, bottom } = useSafeAreaInsets();
  // The days that can be chosen follow from the session's days. The same bounds cut the incoming
  // range and limit the calendar, so the two agree.
  const bounds = forecastDayBounds(useDiscoverySession().days);
  // Read once, at mount: a later change of `range` does not touch a draft in progress. The range
  // is cut to the bounds first, so June 6 to September 1 with June 6 as the last day begins as
  // June 6 alone. With no usable range the draft is empty.
  const [selection, setSelection] = useState<RangeSelection>(clampRange(range, bounds) ?? {});
  // Set only when the selection makes a full range. It governs the button's label, action and
  // colours together: after a tap on March 30 alone the button has no action, and after April 2 it
  // reports March 30 to April 2.
  const chosen = completeRange(selection);
  const { prompt, hint } = selectionWords(selection);

  // The top inset becomes a margin, so a tall sheet stops below the status bar. The bottom inset
  // is added to the scrolled content instead, which lets the sheet's colour reach the screen edge
  // while the last links can still scroll clear of it. `accessibilityViewIsModal` makes VoiceOver
  // pass over the sheet's siblings, here the backdrop.
  return (
    <View
      accessibilityViewIsModal
      style={[styles.sheet, { backgroundColor: colors.surface, marginTop: top }]}
      testID="forecast-picker"
    >
      <View style={[styles.band, { backgroundColor: colors.anchor }]}>
        {/* Takes the keyboard as the sheet opens: on the button beside it, Enter would close it again. */}
        <View style={styles.words} tabIndex={-1}>
          <Text
            accessibilityRole="header"
            color="onAnchor"
            live
            style={styles.prompt}
            testID="forecast-picker-prompt"
            type="title"
          >
            {prompt}
          </Text>
          <MastheadLine testID="forecast-picker-hint">{hint}</MastheadLine>
        </View>
        <ButtonFrame
          accessibilityLabel="Close"
          onPress={onClose}
          style={styles.close}
          testID="forecast-picker-close"
        >
          <Text color="onAnchor" type="heading">
            ✕
          </Text>
        </ButtonFrame>
      </View>
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.body, { paddingBottom: bottom + Spacing.three }]}
      >
        <RangeCalendar
          bounds={bounds}
          onPressDay={(key) => setSelection(selectDay(selection, key))}
          selection={selection}
        />
        <ButtonFrame
          accessibilityLabel={chosen ? `Show events, ${spokenRange(chosen)}` : 'Show events'}
          onPress={chosen ? () => onShow(chosen) : undefined}
          style={[styles.show, { backgroundColor: chosen ? colors.accentStrong : colors.border }]}
          testID="forecast-picker-show"
        >
          <Text color={chosen ? 'onAccentStrong' : 'textMuted'} type="heading">
            Show events
          </Text>
        </ButtonFrame>
        <View style={styles.links}>
          <TextLink
            accessibilityHint="Opens everything coming up after this week"
            label="Browse all upcoming"
            onPress={onBrowseAll}
            testID="forecast-picker-browse-all"
          />
          {selection.start ? (
            <TextLink
              accessibilityLabel="Clear dates"
              label="Clear"
              onPress={() => setSelection({})}
              testID="forecast-picker-clear"
            />
          ) : null}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * `flexShrink` lets the sheet give way on a short screen; the calendar then scrolls under a band
 * that stays put. `overflow: 'hidden'` is needed for the rounded corners, as the coloured band
 * would otherwise paint over them.
 */
const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    ...ContentColumn,
    overflow: 'hidden',
    borderTopLeftRadius: SaltmereRadius.card + Spacing.two,
    borderTopRightRadius: SaltmereRadius.card + Spacing.two,
  },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: Spacing.three,
    paddingRight: Spacing.two,
  },
  words: { flex: 1, gap: Spacing.half },
  prompt: { fontSize: 22, lineHeight: 27 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  body: { paddingHorizontal: Spacing.three, paddingTop: Spacing.two, gap: Spacing.two },
  show: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SaltmereRadius.pill,
  },
  links: { flexDirection: 'row', justifyContent: 'space-between' },
});
