/*
 * Renders a compact button that opens the draft and shows how much is in it. The draft's count and
 * the window's width together decide its parts: the mark is there at each width, the word needs a
 * wide enough window, the badge needs at least one event, and the cue for sending needs both width
 * and events. Without a draft from the provider nothing is rendered.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';

/** Widths of the window. */
export const MASTHEAD_POOL_WORD_MIN_WIDTH = 400;
/**
 * Lower than the width for the word, so the word gives way first. With events collected, a window
 * of 360 shows the cue but not the word, and one of 320 just the mark and the count.
 */
export const MASTHEAD_POOL_SEND_MIN_WIDTH = 340;

const SEND_ICON = icon('paperplane.fill', 'send');
/**
 * With the row's minimum height of 28, the 8 above and 8 below make a touch area 44 high.
 */
const TOUCH_MARGIN = { top: 8, bottom: 8, left: 8, right: 4 };

interface VaduvoduMastheadPoolProps {
  onOpen: () => void;
  /** Hints that what has been collected can be sent. */
  send?: boolean;
  /**
   * Names the button alone; the parts inside keep fixed test IDs.
   */
  testID?: string;
}

/** Shows on a dark band how many events have been collected, and opens them. */
export function VaduvoduMastheadPool({
  onOpen,
  send = true,
  testID = 'vaduvodu-masthead',
}: VaduvoduMastheadPoolProps) {
  const colors = useSaltmereColors();
  const { width } = useWindowDimensions();
  const draft = useVaduvoduDraft();
  // Has to follow the three hooks, so that each render calls them in the same order.
  if (!draft) return null;
  const active = draft.count > 0;

  // The label says in words what narrow windows leave out of sight. The cue is hidden from screen
  // readers and has no press of its own: touching it opens the draft, like the rest of the button.
  return (
    <ButtonFrame
      accessibilityHint={
        active ? 'Opens your Vaduvodu to review and share it' : 'Opens your Vaduvodu'
      }
      accessibilityLabel={
        active
          ? `Your Vaduvodu, ${vaduvoduEventCount(draft.count)}, ready to share`
          : 'Your Vaduvodu, empty'
      }
      hitSlop={TOUCH_MARGIN}
      onPress={onOpen}
      style={[styles.row, styles.pool]}
      testID={testID}
    >
      <VaduvoduMark active={active} size={26} testID="vaduvodu-masthead-mark" tone="onDark" />
      {width >= MASTHEAD_POOL_WORD_MIN_WIDTH && (
        <Text
          color={active ? 'onAnchor' : 'onAnchorMuted'}
          numberOfLines={1}
          testID="vaduvodu-masthead-word"
          type="label"
        >
          Vaduvodu
        </Text>
      )}
      {active && (
        <View style={[styles.badge, { backgroundColor: colors.accentStrong }]}>
          <Text color="onAccentStrong" style={styles.small} testID="vaduvodu-masthead-count">
            {draft.count}
          </Text>
        </View>
      )}
      {send && active && width >= MASTHEAD_POOL_SEND_MIN_WIDTH && (
        <View
          aria-hidden
          style={[styles.row, styles.cue, { borderLeftColor: colors.anchorBorder }]}
          testID="vaduvodu-masthead-send-cue"
        >
          <SymbolIcon color={colors.accentStrong} names={SEND_ICON} size={12} />
          <Text color="accentStrong" style={styles.small} testID="vaduvodu-masthead-send">
            SEND
          </Text>
        </View>
      )}
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.one },
  pool: { minHeight: 28 },
  badge: {
    minWidth: 18,
    minHeight: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Spacing.one,
    borderRadius: SaltmereRadius.pill,
  },
  small: { fontSize: 11, lineHeight: 14, fontWeight: '800' },
  cue: { marginLeft: Spacing.half, paddingLeft: 6, borderLeftWidth: 1 },
});
