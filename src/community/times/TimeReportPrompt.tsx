/*
 * Picks what stands under a listing without a time of its own: the community time with its
 * answers, the member's own report, or an invitation to give a time. Confirming and disputing go
 * straight from the card to the hook's say, while a report is collected in the sheet first. Both
 * routes pass the same gate for account and terms.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { useTerms } from '@/auth/terms/terms-context';
import { useMemberRepository } from '@/auth/useMemberRepository';
import { SignInLine } from '@/community/SignInLine';
import { CommunityTimeCard, HelpWithTime, OwnTimeCard } from '@/community/times/time-cards';
import {
  isTimeReportEligible,
  TIME_REPORT_ACCOUNT_NOTE,
} from '@/community/times/time-report-rules';
import { TimeReportSheet } from '@/community/times/TimeReportSheet';
import { useMyTimeReport } from '@/community/times/useMyTimeReport';
import { createDefaultTimeReportRepository } from '@/data/community/time-report-repository';
import { type Event } from '@/data/events/event';
import { isCommunityTime } from '@/data/events/event-traits';
import { FailureNote } from '@/design/notices/FailureNote';
import { Spacing } from '@/design/tokens';
import { useNow } from '@/shell/now';

export interface TimeReportPromptProps {
  event: Event;
  onSignIn?: () => void;
  /** The event’s time may be another now. */
  onChanged?: () => void;
  createRepository?: typeof createDefaultTimeReportRepository;
}

/** Under a listing without a start time: asks members for it, and shows what they have said. */
export function TimeReportPrompt(props: TimeReportPromptProps) {
  const member = useAuth().user?.id;
  // Returning here, before Prompt is mounted, means that an event past its day starts no reading
  // and keeps no sheet state.
  if (!isTimeReportEligible(props.event, useNow())) return null;
  // A change of member or event remounts Prompt, so an open sheet, a sign-in request or a word
  // just said can't carry over to the next one. Signed out, the key for event e is 'undefined:e'.
  return <Prompt {...props} key={`${member}:${props.event.id}`} />;
}

function Prompt({
  event,
  onSignIn,
  onChanged,
  createRepository = createDefaultTimeReportRepository,
}: TimeReportPromptProps) {
  const signedIn = useAuth().status === 'signed-in';
  const { ensureAccepted } = useTerms();
  const repository = useMemberRepository(createRepository);
  const [needsAccount, setNeedsAccount] = useState(false);
  const [sheetIsOpen, setSheetOpen] = useState(false);
  // The hook needs to know whether the sheet is open because a failed report is shown inside it,
  // and has to be told another way once it is closed.
  const mine = useMyTimeReport(repository, event.id, sheetIsOpen, onChanged);
  const shown = isCommunityTime(event) ? event.communityStart : undefined;

  function ifAllowed(action: () => void) {
    // No repository leads to the sign-in line. If the terms aren't accepted the action is dropped,
    // and nothing here repeats it later.
    if (!repository) setNeedsAccount(true);
    else if (ensureAccepted()) action();
  }
  const openSheet = () => ifAllowed(() => setSheetOpen(true));

  // Once a first report stands, this card replaces the invitation and the sheet with it. A report
  // read from the backend leaves done undefined and so gets no thanks; one sent on this page does.
  if (!shown && mine.report) {
    return (
      <View style={styles.block}>
        <OwnTimeCard localStart={mine.report.localStart} thanked={mine.done !== undefined} />
      </View>
    );
  }
  return (
    <View style={styles.block} testID={shown && 'community-time'}>
      {shown ? (
        <CommunityTimeCard
          mine={mine}
          onAnswer={(word) => ifAllowed(() => void mine.say(word, shown.localStart))}
          onSuggest={openSheet}
          start={shown}
        />
      ) : (
        <HelpWithTime onPress={openSheet} />
      )}
      <FailureNote testID="community-time-failure" text={mine.answering.problem ?? null} />
      {needsAccount && !signedIn && (
        <SignInLine
          live
          onSignIn={onSignIn}
          testID="time-report-sign-in"
          text={TIME_REPORT_ACCOUNT_NOTE}
        />
      )}
      {repository && (
        <TimeReportSheet
          {...mine.reporting}
          event={event}
          mode={shown ? 'change' : 'report'}
          onClose={() => setSheetOpen(false)}
          send={(localStart) => mine.say('report', localStart)}
          visible={sheetIsOpen}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: Spacing.two, marginVertical: Spacing.one } });
