/*
 * Draws the first dialog of a shared queue as a modal in the browser and sends the outcome back
 * through that dialog's `answer`. A button answers with its position in the list, while Escape,
 * the backdrop or a move answers with null. The queue lives outside React, so the host subscribes
 * to it and keeps no state; later dialogs wait until the first has left. The dialog object itself
 * is handed to the tap guard, so each new dialog counts as a fresh start.
 */
import { useSyncExternalStore } from 'react';
import { Modal, ScrollView, StyleSheet, useColorScheme, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';
import { Backdrop } from '@/design/modals/Backdrop';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  type Dialog,
  type DialogButton,
  onDialogChange,
  openDialogs,
} from '@/platform/dialogs/dialog-queue';
import { useCloseOnMove } from '@/platform/useCloseOnMove';

/** Phones mark a destructive button in their own red, which is no colour of the app's. */
const DESTRUCTIVE = { light: '#B3261E', dark: '#F2A6A0' };

/**
 * A dialog counts as a question if it has a cancel button; one with a single plain button only
 * tells of something.
 */
const isQuestion = ({ buttons }: Dialog) => buttons.some(({ kind }) => kind === 'cancel');

/** The second click of a double one isn't meant for what lay beneath the answer. */
function passOverSecondClick() {
  // `detail` is the browser's count of clicks in quick succession: 1 goes through, 2 or more is
  // stopped.
  const pass = (next: MouseEvent) => next.detail > 1 && next.stopPropagation();
  // Capturing at the window comes before any element hears the click. `once` removes the listener
  // after the next click, even one that it let through.
  addEventListener('click', pass, { capture: true, once: true });
}

/**
 * Draws the dialogs that phones draw themselves. Escape and a press outside put one aside. What
 * only tells of something outlasts the page that it was opened over; a question does not.
 */
export function DialogHost() {
  const colors = useSaltmereColors();
  // Anything but dark, an unknown scheme included, counts as light, so the lookup in `DESTRUCTIVE`
  // always finds a colour.
  const scheme = useColorScheme() === 'dark' ? 'dark' : 'light';
  const dialogs = useSyncExternalStore(onDialogChange, openDialogs, openDialogs);
  const questions = dialogs.filter(isQuestion);
  // Goes through every question in the queue, not just the one drawn, so none that is waiting
  // turns up over another page. The call stands above the early return because hooks must run on
  // each render.
  useCloseOnMove(questions.length > 0, () => questions.forEach(({ answer }) => answer(null)));
  const [dialog] = dialogs;
  if (!dialog) return null;

  const { title, message, buttons, answer } = dialog;
  const inkOf: Record<DialogButton['kind'], string> = {
    plain: colors.accentText,
    cancel: colors.textMuted,
    destructive: DESTRUCTIVE[scheme],
  };

  // Mounted with each dialog, so that it lies above a modal opened earlier.
  return (
    <Modal aria-label={title} onRequestClose={() => answer(null)} transparent visible>
      <SecondTapGuard since={dialog} style={styles.screen}>
        <Backdrop onPress={() => answer(null)} style={styles.backdrop} testID="dialog-backdrop" />
        <ScrollView
          contentContainerStyle={styles.content}
          style={[styles.sheet, { backgroundColor: colors.surface, borderColor: colors.border }]}
          testID="dialog"
        >
          <Text role="heading" type="heading">
            {title}
          </Text>
          {message ? (
            <Text color="textMuted" type="body">
              {message}
            </Text>
          ) : null}
          <View style={styles.buttons}>
            {buttons.map(({ label, kind, testID }, index) => (
              <ButtonFrame
                key={testID}
                onPress={() => {
                  // Set up before the answer goes out, so that the listener is already there
                  // whatever the answer brings about.
                  passOverSecondClick();
                  answer(index);
                }}
                style={[styles.button, { backgroundColor: colors.workspace }]}
                testID={testID}
              >
                <Text style={[styles.label, { color: inkOf[kind] }]}>{label}</Text>
              </ButtonFrame>
            ))}
          </View>
        </ScrollView>
      </SecondTapGuard>
    </Modal>
  );
}

/**
 * At a least width of 45%, two buttons fit in a row and grow to fill it. A third wraps and takes a
 * row of its own.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: Spacing.four },
  backdrop: { backgroundColor: 'rgba(4, 16, 28, 0.55)' },
  sheet: {
    flexGrow: 0,
    width: '100%',
    maxWidth: 340,
    borderRadius: SaltmereRadius.card + Spacing.half,
    borderWidth: StyleSheet.hairlineWidth,
    boxShadow: '0 12px 40px rgba(4, 16, 28, 0.35)',
  },
  content: { gap: Spacing.two, padding: Spacing.four - Spacing.one },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two, marginTop: Spacing.two },
  button: {
    flexGrow: 1,
    minWidth: '45%',
    maxWidth: '100%',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Spacing.three,
    borderRadius: SaltmereRadius.tile,
  },
  label: { ...SaltmereType.body, fontWeight: '700', textAlign: 'center' },
});
