/*
 * Offers a small text link that opens a sheet about where the event's details come from. Whether
 * the sheet is open is held here; the sheet itself only asks to be closed.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { type Event } from '@/data/event';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { EventInformationSheet } from '@/event-page/EventInformationSheet';
import { TouchMargin } from '@/platform/TouchMargin';

/**
 * Goes to both `hitSlop` and `TouchMargin`, so the two describe the same area. Change it here and
 * not at one of the uses.
 */
const TOUCH_MARGIN = {
  top: Spacing.two,
  right: Spacing.two,
  bottom: Spacing.two,
  left: Spacing.two,
};

export function EventInformation({ event }: { event: Event }) {
  const colors = useSaltmereColors();
  // The sheet stays rendered and is merely told whether it is visible, which lets the modal
  // animate on its way out.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Pressable
        accessibilityLabel="Event information"
        accessibilityRole="button"
        hitSlop={TOUCH_MARGIN}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        testID="event-information"
      >
        <Text style={[SaltmereType.meta, { color: colors.textMuted }]}>Event information ›</Text>
        <TouchMargin {...TOUCH_MARGIN} />
      </Pressable>
      <EventInformationSheet event={event} onClose={() => setOpen(false)} visible={open} />
    </>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginTop: Spacing.four, paddingVertical: Spacing.one },
  pressed: { opacity: 0.7 },
});
