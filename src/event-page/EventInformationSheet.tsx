/*
 * Draws a sheet that rises from the bottom of the window and explains the event's details. It
 * begins with an introduction, goes on with an entry for each condition that `factConditions`
 * returns, and ends with the source's host if there is one. It keeps no state of its own: the
 * scrim, the button and the system's back action all call `onClose`, and the parent then changes
 * `visible`.
 */
import { type ReactNode } from 'react';
import { Modal, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sourceLinkFor } from '@/common/web-addresses';
import { eventInformationIntro, factConditions } from '@/community/fact-conditions';
import { type Event } from '@/data/event';
import { Button } from '@/design/Button';
import { hexAlpha } from '@/design/color-alpha';
import { MaxContentWidth, SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { Field } from '@/event-page/Field';
import { useReduceMotion } from '@/shell/reduce-motion';
import { useCloseOnMove } from '@/shell/useCloseOnMove';

interface EventInformationSheetProps {
  event: Event;
  visible: boolean;
  onClose: () => void;
}

/** Where the page's details come from, and which of them are still uncertain. */
export function EventInformationSheet({ event, visible, onClose }: EventInformationSheetProps) {
  const colors = useSaltmereColors();
  // Pads the bottom and the sides only. The top needs no inset, as the sheet never reaches the
  // upper quarter of the window.
  const insets = useSafeAreaInsets();
  // Follows the window, so the limit is worked out again after a rotation. A window 800 high
  // allows a sheet of 600; longer content scrolls inside it.
  const { height } = useWindowDimensions();
  // Readers who ask for less motion get the sheet at once, without the slide.
  const reduceMotion = useReduceMotion();
  useCloseOnMove(visible, onClose);
  // Without a usable link the source entry is left out. Where there is one, only its host is
  // shown, as plain text that can't be pressed.
  const source = sourceLinkFor(event.sourcePostUrl);
  // The scrim claims the touch as it starts and closes on release, so the page behind doesn't
  // receive the press. It is hidden from screen readers, which have the Close button instead.
  // Among the facts, only 'start-time' gets its own caption and everything else is captioned as a
  // location, so a new kind of fact needs a caption here. The fact also serves as the React key
  // and must not occur twice.
  return (
    <Modal
      animationType={reduceMotion ? 'none' : 'slide'}
      aria-label="Event information"
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      transparent
      visible={visible}
    >
      <View
        aria-hidden
        onResponderRelease={onClose}
        onStartShouldSetResponder={() => true}
        style={[StyleSheet.absoluteFill, { backgroundColor: hexAlpha(colors.anchor, 0.35) }]}
        testID="event-information-scrim"
      />
      <View
        accessibilityViewIsModal
        style={[
          styles.sheet,
          {
            maxHeight: height * 0.75,
            paddingBottom: insets.bottom,
            paddingLeft: insets.left,
            paddingRight: insets.right,
            backgroundColor: colors.background,
            borderColor: colors.border,
          },
        ]}
        testID="event-information-sheet"
      >
        <ScrollView contentContainerStyle={styles.column}>
          <Text accessibilityRole="header" style={[SaltmereType.title, { color: colors.text }]}>
            Event information
          </Text>
          <Text style={[SaltmereType.body, { color: colors.text }]}>
            {eventInformationIntro(event)}
          </Text>
          {factConditions(event).map(({ fact, label, detail, explanation }) => (
            <Item
              caption={fact === 'start-time' ? 'Start time' : 'Location'}
              key={fact}
              testID={`event-information-${fact}`}
              value={label}
            >
              {detail && (
                <Text style={[SaltmereType.body, { color: colors.textMuted }]}>{detail}</Text>
              )}
              <Text style={[SaltmereType.body, { color: colors.textMuted }]}>{explanation}</Text>
            </Item>
          ))}
          {source && (
            <Item
              caption="Information source"
              testID="event-information-source"
              value={source.host}
            />
          )}
          <Button
            label="Close"
            onPress={onClose}
            testID="event-information-close"
            variant="secondary"
          />
        </ScrollView>
      </View>
    </Modal>
  );
}

/**
 * Children are optional because the source entry has nothing to explain beyond its value.
 */
interface ItemProps {
  caption: string;
  value: string;
  children?: ReactNode;
  testID: string;
}

/**
 * Sets the value as a heading under its caption, with any explanation below it in the same field.
 * The outer view is there to carry the test id.
 */
function Item({ caption, value, children, testID }: ItemProps) {
  const colors = useSaltmereColors();
  return (
    <View testID={testID}>
      <Field label={caption}>
        <Text style={[SaltmereType.heading, { color: colors.text }]}>{value}</Text>
        {children}
      </Field>
    </View>
  );
}

/**
 * Pinned to the bottom and both sides, with no lower border because that edge meets the end of the
 * window. On wide screens the sheet still spans the window while its column stops at the maximum
 * content width and is centred.
 */
const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderTopLeftRadius: SaltmereRadius.card,
    borderTopRightRadius: SaltmereRadius.card,
  },
  column: {
    width: '100%',
    maxWidth: MaxContentWidth,
    alignSelf: 'center',
    gap: Spacing.three,
    padding: Spacing.three,
  },
});
