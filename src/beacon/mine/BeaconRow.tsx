/*
 * Draws one of a member's submissions as a row with a title, an optional line for day and place, a
 * status pill and the time it was added. The backend's status is first turned into a stage, which
 * decides the pill's words and colours and whether the row can be pressed. What is known of the
 * event fills the title and the second line; where it is missing, the row falls back on how the
 * submission was made.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BEACON_LIFECYCLE, type BeaconLifecycleStage, lifecycleOf } from '@/beacon/lifecycle';
import { formatSpottedAt } from '@/beacon/mine/spotted-at';
import { type BeaconIdentity } from '@/beacon/useBeaconHistory';
import { formatBeaconDay } from '@/beacon/when/beacon-days';
import { lineOf } from '@/common/line-of';
import { SALTMERE_TIME_ZONE } from '@/common/zoned-time';
import { type MyBeacon } from '@/data/beacons/beacon-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { type ColorRole, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * The options are passed for typed submissions alone; a photo's row calls this with the id and
 * nothing else.
 */
export type OpenBeacon = (submissionId: string, options?: { typed: boolean }) => void;

interface BeaconRowProps {
  beacon: MyBeacon;
  /**
   * Null while nothing is known of the event. The title then comes from plainTitle and the line
   * for day and place is left out.
   */
  identity: BeaconIdentity | null;
  thumbnail?: ReactNode;
  onOpen?: OpenBeacon;
}

/**
 * Any mode other than 'typed' and 'camera' counts as a chosen photo.
 */
function plainTitle({ captureMode }: MyBeacon): string {
  if (captureMode === 'typed') return 'Details you added';
  return captureMode === 'camera' ? 'Photo taken' : 'Photo chosen';
}

/**
 * The day is formatted only when there is one, so an absent date reaches lineOf as it is instead
 * of going through the formatter.
 */
function whereLine({ date, place }: BeaconIdentity): string {
  return lineOf(date && formatBeaconDay(date), place);
}

/**
 * Returns background and text colour as a pair, since they must fit each other. An unusable photo
 * is tested first: its needsYou is false, so the table alone would give it the same quiet colours
 * as a live event.
 */
function pillColors(stage: BeaconLifecycleStage): [fill: ColorRole, ink: ColorRole] {
  if (stage === 'unusable') return ['urgentSurface', 'onUrgentSurface'];
  return BEACON_LIFECYCLE[stage].needsYou
    ? ['beaconContainer', 'beaconAction']
    : ['accentSurface', 'text'];
}

export function BeaconRow({ beacon, identity, thumbnail, onOpen }: BeaconRowProps) {
  const colors = useSaltmereColors();
  const { id, createdAt } = beacon;
  const typed = beacon.captureMode === 'typed';
  const stage = lifecycleOf(beacon.status);
  const [fill, ink] = pillColors(stage);
  const where = identity && whereLine(identity);
  // A row opens when there is a handler and the photo was usable. The hint, the role and the press
  // handler all follow this one value, so a row that does nothing isn't announced as a button.
  const opens = onOpen !== undefined && stage !== 'unusable';

  // For a typed submission without an identity the title reads "Details you added" and the time is
  // worded with "Added"; a photo from the camera gives "Photo taken" and "Spotted".
  return (
    <ButtonFrame
      accessibilityHint={opens ? 'Opens this Vedude' : undefined}
      accessibilityRole={opens ? 'button' : 'none'}
      onPress={opens ? () => (typed ? onOpen(id, { typed }) : onOpen(id)) : undefined}
      style={[styles.row, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID={`my-beacon-${id}`}
    >
      {thumbnail}
      <View style={styles.words}>
        <Text lines={2} testID={`my-beacon-title-${id}`} type="heading">
          {identity?.event ?? plainTitle(beacon)}
        </Text>
        {where ? (
          <Text color="textMuted" lines={2} testID={`my-beacon-where-${id}`} type="meta">
            {where}
          </Text>
        ) : null}
        <View style={styles.status}>
          <View
            style={[styles.pill, { backgroundColor: colors[fill] }]}
            testID={`my-beacon-status-${id}`}
          >
            <Text color={ink} style={styles.stage} type="caption">
              {BEACON_LIFECYCLE[stage].label}
            </Text>
          </View>
          <Text color="textMuted" testID={`my-beacon-spotted-${id}`} type="caption">
            {formatSpottedAt(createdAt, !identity, SALTMERE_TIME_ZONE, typed ? 'Added' : 'Spotted')}
          </Text>
        </View>
      </View>
    </ButtonFrame>
  );
}

/**
 * The words take the width that the thumbnail leaves. In the status line the pill may shrink and
 * the time may wrap below it, so a long label or large text doesn't push anything out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
    padding: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  words: { flex: 1, gap: Spacing.one },
  status: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Spacing.two,
    rowGap: Spacing.one,
  },
  pill: {
    flexShrink: 1,
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.half,
    // Round on one line; on two, a pill's ends would cut into the words.
    borderRadius: SaltmereRadius.card,
  },
  stage: { fontWeight: '700' },
});
