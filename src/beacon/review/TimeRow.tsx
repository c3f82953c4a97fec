/*
 * Shows the optional start and end of the event, either as found or as fields to correct. The
 * fields work on the clocks in the form, which may be half filled, while the found view takes its
 * time from the standing. Links open the fields, clear the end or remove the time altogether, each
 * by one partial change through onChange. The flyer's own words stay in view either way, for the
 * member to compare.
 */
import { StyleSheet, View } from 'react-native';

import { formatContributionTime } from '@/beacon/contribution/contribution-details';
import { FlyerSays, FoundValue, ReviewRow, type ReviewRowProps } from '@/beacon/review/ReviewRow';
import { BeaconTimeField } from '@/beacon/when/BeaconTimeField';
import { isClockEmpty, NO_CLOCK } from '@/beacon/when/clock';
import { type TimeSpan } from '@/data/beacons/row-values';
import { TextLink } from '@/design/buttons/TextLink';
import { Eyebrow } from '@/design/form/Eyebrow';
import { FieldHint } from '@/design/form/FieldHint';
import { FieldLabel } from '@/design/form/FieldLabel';
import { FieldProblem } from '@/design/form/FieldProblem';
import { Spacing } from '@/design/tokens';

const EDIT_TIME = {
  label: 'Edit time',
  accessibilityHint: 'Opens the time to correct it',
  testID: 'beacon-edit-time',
};
const ADD_TIME = {
  label: 'Add time',
  accessibilityHint: 'Adds a start time, and an end time if you know it',
  testID: 'beacon-add-time',
};

export function TimeRow(row: ReviewRowProps) {
  const { facts, form, standing, onChange } = row;
  // While the form is in editing or nothing was read, the fields can't be closed: “Remove time”
  // then empties them but leaves them in view.
  const showsFields = form.editing || form.timeOpen || standing.nothingRead;
  // Looks at the form rather than standing.time, so that clocks that don't yet add up to a time
  // can be removed as well.
  const hasTime = !isClockEmpty(form.start) || !isClockEmpty(form.end);

  return (
    <ReviewRow name="time">
      {showsFields ? <TimeFields {...row} /> : <FoundTime {...standing.time} />}
      <FlyerSays words={facts?.timeText} />
      {(hasTime || !showsFields) && (
        <View style={styles.actions}>
          {!showsFields && (
            <TextLink
              {...(hasTime ? EDIT_TIME : ADD_TIME)}
              onPress={() => onChange({ timeOpen: true })}
            />
          )}
          {hasTime && (
            <TextLink
              accessibilityHint="Clears the time. A Vedude can be confirmed without one."
              label="Remove time"
              onPress={() => onChange({ start: NO_CLOCK, end: NO_CLOCK, timeOpen: false })}
              testID="beacon-remove-time"
            />
          )}
        </View>
      )}
    </ReviewRow>
  );
}

/**
 * Without a start the row reads “Not listed”, even if there is an end.
 */
function FoundTime({ startTime, endTime }: TimeSpan) {
  if (!startTime) {
    return (
      <>
        <Eyebrow>Time</Eyebrow>
        <FieldHint testID="beacon-found-time">Not listed</FieldHint>
      </>
    );
  }
  return (
    <>
      <FoundValue label="Time" name="time">
        {formatContributionTime(startTime, endTime)}
      </FoundValue>
      {!endTime && <FieldHint testID="beacon-found-no-end">No end time listed</FieldHint>}
    </>
  );
}

/**
 * The problem stands below both fields because it can concern either: an end of 22:00 without a
 * start, for one, asks when the event starts.
 */
function TimeFields({ form, standing, onChange }: ReviewRowProps) {
  return (
    <>
      <FieldLabel>Time (optional)</FieldLabel>
      <Eyebrow>Starts</Eyebrow>
      <BeaconTimeField
        label="Start time"
        onChange={(start) => onChange({ start })}
        placeholder="Choose a start time"
        testID="beacon-start-time"
        value={form.start}
      />
      <Eyebrow>Ends (optional)</Eyebrow>
      <BeaconTimeField
        label="End time"
        onChange={(end) => onChange({ end })}
        placeholder="Choose an end time"
        testID="beacon-end-time"
        value={form.end}
      />
      {!isClockEmpty(form.end) && (
        <TextLink
          accessibilityHint="Keeps the start time without an end"
          label="Clear end time"
          onPress={() => onChange({ end: NO_CLOCK })}
          testID="beacon-clear-end-time"
        />
      )}
      <FieldProblem testID="beacon-time-problem" text={standing.timeProblem} />
    </>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.four },
});
