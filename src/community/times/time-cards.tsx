/*
 * Draws the three faces of the time prompt: an invitation to report, the member's own report, and
 * the community time with its answers. They keep no state; presses go out through callbacks, and
 * what the member has said comes in as props from useMyTimeReport. The community card compares the
 * member's report with the time shown to decide which buttons become plain statements. A shared
 * hook gives all three the same surface and border.
 */
import { StyleSheet, View } from 'react-native';

import { formatBeaconTime } from '@/beacon/when/clock';
import { COMMUNITY_ICONS } from '@/community/community-icons';
import { SignalButton, signalRow } from '@/community/signals/SignalButton';
import {
  COMMUNITY_TIME_CONFIRMED,
  COMMUNITY_TIME_DISPUTED,
  COMMUNITY_TIME_DISPUTED_THANKS,
  COMMUNITY_TIME_NOTE,
  COMMUNITY_TIME_SHOWING,
  COMMUNITY_TIME_SUGGESTED,
  communityTimeHeadline,
  TIME_REPORT_THANKS,
  TIME_SHEET_TEXTS,
} from '@/community/times/time-report-rules';
import { type MyTimeReport } from '@/community/times/useMyTimeReport';
import { type CommunityStart } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { TextLink } from '@/design/buttons/TextLink';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * A hook, because the colours come from useSaltmereColors, so it has to be called unconditionally
 * while rendering. It returns an array, which React Native accepts nested within another style
 * array.
 */
function useCardStyle() {
  const { communitySurface, communityBorder } = useSaltmereColors();
  return [styles.card, { backgroundColor: communitySurface, borderColor: communityBorder }];
}

/**
 * Both the own-report card and the community card use this testID. The prompt draws one card or
 * the other, so it stays unique there.
 */
function Thanks({ text }: { text: string }) {
  return (
    <Text color="onAccentSurface" live testID="time-report-thanks" type="meta">
      {text}
    </Text>
  );
}

export function HelpWithTime({ onPress }: { onPress: () => void }) {
  const { beaconAction } = useSaltmereColors();
  // The same title heads the sheet that the press opens. It also serves as the accessibility
  // label, in place of the two visible lines.
  const { title } = TIME_SHEET_TEXTS.report;
  return (
    <ButtonFrame
      accessibilityHint="Opens a form to tell Saltmere when this event starts"
      accessibilityLabel={title}
      onPress={onPress}
      style={[useCardStyle(), styles.beside]}
      testID="time-report-prompt"
    >
      <SymbolIcon color={beaconAction} names={COMMUNITY_ICONS.hand} size={18} />
      <View style={styles.rest}>
        <Text color="textMuted" type="caption">
          Know what time it starts?
        </Text>
        <Text color="beaconAction" type="label">{`${title} →`}</Text>
      </View>
    </ButtonFrame>
  );
}

/** The member’s own report, while no time is shown. */
export function OwnTimeCard({ localStart, thanked }: { localStart: string; thanked: boolean }) {
  // The caller sets thanked for a report sent on this page, so one from an earlier visit shows
  // just the time and that it is being checked.
  return (
    <View style={useCardStyle()} testID="time-report-mine">
      {thanked && <Thanks text={TIME_REPORT_THANKS} />}
      <Text type="label">{`You suggested ${formatBeaconTime(localStart)}`}</Text>
      <Text color="textMuted" type="caption">
        Saltmere is checking
      </Text>
    </View>
  );
}

interface CommunityTimeCardProps {
  start: CommunityStart;
  mine: MyTimeReport;
  /**
   * Leaves out 'report': a different time has to be chosen first, which is what onSuggest is for.
   */
  onAnswer: (word: 'confirm' | 'dispute') => void;
  onSuggest: () => void;
}

/** How the time that members gave stands, and what the member can say to it. */
export function CommunityTimeCard({ start, mine, onAnswer, onSuggest }: CommunityTimeCardProps) {
  const { beaconAction } = useSaltmereColors();
  const time = formatBeaconTime(start.localStart);
  // A report of another time is no answer to this one. With 19:00 shown, a report of 18:00 gives
  // null and both buttons stay. The times are compared as strings, so both must be written the
  // same way.
  const ofThisTime = mine.report?.localStart === start.localStart ? mine.report : null;
  // Of a report of 19:00 on a 19:00 card, disputing false replaces the confirm button with a
  // statement, and disputing true replaces the other. The opposite button remains, so the member
  // can change their mind.
  const saidYes = ofThisTime && !ofThisTime.disputing;
  // A report can name the time already shown or another one. Suggesting 19:00 on a 19:00 card is
  // thanked as showing; suggesting 18:30 gets the wording about what most members report.
  const thanks = {
    confirm: COMMUNITY_TIME_CONFIRMED,
    dispute: COMMUNITY_TIME_DISPUTED_THANKS,
    report: saidYes ? COMMUNITY_TIME_SHOWING : COMMUNITY_TIME_SUGGESTED,
  };

  // The hook's busy flag doesn't say which word is being sent, so both buttons are marked busy
  // together.
  return (
    <View style={useCardStyle()} testID={`community-time-${start.status}`}>
      <View style={styles.beside}>
        <SymbolIcon color={beaconAction} names={COMMUNITY_ICONS.people} size={16} />
        <Text color="beaconAction" style={styles.rest} testID="community-time-label" type="label">
          {communityTimeHeadline(start)}
        </Text>
      </View>
      <Text color="textMuted" testID="community-time-note" type="meta">
        {start.status === 'disputed' ? COMMUNITY_TIME_DISPUTED : COMMUNITY_TIME_NOTE}
      </Text>
      {mine.done && <Thanks text={thanks[mine.done]} />}
      <View style={[signalRow, styles.controls]}>
        {saidYes ? (
          <Text testID="community-time-mine" type="label">{`You said ${time}`}</Text>
        ) : (
          <SignalButton
            accessibilityLabel={`Confirm the start time, ${time}`}
            busy={mine.answering.busy}
            icon={COMMUNITY_ICONS.yes}
            label={`Yep, ${time}`}
            onPress={() => onAnswer('confirm')}
            testID="community-time-confirm"
          />
        )}
        {ofThisTime?.disputing ? (
          <Text testID="community-time-mine-no" type="label">{`You said it’s not ${time}`}</Text>
        ) : (
          <SignalButton
            accessibilityLabel={`Say ${time} is not right`}
            busy={mine.answering.busy}
            icon={COMMUNITY_ICONS.no}
            label="Not right"
            onPress={() => onAnswer('dispute')}
            testID="community-time-dispute"
          />
        )}
        <TextLink
          accessibilityLabel="Suggest a different start time"
          label="Suggest another time"
          onPress={onSuggest}
          testID="community-time-change"
        />
      </View>
    </View>
  );
}

/**
 * The controls style comes after signalRow, so its rowGap sets the space between wrapped lines
 * while signalRow's gap still sets the space between neighbours. The flex in rest gives the text
 * the width left by the icon.
 */
const styles = StyleSheet.create({
  card: { gap: Spacing.one, padding: 12, borderWidth: 1, borderRadius: SaltmereRadius.tile },
  beside: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  rest: { flex: 1 },
  controls: { marginTop: Spacing.one, marginBottom: -Spacing.two, rowGap: Spacing.one },
});
