/*
 * Shows a quiet text link and the information sheet that it opens. The open state lives here: the
 * link sets it, and the sheet asks through `onClose` for it to be cleared.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { type Event } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { EventInformationSheet } from '@/event-page/information/EventInformationSheet';

export function EventInformation({ event }: { event: Event }) {
  const [open, setOpen] = useState(false);
  // The sheet is rendered even while closed, and `visible` alone tells it whether to show.
  return (
    <>
      <ButtonFrame
        accessibilityLabel="Event information"
        hitSlop={Spacing.two}
        onPress={() => setOpen(true)}
        style={styles.link}
        testID="event-information"
      >
        <Text color="textMuted" type="meta">
          Event information ›
        </Text>
      </ButtonFrame>
      <EventInformationSheet event={event} onClose={() => setOpen(false)} visible={open} />
    </>
  );
}

/**
 * `flex-start` keeps the pressable area as wide as its words instead of the whole row.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginTop: Spacing.four, paddingVertical: Spacing.one },
});
