/*
 * Collects a start time and hands it to the caller's send. A choice is written both to state and
 * to a kept copy, so it outlives closing the sheet or a failed attempt; a send that resolves to
 * true clears both and closes. Busy and problem come in as props, since the sending itself belongs
 * to the parent and can outlast the open sheet.
 */
import { useState } from 'react';

import { useKeptTyping } from '@/auth/useKeptTyping';
import { BeaconTimeField } from '@/beacon/when/BeaconTimeField';
import { type Clock, NO_CLOCK, timeOfClock } from '@/beacon/when/clock';
import { formatEventDate } from '@/cards/event-words';
import { TIME_SHEET_TEXTS } from '@/community/times/time-report-rules';
import { type Event } from '@/data/events/event';
import { eventWhereLine } from '@/data/events/event-place';
import { PillButton } from '@/design/buttons/PillButton';
import { QuietButton } from '@/design/buttons/QuietButton';
import { BottomSheet } from '@/design/modals/BottomSheet';
import { FailureNote } from '@/design/notices/FailureNote';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';

interface TimeReportSheetProps {
  event: Event;
  /** A first time, or another than the one shown. */
  mode: 'report' | 'change';
  visible: boolean;
  /**
   * Blocks neither closing nor the cancel button, which then reads Close: shutting the sheet
   * doesn't stop what is being sent.
   */
  busy?: boolean;
  problem?: string;
  /** Resolves to whether the backend took it. */
  send: (localStart: string) => Promise<boolean>;
  onClose: () => void;
}

/** Asks when an event starts. The chosen time is kept until it has been sent. */
export function TimeReportSheet(props: TimeReportSheetProps) {
  const { event, mode, visible, busy, problem, onClose } = props;
  // The event's id is part of the key, so a time typed for one event doesn't turn up under
  // another: event e uses 'time e'.
  const kept = useKeptTyping<Clock>(`time ${event.id}`);
  // The kept copy is read on mounting alone; from then on state leads and onChange writes both.
  const [clock, setClock] = useState(() => kept.read() ?? NO_CLOCK);
  // Null means that the clock gives no time yet. It disables the button, and send checks again.
  const localStart = timeOfClock(clock);
  const { title, body } = TIME_SHEET_TEXTS[mode];

  async function send() {
    // False leaves the clock, the kept copy and the sheet as they are, so the member can try again
    // without choosing anew.
    if (!localStart || !(await props.send(localStart))) return;
    kept.keep(undefined);
    // The parent hides the sheet through visible without unmounting it, so without this reset the
    // sent time would be there at the next opening.
    setClock(NO_CLOCK);
    onClose();
  }

  return (
    <BottomSheet
      label={title}
      name="time-report"
      onClose={onClose}
      tallest={0.88}
      visible={visible}
    >
      <Text accessibilityRole="header" type="title">
        {title}
      </Text>
      <Text color="textMuted" type="body">
        {body}
      </Text>
      <Card testID="time-report-context">
        <Text type="heading">{event.title}</Text>
        <Text color="textMuted" type="meta">
          {`${formatEventDate(event)}\n${eventWhereLine(event)}`}
        </Text>
      </Card>
      <BeaconTimeField
        label="Start time"
        onChange={(chosen) => {
          setClock(chosen);
          kept.keep(chosen);
        }}
        placeholder="Choose a start time"
        testID="time-report-start"
        value={clock}
      />
      <FailureNote testID="time-report-failure" text={problem ?? null} />
      <PillButton
        accessibilityLabel="Send to Saltmere"
        busy={busy}
        disabled={localStart === null}
        label={busy ? 'Sending…' : 'Send to Saltmere'}
        onPress={() => void send()}
        primary
        testID="time-report-send"
      />
      <QuietButton
        label={busy ? 'Close' : 'Cancel'}
        onPress={onClose}
        testID="time-report-cancel"
      />
    </BottomSheet>
  );
}
