/*
 * Shows a member the events that keep theirs from being published and lets them post it again as a
 * different one. Loading finds the listed events, which may itself take a post when the venue
 * isn't known. Both that post and the member's own can end in a result, and both go through
 * handOver, which tells the app about a publication and passes a reading to the caller. Refusals
 * and repeated holds stay here as text.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTermsRetry } from '@/auth/terms/useTermsRetry';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { DifferentEventButton } from '@/beacon/listed/DifferentEventButton';
import { listingNamed } from '@/beacon/listed/event-names';
import {
  findListed,
  type HeldTypedBeacon,
  postAgain,
  readingAfter,
} from '@/beacon/listed/held-typed-beacon';
import { SAME_NAME } from '@/beacon/listed/listed-words';
import { ListedEvents } from '@/beacon/listed/ListedEvents';
import { PostProblem } from '@/beacon/listed/PostProblem';
import { POSTING_RESTRICTED_NOTE } from '@/cards/community/community-words';
import { useBusyWork } from '@/common/hooks/useBusyWork';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type BeaconReading } from '@/data/beacons/beacon-reading';
import { type TypedBeaconRefusal, type TypedBeaconResult } from '@/data/beacons/typed-beacon';
import { announceListingChange } from '@/data/events/listing-changes';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/**
 * Partial on purpose: a refusal without an entry, such as 'daily-limit', falls back to NOT_SENT.
 */
const REFUSALS: Partial<Record<TypedBeaconRefusal, string>> = {
  'needs-account': 'Your sign-in has run out. Sign in again, then try this.',
  'terms-required': 'Accept the Saltmere Terms of Use, then try again.',
  'posting-restricted': POSTING_RESTRICTED_NOTE,
};
const NOT_SENT = 'That didn’t go through. Check your connection and try again.';
const TERMS_FIRST = 'Accept the Saltmere Terms of Use to post this.';

interface TypedListedOfferProps extends HeldTypedBeacon {
  onOpenEvent?: (eventId: string) => void;
  onAnswered: (reading: BeaconReading) => void;
}

/** Lets a member say that their held event is none of those listed. Key it by its submission. */
export function TypedListedOffer({ onOpenEvent, onAnswered, ...held }: TypedListedOfferProps) {
  const { repository, submissionId, confirmed } = held;
  const [problem, setProblem] = useState<string | null>(null);
  // Once set, it stays set while the component is mounted, and the button stays away. This is why
  // the component is keyed by submission: another event would otherwise inherit the answer.
  const [heldAgain, setHeldAgain] = useState(false);
  const { busy: posting, isRunning, run } = useBusyWork();
  const tellOnceClosed = useTellOnceClosed();
  // Holds the newest onAnswered, renewed after every render and emptied on unmount. Work that
  // began in an earlier render thus reaches the current callback, and an answer arriving after
  // unmount is dropped.
  const listener = useRef<typeof onAnswered>(undefined);

  useEffect(() => {
    listener.current = onAnswered;
    return () => {
      listener.current = undefined;
    };
  });

  // The change is announced before the wait for the reading, so other listeners hear of a
  // publication even if this component is gone by the time the reading arrives.
  const handOver = async (result: TypedBeaconResult) => {
    if (result.status === 'published') announceListingChange();
    const reading = await readingAfter(held, result);
    listener.current?.(reading);
  };

  const { value: listed = [] } = useKeyedLoad(
    {
      owner: repository,
      key: JSON.stringify([submissionId, confirmed]),
      // This read can write: without a venue, findListed posts the event and may publish it. The
      // result is then handed over here, as no button press will follow.
      read: async () => {
        const found = await findListed(held);
        if (found.published) await handOver(found.published);
        return found.listed;
      },
    },
    { newKey: 'clear' },
  );

  const { run: post } = useTermsRetry(async (terms) => {
    // Checked before anything else, so a second press during a running post sends nothing and
    // leaves the shown problem alone.
    if (isRunning()) return;
    if (!terms.passes()) return setProblem(TERMS_FIRST);
    await run(async () => {
      setProblem(null);
      // Passing true is the member's answer that the event is distinct from those listed;
      // findListed sends false when it merely asks.
      const answer = await postAgain(held, true);
      if (!answer.ok) {
        if (answer.refusal === 'terms-required') terms.refused();
        const refusal = REFUSALS[answer.refusal] ?? NOT_SENT;
        setProblem(refusal);
        tellOnceClosed(refusal);
      } else if (answer.result.hold === 'already-listed') {
        // The backend still holds it for the same reason although it was told the event is
        // distinct, so the button gives way to the same-name text.
        setHeldAgain(true);
        tellOnceClosed(SAME_NAME);
      } else {
        // A hold for another reason also ends here: it becomes a confirmed reading with that hold,
        // not a problem text.
        await handOver(answer.result);
      }
    });
  });

  // Covers the time before the list has loaded as well as a list that came back empty.
  if (listed.length === 0) return null;
  return (
    <View style={styles.offer} testID="typed-listed-offer">
      <Text accessibilityRole="header" type="heading">
        Is it one of these?
      </Text>
      <ListedEvents
        date={confirmed.date}
        listed={listed}
        onOpenEvent={onOpenEvent}
        place={confirmed.place}
      />
      <PostProblem text={problem} />
      {heldAgain || listingNamed(confirmed.event, listed) ? (
        <Text live testID="typed-listed-same-name" type="body">
          {SAME_NAME}
        </Text>
      ) : (
        <DifferentEventButton onPress={post} posting={posting} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ offer: { gap: Spacing.three - Spacing.one } });
