/*
 * Puts a directions link beneath an event's card, with a note under it when the opening fails. The
 * link's address is worked out from the event, and the opening hook supplies both the call and the
 * failure text, so nothing is stored here.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FailureNote } from '@/design/notices/FailureNote';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { directionsUrlOf } from '@/event-page/get-there/directions';
import { useOutsideOpening } from '@/platform/outside/useOutsideOpening';

/**
 * One name is from SF Symbols and the other from Material Symbols, so change them as a pair.
 */
const DIRECTIONS = icon('arrow.triangle.turn.up.right.diamond', 'directions');

export function TonightDirections({ event }: { event: Event }) {
  const colors = useSaltmereColors();
  const { failure, open } = useOutsideOpening();
  const url = directionsUrlOf(event);
  // Stands after the hooks, which React needs to run in the same order at each render. Past this
  // line the venue is known to exist, so its name can go into the label.
  if (!url || !event.venue) return null;
  return (
    <View style={styles.column}>
      <ButtonFrame
        accessibilityHint="Opens Google Maps"
        accessibilityLabel={`Directions to ${event.venue.name}`}
        accessibilityRole="link"
        hitSlop={{ left: Spacing.two, right: Spacing.two }}
        onPress={() => void open('maps', url)}
        style={styles.link}
        testID={`tonight-directions-${event.id}`}
      >
        <SymbolIcon color={colors.workspaceLink} names={DIRECTIONS} size={16} weight="semibold" />
        <Text color="workspaceLink" type="label">
          Directions ↗
        </Text>
      </ButtonFrame>
      <FailureNote testID={`tonight-directions-failed-${event.id}`} text={failure} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The link's touch area is taller than its words, and makes the gap to the next card.
  column: { alignItems: 'flex-end', marginBottom: -Spacing.two, paddingHorizontal: Spacing.two },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.one },
});
