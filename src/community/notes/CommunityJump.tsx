/*
 * Draws a tilted, pressable speech bubble whose words come from the event's notes and the current
 * time. Jump words supply two visible lines and one spoken label, and the press goes straight to
 * the parent, which does the actual moving. The component keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { COMMUNITY_ICONS } from '@/community/community-icons';
import { jumpWords } from '@/community/notes/jump-words';
import { type EventComment } from '@/data/community/event-comment';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useNow } from '@/shell/now';

interface CommunityJumpProps {
  comments: readonly EventComment[];
  onPress: () => void;
}

/** A speech bubble at the top of the event page that leads down to the notes. */
export function CommunityJump({ comments, onPress }: CommunityJumpProps) {
  const colors = useSaltmereColors();
  // The spoken text labels the whole button, so a screen reader hears one phrase instead of two
  // fragments.
  const { line, action, spoken } = jumpWords(comments, useNow());
  // Bubble and pointer share these colours; if they differed, the tip would look like a separate
  // square.
  const paper = { backgroundColor: colors.beaconContainer, borderColor: colors.communityBorder };
  return (
    <ButtonFrame
      accessibilityLabel={spoken}
      hitSlop={Spacing.two}
      onPress={onPress}
      pressedStyle={styles.pressed}
      style={[styles.bubble, paper]}
      testID="community-jump"
    >
      <View style={[styles.pointer, paper]} />
      <SymbolIcon
        color={colors.beaconAction}
        names={COMMUNITY_ICONS.forum}
        size={16}
        weight="semibold"
      />
      <View style={styles.words}>
        <Text color="beaconAction" style={styles.line} testID="community-jump-ask">
          {line}
        </Text>
        <Text color="beaconAction" style={styles.action} testID="community-jump-action">
          {action}
        </Text>
      </View>
    </ButtonFrame>
  );
}

/**
 * The pointer is a 10-point square turned 45 degrees, so its bottom-right corner faces down. That
 * is why it has a right and a bottom border alone: they become the two edges of the tip.
 */
const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 14,
    transform: [{ rotate: '-2deg' }],
  },
  pressed: { opacity: 0.75 },
  pointer: {
    position: 'absolute',
    right: 18,
    bottom: -6,
    width: 10,
    height: 10,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    transform: [{ rotate: '45deg' }],
  },
  words: { flexShrink: 1 },
  line: { fontSize: 13, lineHeight: 17, fontWeight: '800' },
  action: { fontSize: 12, lineHeight: 16, fontWeight: '700' },
});
