/*
 * Shows a confirmed Beacon together with how far its publication has come. Whether it is live
 * decides the title and the note; if it is not, the hold picks the reason to show. The details
 * card is the same in both cases, with its days worded by ConfirmedDays from the confirmation and
 * the published dates.
 */
import { type ReactNode } from 'react';

import { Column } from '@/beacon/Column';
import { BEACON_HOLD_COPY } from '@/beacon/lifecycle';
import { ConfirmedDays } from '@/beacon/outcome/ConfirmedDays';
import { ConfirmedDetails } from '@/beacon/outcome/ConfirmedDetails';
import { type BeaconPublication } from '@/beacon/progress/publication';
import { formatBeaconDay } from '@/beacon/when/beacon-days';
import { type BeaconDateReason, type ConfirmedBeacon } from '@/data/beacons/beacon-reading';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { Text } from '@/design/Text';

/**
 * Keyed by the reason type, so a reason added there does not compile until it has its words here.
 */
export const BEACON_DATE_REASON_COPY: Record<BeaconDateReason, string> = {
  started:
    'This event had already started when you confirmed it, so Saltmere can’t publish it. Saltmere lists events before they begin - if it happens again, drop a Vedude for the next date.',
  passed:
    'This event’s day had already passed when you confirmed it, so Saltmere can’t publish it.',
  'no-upcoming-date':
    'This weekly schedule has no upcoming date in the next four weeks, so there’s nothing to list yet.',
};

/**
 * Stands alone for a typed Vedude. For the others the flyer note follows it, since only they have
 * a photo.
 */
const LIVE_NOTE = "Thanks to you, it's on Saltmere as a Virevedur Ediviz: everyone can see it now.";
const FLYER_NOTE =
  "Your flyer becomes its picture shortly, if it isn't already. The original photo you sent stays private to you.";

interface ConfirmedSummaryProps {
  confirmation: ConfirmedBeacon;
  publication: BeaconPublication;
  evidence?: ReactNode;
  typed?: boolean;
  /**
   * The button needs both this handler and the id of a live event.
   */
  onOpenEvent?: (eventId: string) => void;
}

/** What was confirmed, and whether it is live, on its way or held. */
export function ConfirmedSummary({
  confirmation,
  publication,
  evidence,
  typed = false,
  onOpenEvent,
}: ConfirmedSummaryProps) {
  const { live, dateReason, publishedDates } = publication;
  // Neither live nor held counts as pending. The hold is worked out for a live Beacon too, but
  // nothing then shows it.
  const hold = publication.hold ?? 'pending';
  // Held in a constant so that the check before the button still narrows its type inside the press
  // handler.
  const eventId = live?.eventId;
  // Only a pending hold promises that publishing is under way. A date hold reads Not live yet and
  // shows the date reason, or the general hold text when no reason came with it.
  const waitingTitle = hold === 'pending' ? 'Publishing your Vedude…' : 'Not live yet';

  return (
    <Column testID="beacon-confirmed-summary">
      <Text accessibilityRole="header" live type="eventTitle">
        {live ? 'Your Vedude is live' : waitingTitle}
      </Text>
      {evidence}
      <ConfirmedDetails
        confirmation={confirmation}
        days={
          <ConfirmedDays
            confirmation={confirmation}
            oneDay={formatBeaconDay(confirmation.date)}
            publishedDates={publishedDates}
          />
        }
      />
      {live ? (
        <Text color="textMuted" testID="beacon-live-note" type="body">
          {typed ? LIVE_NOTE : `${LIVE_NOTE} ${FLYER_NOTE}`}
        </Text>
      ) : (
        <>
          <Text testID="beacon-hold-reason" type="body">
            {hold === 'date' && dateReason
              ? BEACON_DATE_REASON_COPY[dateReason]
              : BEACON_HOLD_COPY[hold]}
          </Text>
          <Text color="textMuted" type="body">
            {"Thanks, you've done your part. Nobody else can see it until it's live."}
          </Text>
        </>
      )}
      {eventId && onOpenEvent && (
        <BeaconButton
          label="View Event"
          onPress={() => onOpenEvent(eventId)}
          testID="beacon-view-live-event"
        />
      )}
    </Column>
  );
}
