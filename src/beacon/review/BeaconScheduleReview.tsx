/*
 * Lists the dates of a flyer and lets the member tick the ones to publish and rename them. It
 * keeps no state: ticks and names come in by entry number, and presses and typing go out through
 * onToggle and onRename for the parent to store. The rules of flyer-schedule sort the rows and
 * work out times, titles and doubts, so that what is shown agrees with what is confirmed. Only
 * upcoming rows get a box; the others stay in the list with the reason why they aren't listed.
 */
import { StyleSheet, View } from 'react-native';

import { formatContributionTime } from '@/beacon/contribution/contribution-details';
import {
  scheduleCheckNote,
  scheduleRowState,
  scheduleRowTime,
  scheduleTitle,
} from '@/beacon/review/flyer-schedule';
import { formatBeaconShortDay } from '@/beacon/when/beacon-days';
import { type Instant } from '@/common/zoned-time';
import { type ScheduleRow } from '@/data/beacons/beacon-reading';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Eyebrow } from '@/design/form/Eyebrow';
import { FieldHint } from '@/design/form/FieldHint';
import { TextField } from '@/design/form/TextField';
import { Notice } from '@/design/notices/Notice';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Shorter than EVENT_NAME_MAX, but a heading in front can still push the title past it: 50
 * characters, the colon and space and 160 make 212, which scheduleTitle cuts to 200.
 */
const ACT_NAME_MAX = 160;

/**
 * Keyed by the states of scheduleRowState other than upcoming, so that DateBlock can look up the
 * hint by state. A new state needs an entry here.
 */
const NOT_LISTED = {
  passed: 'Already happened · not listed',
  undated: 'Saltmere couldn’t place this date · not listed',
};

interface BeaconScheduleReviewProps {
  rows: readonly ScheduleRow[];
  /** The event's name as it stands in the form. */
  heading: string;
  /**
   * Also decides whether a row has passed: at 8 PM, a row dated today with no start of its own has
   * passed if this is 19:00.
   */
  sharedStart: string | null;
  sharedEnd: string | null;
  recurrenceText?: string | null;
  /**
   * Holds entry numbers, not positions in rows; the two differ as soon as the entries skip a
   * number.
   */
  included: ReadonlySet<number>;
  /** The names that the member typed, by entry. */
  acts: ReadonlyMap<number, string>;
  onToggle: (entry: number) => void;
  onRename: (entry: number, name: string) => void;
  now?: Instant;
}

/** The dates of a flyer that lists several, to be ticked. */
export function BeaconScheduleReview(schedule: BeaconScheduleReviewProps) {
  const { rows, sharedStart, included, now } = schedule;
  const upcoming = rows.filter((row) => scheduleRowState(row, sharedStart, now) === 'upcoming');
  // Counted among the upcoming rows, so an entry whose start passes while the screen is open
  // leaves the count, though it stays in included.
  const ticked = upcoming.filter(({ entry }) => included.has(entry));
  const dates = upcoming.length === 1 ? 'date' : 'dates';

  return (
    <View style={styles.list} testID="beacon-schedule">
      <Eyebrow>Dates on this flyer</Eyebrow>
      <Text testID="beacon-schedule-summary" type="body">
        {upcoming.length === 0
          ? 'Every date on this flyer has passed, so there’s nothing new to list.'
          : `Saltmere found ${rows.length} dates. ${ticked.length} of ${upcoming.length} upcoming ${dates} will be listed, each as its own event. Nothing else is added.`}
      </Text>
      {rows.map((row) => (
        <DateBlock {...schedule} key={row.entry} row={row} />
      ))}
    </View>
  );
}

function DateBlock({ row, ...schedule }: BeaconScheduleReviewProps & { row: ScheduleRow }) {
  const { heading, sharedStart, sharedEnd, recurrenceText, included, acts, now } = schedule;
  const { border, surface } = useSaltmereColors();
  const { entry } = row;
  const state = scheduleRowState(row, sharedStart, now);
  const isUpcoming = state === 'upcoming';
  const ticked = isUpcoming && included.has(entry);
  // Only an entry with no typed name falls back to the flyer's title. A name that the member has
  // emptied stays empty, so that the field can be cleared and typed anew.
  const name = acts.get(entry) ?? row.title;
  const day = row.date ? formatBeaconShortDay(row.date) : `“${row.dateText}”`;
  // A row with its own start doesn't borrow the shared end: 21:00 beside a shared 19:00 to 22:00
  // shows 21:00 alone.
  const { startTime, endTime } = scheduleRowTime(row, {
    startTime: sharedStart,
    endTime: sharedEnd,
  });
  const note = isUpcoming && scheduleCheckNote(row, recurrenceText);

  return (
    <View
      style={[styles.block, { borderColor: border }, ticked && { backgroundColor: surface }]}
      testID={`beacon-schedule-row-${entry}`}
    >
      <View style={styles.top}>
        <View style={styles.words}>
          <Text color={isUpcoming ? 'text' : 'textMuted'} style={styles.day} type="body">
            {startTime ? `${day} · ${formatContributionTime(startTime, endTime)}` : day}
          </Text>
          {ticked ? (
            <TextField
              accessibilityLabel={`Name for ${day}`}
              maxLength={ACT_NAME_MAX}
              onChangeText={(typed) => schedule.onRename(entry, typed)}
              testID={`beacon-schedule-act-${entry}`}
              value={name}
            />
          ) : (
            <Text color="textMuted" type="body">
              {name}
            </Text>
          )}
          {ticked && heading.trim() !== '' && (
            <FieldHint>{`Listed as “${scheduleTitle(heading, name)}”`}</FieldHint>
          )}
        </View>
        {isUpcoming && (
          <Tick
            entry={entry}
            name={name}
            onPress={() => schedule.onToggle(entry)}
            ticked={ticked}
          />
        )}
      </View>
      {!isUpcoming && <FieldHint>{NOT_LISTED[state]}</FieldHint>}
      {note ? (
        <Notice testID={`beacon-schedule-check-${entry}`} text={note} tone="caution" />
      ) : null}
    </View>
  );
}

interface TickProps {
  entry: number;
  name: string;
  ticked: boolean;
  onPress: () => void;
}

/**
 * The label names what a press will do, while aria-checked carries the present state, so the two
 * read as opposites on purpose.
 */
function Tick({ entry, name, ticked, onPress }: TickProps) {
  const { accentText, fieldBorder } = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityLabel={`${ticked ? 'Leave out' : 'Include'} ${name}`}
      accessibilityRole="checkbox"
      aria-checked={ticked}
      hitSlop={8}
      onPress={onPress}
      pressedStyle={styles.pressed}
      style={[
        styles.box,
        ticked
          ? { borderColor: accentText, backgroundColor: accentText }
          : { borderColor: fieldBorder },
      ]}
      testID={`beacon-schedule-toggle-${entry}`}
    >
      {ticked && (
        <Text allowFontScaling={false} color="surface" type="heading">
          ✓
        </Text>
      )}
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.two },
  block: {
    gap: Spacing.one,
    padding: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.three - Spacing.one },
  words: { flex: 1, gap: Spacing.one },
  day: { fontWeight: '700' },
  box: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: SaltmereRadius.tag,
  },
  pressed: { opacity: 0.6 },
});
