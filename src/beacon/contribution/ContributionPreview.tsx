/*
 * Shows an event on a card before it is posted: who it is posted as at the top, the details below
 * a divider. It keeps no state and offers no action. Date and time go through the same formatters
 * as on the posted page, so the event reads alike before and after posting.
 */
import { StyleSheet, View } from 'react-native';

import {
  type ContributionDetails,
  formatContributionTime,
} from '@/beacon/contribution/contribution-details';
import { formatBeaconDay } from '@/beacon/when/beacon-days';
import { Eyebrow } from '@/design/form/Eyebrow';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * The name exists only on the business kind, so the code has to check kind before it reads one. A
 * member is shown in general words and not by name.
 */
export type ContributionPoster = { kind: 'member' } | { kind: 'business'; name: string };

interface ContributionPreviewProps {
  poster: ContributionPoster;
  details: ContributionDetails;
  description?: string | null;
  /**
   * Renames the outer card only. The test IDs inside are fixed, so two previews on one screen
   * would share them.
   */
  testID?: string;
}

/** An event before it is posted, as other people will see it. */
export function ContributionPreview({
  poster,
  details,
  description,
  testID = 'contribution-preview',
}: ContributionPreviewProps) {
  const { border } = useSaltmereColors();
  // Trimmed before it is tested, so a description of spaces alone leaves no empty line on the
  // card. Null and undefined both give undefined here and are left out the same way.
  const about = description?.trim();
  return (
    <Card testID={testID}>
      <View style={styles.block} testID="contribution-preview-poster">
        <Eyebrow>Posting as</Eyebrow>
        <Text type="heading">{poster.kind === 'business' ? poster.name : 'A Saltmere member'}</Text>
        <Text color="accentText" type="label">
          {poster.kind === 'business' ? 'Business' : 'Virevedur Ediviz'}
        </Text>
      </View>
      <View style={[styles.divider, { backgroundColor: border }]} />
      <View style={styles.block}>
        <Eyebrow>What people will see</Eyebrow>
        <Text accessibilityRole="header" testID="contribution-preview-title" type="eventTitle">
          {details.title}
        </Text>
        <Text testID="contribution-preview-date" type="body">
          {formatBeaconDay(details.date)}
        </Text>
        <Text testID="contribution-preview-time" type="body">
          {formatContributionTime(details.startTime, details.endTime)}
        </Text>
        <Text testID="contribution-preview-place" type="body">
          {details.place}
        </Text>
        {about ? (
          <Text color="textMuted" testID="contribution-preview-description" type="body">
            {about}
          </Text>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * hairlineWidth is the thinnest line the screen can draw, so the divider needs its colour from the
 * theme to be seen at all.
 */
const styles = StyleSheet.create({
  block: { gap: Spacing.one },
  divider: { height: StyleSheet.hairlineWidth, marginVertical: Spacing.one },
});
