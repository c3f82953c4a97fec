/*
 * Picks one of three ways to settle when the event happens. A flyer with a schedule gets the list
 * of dates to tick, whatever form.weekly says; otherwise form.weekly chooses between a repeating
 * event and a single day. The links in EveryWeek and OneDay switch it off and on. Answers go back
 * through onChange as partial changes, with ticks and names replaced by copies rather than
 * altered.
 */
import { BeaconScheduleReview } from '@/beacon/review/BeaconScheduleReview';
import { offeredWeekdays } from '@/beacon/review/review-form';
import { FlyerSays, FoundValue, ReviewRow, type ReviewRowProps } from '@/beacon/review/ReviewRow';
import { formatBeaconDay, formatBeaconWeekly } from '@/beacon/when/beacon-days';
import { BeaconDateField } from '@/beacon/when/BeaconDateField';
import { formatDayList, withStartTime } from '@/beacon/when/when-words';
import { TextLink } from '@/design/buttons/TextLink';
import { FieldHint } from '@/design/form/FieldHint';
import { FieldLabel } from '@/design/form/FieldLabel';

export function DateRow(row: ReviewRowProps) {
  const { facts, form, standing, onChange, now } = row;

  function toggle(entry: number) {
    // Works on a copy, as the set in the form belongs to React state. delete returns false for an
    // entry that isn't there: with 0 and 5 ticked, toggling 5 leaves 0, and toggling it again adds
    // 5 back.
    const included = new Set(form.included);
    if (!included.delete(entry)) included.add(entry);
    onChange({ included });
  }

  return (
    <ReviewRow name="date">
      {facts?.schedule ? (
        <BeaconScheduleReview
          acts={form.names}
          heading={form.event}
          included={form.included}
          now={now}
          onRename={(entry, name) => onChange({ names: new Map(form.names).set(entry, name) })}
          onToggle={toggle}
          recurrenceText={facts.recurrenceText}
          rows={facts.schedule}
          sharedEnd={standing.time.endTime}
          sharedStart={standing.time.startTime}
        />
      ) : form.weekly ? (
        <EveryWeek {...row} />
      ) : (
        <OneDay {...row} />
      )}
    </ReviewRow>
  );
}

/**
 * The dates come from the standing and can be empty although the flyer repeats; the link to a
 * single day is then the way on.
 */
function EveryWeek({ facts, standing: { time, weeklyDates }, onChange }: ReviewRowProps) {
  return (
    <>
      <FoundValue label="Repeats" name="weekly">
        {withStartTime(formatBeaconWeekly(offeredWeekdays(facts)), time.startTime)}
      </FoundValue>
      <FlyerSays words={facts?.recurrenceText} />
      <FieldHint testID="beacon-weekly-dates">
        {weeklyDates.length > 0
          ? `Saltmere lists the next four weeks: ${formatDayList(weeklyDates)}`
          : 'There’s no upcoming date for this schedule in the next four weeks. Choose a day instead.'}
      </FieldHint>
      <TextLink
        accessibilityHint="Choose a single day instead of every week"
        label="Just one date instead"
        onPress={() => onChange({ weekly: false })}
        testID="beacon-weekly-off"
      />
    </>
  );
}

function OneDay({ facts, form, standing, onChange, now }: ReviewRowProps) {
  // A missing date opens the field even outside editing, and turns its label into a question.
  const isMissing = standing.missing.includes('date');
  // Taken from the facts, not the form, so the way back to weekly remains after the member has
  // chosen one date.
  const weekdays = offeredWeekdays(facts);
  return (
    <>
      {form.editing || isMissing ? (
        <>
          <FieldLabel>{isMissing ? 'What day is it?' : 'Date'}</FieldLabel>
          <BeaconDateField
            now={now}
            onChange={(date) => onChange({ date })}
            testID="beacon-field-date"
            value={form.date}
          />
        </>
      ) : (
        <>
          <FoundValue label="Date" name="date">
            {formatBeaconDay(form.date ?? '')}
          </FoundValue>
          <FlyerSays words={facts?.dateText} />
        </>
      )}
      {weekdays.length > 0 && (
        <TextLink
          accessibilityHint="Lists it every week, as the flyer says, instead of one day"
          label={`${formatBeaconWeekly(weekdays)} instead`}
          onPress={() => onChange({ weekly: true })}
          testID="beacon-weekly-on"
        />
      )}
    </>
  );
}
