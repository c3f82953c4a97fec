/*
 * Shows the latest change of the draft as a toast and announces it. While there is a draft, Host
 * is attached to the change feedback; a reported change that has an announcement becomes a toast,
 * replacing the one before it, and a timer takes it away. Undo calls the draft itself and then
 * sets the toast and the announcement on its own, without going through the feedback.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BottomTabInset, Spacing } from '@/design/tokens';
import { announce, useScreenReaderOn } from '@/platform/accessibility/announcements';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';
import { useGoTo } from '@/shell/useGoTo';
import {
  attachVaduvoduFeedbackHost,
  vaduvoduChangeAnnouncement,
  vaduvoduPutBackAnnouncement,
} from '@/vaduvodu/draft/change-feedback';
import { type VaduvoduChangeResult } from '@/vaduvodu/draft/draft-rules';
import { VADUVODU_UNDO_FULL, VADUVODU_VS_SAVED } from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft, type VaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { ToastBar } from '@/vaduvodu/toast/ToastBar';
import {
  toastDuration,
  toastOfChange,
  type ToastUndo,
  type VaduvoduToast,
} from '@/vaduvodu/toast/toasts';
import { useFirstAdd } from '@/vaduvodu/toast/useFirstAdd';

/** Confirms each change of the draft in one bar above the tabs. */
export function VaduvoduToastHost() {
  const draft = useVaduvoduDraft();
  return draft && <Host draft={draft} />;
}

function Host({ draft }: { draft: VaduvoduDraft }) {
  const [toast, setToast] = useState<VaduvoduToast | null>(null);
  const { bottom } = useSafeAreaInsets();
  const screenReaderOn = useScreenReaderOn();
  const reduceMotion = useReduceMotion();
  const isFirstAdd = useFirstAdd();
  const goTo = useGoTo();

  // An effect event reads the draft of the latest render, though the host below is attached only
  // once per mount. A plain closure would keep the first draft's ids.
  const onChange = useEffectEvent((result: VaduvoduChangeResult, eventId: string) => {
    const spoken = vaduvoduChangeAnnouncement(result);
    if (spoken === null) return;
    // The outcome has to be tested first: isFirstAdd uses up its single true answer when called,
    // so a removal or a full draft must not reach it.
    const explains = result.outcome === 'added' && isFirstAdd();
    // The change has not been drawn yet, so these are the ids from before it.
    setToast(toastOfChange(result, eventId, draft.eventIds, explains));
    announce(explains ? `${spoken}. ${VADUVODU_VS_SAVED}` : spoken);
  });
  useEffect(() => attachVaduvoduFeedbackHost((result, eventId) => onChange(result, eventId)), []);

  // Each new toast object restarts the time, even with the same words, and so does a screen reader
  // being switched on or off meanwhile.
  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => setToast(null), toastDuration(toast, screenReaderOn));
    return () => clearTimeout(timer);
  }, [toast, screenReaderOn]);

  function undo(change: ToastUndo) {
    const { eventId } = change;
    if (change.kind === 'take-out') {
      // Worked out by hand because this render's draft won't show the removal: 3 events including
      // this one give 2. If the event has already gone, nothing is subtracted.
      const count = draft.count - Number(draft.has(eventId));
      draft.remove(eventId);
      setToast(null);
      announce(vaduvoduChangeAnnouncement({ outcome: 'removed', count })!);
      return;
    }
    // The list from before the removal tells restore where the event stood: b returns between a
    // and c even when d was added since.
    const { outcome, count } = draft.restore([eventId], change.before);
    // When there is no room the bar stays to say so, without another undo and for the longer time.
    setToast(outcome === 'full' ? { message: VADUVODU_UNDO_FULL, long: true } : null);
    announce(outcome === 'full' ? VADUVODU_UNDO_FULL : vaduvoduPutBackAnnouncement(count));
  }

  function open() {
    setToast(null);
    goTo('/vaduvodu');
  }

  if (!toast) return null;
  return (
    <View
      style={[styles.host, { bottom: bottom + BottomTabInset + Spacing.two }]}
      testID="vaduvodu-toast-host"
    >
      <ToastBar onOpen={open} onUndo={undo} still={reduceMotion} toast={toast} />
    </View>
  );
}

/**
 * The host is wider than a narrow bar; box-none lets touches beside the bar reach the page
 * beneath.
 */
const styles = StyleSheet.create({
  host: {
    position: 'absolute',
    left: Spacing.three,
    right: Spacing.three,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});
