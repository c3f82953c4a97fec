/*
 * Shows a member what was read from a flyer and holds the form in which they correct it until it
 * can be confirmed. The rows share one bundle of facts, form and standing, and send partial
 * changes back through onChange, which merges and stores them and tells onCorrect. The standing is
 * judged afresh on every render, and decides what the rows ask, which notices appear and whether
 * there is a confirmation to send. The button passes that confirmation to onConfirm; a refusal
 * comes back as a notice and frees the button for another try.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTerms } from '@/auth/terms/terms-context';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { DateRow } from '@/beacon/review/DateRow';
import { placeFromReading } from '@/beacon/review/read-place';
import {
  initialForm,
  judgeReview,
  optionalLines,
  type ReviewForm,
  type ReviewStanding,
} from '@/beacon/review/review-form';
import { ReviewRow } from '@/beacon/review/ReviewRow';
import { TextRow } from '@/beacon/review/TextRow';
import { TimeRow } from '@/beacon/review/TimeRow';
import { BeaconVenueQuestion } from '@/beacon/venue/BeaconVenueQuestion';
import { POSTING_RESTRICTED_NOTE } from '@/cards/community/community-words';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { type Instant } from '@/common/zoned-time';
import { type BeaconFailure, beaconFailureOf } from '@/data/beacons/beacon-error';
import { type BeaconFacts } from '@/data/beacons/beacon-reading';
import { type BeaconConfirmation } from '@/data/beacons/beacon-repository';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Notice } from '@/design/notices/Notice';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { type VenueFinder } from '@/discovery/venue-finder/venue-finder';
import { useOptionalNow } from '@/shell/now';

const NOT_THROUGH = 'That didn’t go through. Check your connection and try again.';

/**
 * Failures without an entry here are shown as NOT_THROUGH, so a new BeaconFailure compiles without
 * copy of its own and reads as a connection problem until it gets one.
 */
const CONFIRM_FAILURE_COPY: Partial<Record<BeaconFailure, string>> = {
  incomplete: 'Add the event, a day and a place, then confirm.',
  'needs-account': 'Your sign-in has run out. Sign in again to confirm this Vedude.',
  'terms-required': 'Accept the Saltmere Terms of Use, then confirm again.',
  'posting-restricted': POSTING_RESTRICTED_NOTE,
};

interface BeaconReviewProps {
  facts: BeaconFacts | null;
  /**
   * Has to reject when publishing fails. Once the promise resolves, the button stays disabled on
   * “Publishing…”, as only the failure path sets confirming back.
   */
  onConfirm: (confirmation: BeaconConfirmation) => Promise<void>;
  evidence?: ReactNode;
  /** The form as the member left it, when they come back to this submission. */
  corrections?: ReviewForm;
  onCorrect?: (form: ReviewForm) => void;
  now?: Instant;
  venueFinder?: VenueFinder | null;
}

/** The member checks what was read from a flyer, corrects and confirms it. Key it by submission. */
export function BeaconReview(props: BeaconReviewProps) {
  const { facts, onConfirm, evidence, corrections, onCorrect, venueFinder } = props;
  const { requireAcceptance } = useTerms();
  const minute = useOptionalNow();
  // A time given by the parent wins over the shell's minute. With neither, now is undefined, and
  // scheduleRowState, for one, then takes the current time by itself.
  const now = props.now ?? minute ?? undefined;
  // The function runs on mount only, so later facts or corrections don't reach the form. Without a
  // new key, the next submission would be shown with the answers of the last one.
  const [form, setForm] = useState(() => corrections ?? initialForm(facts, now));
  const [confirming, setConfirming] = useState(false);
  const [problem, setProblem] = useState<string | null>(null);
  const sending = useOneAtATime();
  const tellOnceClosed = useTellOnceClosed();

  const standing = judgeReview(facts, form, now);
  const { confirmation, startedProblem } = standing;
  const lines = optionalLines(facts, form.place);

  // Merges into the form of the current render, so a row that changes several fields sends them in
  // one call, as “Remove time” does with start, end and timeOpen. Two calls from one press would
  // both start from the same form, and the second would undo the first.
  function onChange(change: Partial<ReviewForm>) {
    const next = { ...form, ...change };
    setForm(next);
    onCorrect?.(next);
  }

  function confirm() {
    if (!confirmation || confirming) return;
    void sending.run(() => {
      setConfirming(true);
      setProblem(null);
      return onConfirm(confirmation).catch((error: unknown) => {
        const failure = beaconFailureOf(error);
        // The copy tells the member to accept the terms and confirm again, so the request for
        // acceptance goes out along with it.
        if (failure === 'terms-required') requireAcceptance();
        const refusal = CONFIRM_FAILURE_COPY[failure] ?? NOT_THROUGH;
        setProblem(refusal);
        tellOnceClosed(refusal);
        setConfirming(false);
      });
    });
  }

  const row = { facts, form, standing, onChange, now };
  return (
    <View style={styles.review} testID="beacon-review">
      {evidence}
      <Heading standing={standing} />
      <Card>
        <View style={styles.review}>
          <TextRow {...row} field="event" />
          <DateRow {...row} />
          {standing.missing.includes('place') ? (
            <ReviewRow name="place">
              <BeaconVenueQuestion
                finder={venueFinder}
                onChange={onChange}
                suggestion={placeFromReading(facts)}
                value={{ place: form.place, venueId: form.venueId }}
              />
            </ReviewRow>
          ) : (
            <TextRow {...row} field="place" />
          )}
          <TimeRow {...row} />
        </View>
      </Card>
      {lines.length > 0 && (
        <View style={styles.lines} testID="beacon-optional">
          {lines.map(({ label, value }) => (
            <Text color="textMuted" key={label} type="body">
              <Text style={styles.lineLabel}>{label}</Text>: {value}
            </Text>
          ))}
        </View>
      )}
      {startedProblem && (
        <Notice testID="beacon-started-problem" text={startedProblem} tone="caution" />
      )}
      {problem && <Notice testID="beacon-confirm-problem" text={problem} tone="caution" />}
      <BeaconButton
        disabled={!confirmation || confirming}
        label={confirming ? 'Publishing…' : 'Confirm & Publish'}
        onPress={confirm}
        testID="beacon-confirm"
      />
      {!form.editing && !standing.nothingRead && (
        <SecondaryButton
          label="Edit"
          onPress={() => onChange({ editing: true })}
          testID="beacon-edit"
        />
      )}
    </View>
  );
}

/**
 * The two conditions are separate: nothingRead picks the title and, while something is missing,
 * the wording below it. With nothing missing, the line asks for a quick check.
 */
function Heading({ standing: { missing, nothingRead } }: { standing: ReviewStanding }) {
  return (
    <View style={styles.lines}>
      <Text accessibilityRole="header" type="eventTitle">
        {nothingRead ? 'Tell Saltmere about this event' : 'Here’s what Saltmere found'}
      </Text>
      {missing.length > 0 ? (
        <Text color="textMuted" testID="beacon-review-missing" type="body">
          {nothingRead
            ? 'Saltmere couldn’t read the details on this one. Add them and confirm.'
            : 'Saltmere needs a little more to go on. Add only what the flyer says.'}
        </Text>
      ) : (
        <Text color="textMuted" testID="beacon-review-lead" type="body">
          Give it a quick check, and fix anything that’s off.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  review: { gap: Spacing.three },
  lines: { gap: Spacing.one },
  lineLabel: { fontWeight: '700' },
});
