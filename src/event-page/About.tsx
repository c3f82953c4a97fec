import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { ABOUT_FOLDED_LINES, isLongDescription } from '@/event-page/description-fold';

export function About({ description }: { description: string }) {
  const colors = useSaltmereColors();
  const [unfolded, setUnfolded] = useState(false);
  const long = isLongDescription(description);
  const folded = long && !unfolded;
  const toggle = unfolded ? 'Show less' : 'Read more';
  return (
    <View>
      <Text
        numberOfLines={folded ? ABOUT_FOLDED_LINES : undefined}
        // Android scrolls a text that can be selected, rather than cutting it off.
        selectable={!folded}
        style={[SaltmereType.body, { color: colors.text }]}
        testID="event-about"
      >
        {description}
      </Text>
      {long && (
        <Pressable
          accessibilityLabel={toggle}
          accessibilityRole="button"
          aria-expanded={unfolded}
          onPress={() => setUnfolded(!unfolded)}
          style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
          testID="event-about-toggle"
        >
          <Text style={[SaltmereType.label, { color: colors.accentText }]}>{toggle}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: { alignSelf: 'flex-start', minWidth: 44, minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.7 },
});
