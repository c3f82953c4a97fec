/*
 * Lets a member report an event, or whoever posted it, from a sheet over the page. Signed in, the
 * sheet holds a form with two questions; otherwise it asks for a sign-in, and email is offered
 * beside either. A sending runs through useEventWork under the event’s id, and what that records
 * as busy, answer or problem decides what the form draws. The sheet can be closed meanwhile, so a
 * failure has a second way to reach the member.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { useMemberRepository } from '@/auth/useMemberRepository';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { ChoiceGroup } from '@/community/provenance/ChoiceGroup';
import {
  REPORT_PROBLEM,
  REPORT_REASON_CHOICES,
  reportTargets,
} from '@/community/provenance/report-words';
import {
  Sheet,
  SheetBody,
  SheetHint,
  SheetLink,
  SignedOutBody,
} from '@/community/provenance/sheet-parts';
import { useEventWork } from '@/community/useEventWork';
import {
  createDefaultReportRepository,
  isReportError,
  REPORT_EMAIL,
  REPORT_EMAIL_URL,
  type ReportFailure,
  type ReportReason,
  type ReportRepository,
  type ReportTarget,
} from '@/data/community/report-repository';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';
import { openUrl as openOutside } from '@/platform/outside/links';

interface ReportSubject {
  eventId: string;
  /** Its details were typed: there is no flyer photo to report. */
  typed?: boolean;
  createRepository?: typeof createDefaultReportRepository;
}

interface CommunityBeaconReportProps extends ReportSubject {
  onSignIn?: () => void;
  /**
   * Used for the email link, and replaceable so that a caller can catch the opening.
   */
  openUrl?: (url: string) => Promise<void>;
}

/** Reports an event that a member posted, or that member, to Saltmere. */
export function CommunityBeaconReport({
  onSignIn,
  openUrl = openOutside,
  ...subject
}: CommunityBeaconReportProps) {
  const { status, user } = useAuth();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Built once for both branches, so someone who is signed out can still report by email. If no
  // email app opens, the address can still be read on the sheet.
  const email = <EmailFallback onPress={() => void openUrl(REPORT_EMAIL_URL).catch(() => {})} />;
  // The form is keyed by the member, so if another one signs in while the sheet is open, the
  // choices of the first are gone. It is mounted only with the sheet, so closing forgets them too.
  return (
    <>
      <SheetLink
        hint="Report this Virevedur Ediviz, or the member who posted it, to Saltmere"
        label="Report"
        onPress={() => setOpen(true)}
        testID="community-report"
      />
      {isOpen && (
        <Sheet onClose={close} testID="report-sheet" title="Report this Virevedur Ediviz">
          {status === 'signed-in' ? (
            <ReportForm {...subject} email={email} key={user?.id} onClose={close} />
          ) : (
            <SignedOutBody
              name="report"
              onClose={close}
              onSignIn={onSignIn}
              text="Sign in to report."
            >
              {email}
            </SignedOutBody>
          )}
        </Sheet>
      )}
    </>
  );
}

/**
 * An error that isn’t a report error, whatever threw it, counts as 'unavailable', which is the one
 * failure that sendReport tries again.
 */
const failureOf = (error: unknown): ReportFailure =>
  isReportError(error) ? error.failure : 'unavailable';

/**
 * Makes at most two tries. Whatever the second one throws goes to the caller as it is.
 */
async function sendReport(
  repository: ReportRepository,
  ...report: Parameters<ReportRepository['report']>
) {
  try {
    // The await is needed: a promise returned without it would reject outside this try, and the
    // second attempt would never be made.
    return await repository.report(...report);
  } catch (error) {
    // Any other failure goes straight to the caller.
    if (failureOf(error) !== 'unavailable') throw error;
    // Its answer may have been lost. One that is there already counts as this one.
    await repository.report(...report);
    // The second answer is deliberately not passed on. Say the first try was stored and its answer
    // got lost: the second then says 'already-reported', but the member pressed once and should
    // read thanks, not that they had reported it before.
    return 'reported';
  }
}

/**
 * Holds one field at a time: busy while under way, then either the answer or the words of the
 * problem.
 */
interface Sending {
  busy?: true;
  answer?: 'reported' | 'already-reported';
  problem?: string;
}

function ReportForm({
  eventId,
  typed = false,
  createRepository = createDefaultReportRepository,
  email,
  onClose,
}: ReportSubject & { email: ReactNode; onClose: () => void }) {
  const repository = useMemberRepository(createRepository);
  // Only this sheet shows a failure, and it may be closed while the page stays.
  const tellOnceClosed = useTellOnceClosed();
  // Neither question has a preset answer, and nothing can be sent until both are chosen.
  const [target, setTarget] = useState<ReportTarget>();
  const [reason, setReason] = useState<ReportReason>();
  const work = useEventWork<Sending>(repository);
  // There is no entry before the first sending, hence the empty object.
  const { busy, answer, problem } = work.of(eventId) ?? {};

  function send() {
    // The button already waits for target and reason, but not for the repository; without one, a
    // press does nothing.
    if (!repository || !target || !reason) return;
    // Both outcomes are turned into a Sending, so the work resolves even when the report fails and
    // the form has something to draw.
    void work.start(eventId, { busy: true }, () =>
      sendReport(repository, eventId, target, reason).then(
        (said) => ({ answer: said }),
        (error: unknown) => {
          // The same words go both ways: into the note on the open form, and to tellOnceClosed in
          // case the sheet has been closed.
          const failure = REPORT_PROBLEM[failureOf(error)];
          tellOnceClosed(failure);
          return { problem: failure };
        },
      ),
    );
  }

  // The answer takes the form’s place, so there is no send button left to press twice.
  if (answer) {
    return (
      <SheetBody testID="report-done">
        <Text live type="body">
          {answer === 'already-reported'
            ? 'You’ve already reported this. Saltmere will review it.'
            : 'Thanks. Saltmere will review your report.'}
        </Text>
        <SheetHint>
          A report doesn’t change the event straight away. If someone is in immediate danger, call
          911.
        </SheetHint>
        <BeaconButton label="Done" onPress={onClose} testID="report-finish" />
      </SheetBody>
    );
  }
  // After a problem the choices are still set and the button is live again, so another try takes
  // one press. The last button reads “Close” during a sending because nothing here calls the
  // report back, and “Cancel” would promise that.
  return (
    <SheetBody testID="report-form">
      <ChoiceGroup
        choices={reportTargets(typed)}
        chosen={target}
        name="report-target"
        onChoose={setTarget}
        question="What are you reporting?"
      />
      <ChoiceGroup
        choices={REPORT_REASON_CHOICES}
        chosen={reason}
        name="report-reason"
        onChoose={setReason}
        question="Why?"
      />
      <SheetHint>
        Saltmere reviews every report. Not Happening is different: it tells other members an event
        may not be on.
      </SheetHint>
      <BeaconButton
        disabled={!target || !reason || busy}
        label={busy ? 'Sending…' : 'Send Report'}
        onPress={send}
        testID="report-send"
      />
      <FailureNote testID="report-problem" text={problem ?? null} />
      {email}
      <SecondaryButton label={busy ? 'Close' : 'Cancel'} onPress={onClose} testID="report-close" />
    </SheetBody>
  );
}

function EmailFallback({ onPress }: { onPress: () => void }) {
  // The space after “email” is written out because JSX drops white space at the end of a line.
  return (
    <ButtonFrame
      accessibilityHint="Opens your email app"
      accessibilityRole="link"
      onPress={onPress}
      style={styles.email}
      testID="report-email"
    >
      <Text color="textMuted" type="meta">
        You can also email{' '}
        <Text color="accentText" style={styles.address}>
          {REPORT_EMAIL}
        </Text>
        .
      </Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  email: { minHeight: 44, justifyContent: 'center' },
  address: { fontWeight: '600', textDecorationLine: 'underline' },
});
