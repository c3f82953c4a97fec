/*
 * Decides whether a friend can mark events, and supplies the toggle for each row and the note
 * above the itinerary. The marks and their saving live in `useInterestMarks`; this hook joins them
 * with the capability, the repository and the membership. Only when all of these allow it is there
 * a `rowExtra`; otherwise a problem that is still held moves into the note.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';

import { useContributionCapabilities } from '@/auth/useContributionCapabilities';
import { type Event } from '@/data/events/event';
import { Text } from '@/design/Text';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { useOptionalNow } from '@/shell/now';
import { INTEREST_PRIVACY_NOTE } from '@/vaduvodu/interest/interest-words';
import { InterestToggle } from '@/vaduvodu/interest/InterestToggle';
import { type InterestInputs, useInterestMarks } from '@/vaduvodu/interest/useInterestMarks';
import { draftPastNote } from '@/vaduvodu/itinerary/plan-progress';

export interface FriendInterest {
  /** The backend knows interest. */
  offered: boolean;
  /** And the member has joined the plan. */
  active: boolean;
  /**
   * Left out unless `active` is true.
   */
  rowExtra?: (event: Event) => ReactNode;
  /** Stands above the itinerary. */
  note: ReactNode;
}

export function useFriendInterest(inputs: InterestInputs): FriendInterest {
  const { vaduvoduInterest } = useContributionCapabilities();
  const now = useOptionalNow();
  const { shown, busyIds, problem, switchedOff, toggle } = useInterestMarks(inputs);
  // `switchedOff` turns true when a save is answered with `not-available`, which hides the toggles
  // even while the capability still says yes.
  const offered = vaduvoduInterest && inputs.repository !== null && !switchedOff;

  if (!offered || !inputs.joined) {
    // No row has a toggle to stand under.
    const note = <FriendsNote testID="vaduvodu-interest-ended" text={problem?.text} />;
    return { offered, active: false, note };
  }

  function rowExtra(event: Event) {
    // Without a clock the check for past events is skipped and the toggle stays.
    const { id, title } = event;
    // What is over can't be marked, but a mark can still be taken back.
    if (!shown.has(id) && now && draftPastNote(event, now)) return null;
    // The hook holds one problem at a time, with its event id, so the text appears under the row
    // that caused it and goes when another toggle starts.
    return (
      <>
        <InterestToggle
          busy={busyIds.includes(id)}
          marked={shown.has(id)}
          onPress={() => void toggle(id)}
          testID={`vaduvodu-interest-${id}`}
          title={title}
        />
        {problem?.eventId === id ? (
          <View style={{ width: '100%' }}>
            <FriendsNote testID={`vaduvodu-interest-problem-${id}`} text={problem.text} />
          </View>
        ) : null}
      </>
    );
  }

  return { offered, active: true, rowExtra, note: <InterestPrivacyNote /> };
}

function InterestPrivacyNote() {
  return (
    <Text color="textMuted" testID="vaduvodu-interest-note" type="caption">
      {INTEREST_PRIVACY_NOTE}
    </Text>
  );
}
