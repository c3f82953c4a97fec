/*
 * Follows the first check of a Page's imports and shows how it ended. The stage starts as
 * 'checking', or as 'waiting-place' when nothing can be followed yet. The follower then ends it
 * once, with 'still' if no result came in time or with the overview it read. That ending is shown,
 * announced and, where new events are public, passed on so that the event lists load again. An
 * overview with a problem shows the problem in place of its findings.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { importStyles } from '@/business-connections/kit/import-styles';
import { StepHeading } from '@/business-connections/kit/StepHeading';
import {
  checkProblem,
  type FirstCheck,
  followFirstCheck,
} from '@/business-connections/page/first-check';
import {
  ImportedEventCards,
  type OpenImportedEvent,
} from '@/business-connections/preview/ImportedEventCards';
import { firstImportLine, waitingLine } from '@/business-connections/words/imports-line-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type ImportsOverview } from '@/data/business/imports-records';
import { announceListingChange } from '@/data/events/listing-changes';
import { Button } from '@/design/buttons/Button';
import { Loading } from '@/design/Loading';
import { Notice } from '@/design/notices/Notice';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

interface FirstImportSummaryProps extends FirstCheck {
  /** The place waits for review, so there is nothing to follow. */
  awaitingPlace: boolean;
  announce: (text: string) => void;
  onOpenEvent?: OpenImportedEvent;
  onSeeEvents: () => void;
}

/**
 * An overview as the stage means that the check is over. The other stages are strings, so `typeof
 * stage === 'object'` tells the two apart.
 */
type FirstImportStage = 'waiting-place' | 'checking' | 'still' | ImportsOverview;

/**
 * Shared by the announcement and the visible line, so that both say the same.
 */
const foundLine = ({ summary }: ImportsOverview) =>
  firstImportLine(summary.published, summary.needsDetail);

/** Follows one check, as it was asked for when this first showed. */
export function FirstImportSummary({
  onOpenEvent,
  onSeeEvents,
  ...given
}: FirstImportSummaryProps) {
  // State keeps the first props object, so the effect below has a stable dependency. Using `given`
  // there would restart the polling on each render. The two callbacks taken out above stay
  // current.
  const [check] = useState(given);
  const [stage, setStage] = useState<FirstImportStage>(
    check.awaitingPlace ? 'waiting-place' : 'checking',
  );

  useEffect(() => {
    if (check.awaitingPlace) return;
    // The returned function becomes the effect's cleanup, which stops the following when this
    // unmounts.
    return followFirstCheck(check, (end) => {
      setStage(end);
      // Events of the development catalog are in no list.
      if (end !== 'still' && end.catalog === 'production' && end.summary.published > 0)
        announceListingChange();
      // A problem outranks the counts: an overview with published events and a failing connection
      // announces the problem, just as Findings shows it.
      check.announce(
        end === 'still' ? COPY.summaryStillChecking : (checkProblem(end) ?? foundLine(end)),
      );
    });
  }, [check]);

  // The heading belongs to a summary, so it is left out when the check ended in a problem.
  const hasFailed = typeof stage === 'object' && checkProblem(stage) !== null;

  return (
    <View style={importStyles.body} testID="business-first-import">
      {hasFailed ? null : <StepHeading title={COPY.summaryHeading} />}
      {stage === 'waiting-place' ? (
        <Text testID="business-first-import-waiting-place" type="body">
          {COPY.summaryWaitingPlace}
        </Text>
      ) : null}
      {stage === 'checking' ? (
        <View style={importStyles.section}>
          <Loading testID="business-first-import-checking" text={COPY.summaryChecking} />
          <Aside>{COPY.summaryCheckingDetail}</Aside>
        </View>
      ) : null}
      {stage === 'still' ? (
        <Text testID="business-first-import-still" type="body">
          {COPY.summaryStillChecking}
        </Text>
      ) : null}
      {typeof stage === 'object' ? (
        <View style={importStyles.body} testID="business-first-import-done">
          <Findings imports={stage} onOpenEvent={onOpenEvent} repository={check.repository} />
        </View>
      ) : null}
      <Button
        label={COPY.seeEvents}
        onPress={onSeeEvents}
        size="large"
        testID="business-first-import-see"
      />
    </View>
  );
}

interface FindingsProps extends Pick<FirstImportSummaryProps, 'repository' | 'onOpenEvent'> {
  imports: ImportsOverview;
}

function Findings({ imports, ...cards }: FindingsProps) {
  const problem = checkProblem(imports);
  if (problem) return <Notice text={problem} tone="problem" />;

  // The counts pick the lines: with 2 waiting and 0 needing detail, the waiting line appears and
  // the next step reads as nothing to do. With none waiting, that line is left out.
  const { waiting, needsDetail } = imports.summary;
  return (
    <>
      <Text style={partStyles.strong} testID="business-first-import-line">
        {foundLine(imports)}
      </Text>
      {waiting > 0 ? <Text type="body">{waitingLine(waiting)}</Text> : null}
      <Text testID="business-first-import-future" type="body">
        {COPY.summaryFuture}
      </Text>
      <Text color="textMuted" testID="business-first-import-next" type="body">
        {needsDetail > 0 ? COPY.summaryNextDetail : COPY.summaryNextNothing}
      </Text>
      <ImportedEventCards
        {...cards}
        catalog={imports.catalog}
        items={imports.items}
        testID="business-first-import-events"
      />
    </>
  );
}
