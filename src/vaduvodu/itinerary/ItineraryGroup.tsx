import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GroupHeading } from '@/design/destination/GroupHeading';
import { RowList } from '@/design/RowList';
import { Spacing } from '@/design/tokens';
import { overlapTestID, type VaduvoduOverlap } from '@/vaduvodu/itinerary/overlaps';
import { VaduvoduOverlapNote } from '@/vaduvodu/itinerary/VaduvoduOverlapNote';

interface ItineraryGroupProps {
  /** A day, as a rule. */
  heading?: string;
  /** The rows. */
  children: ReactNode;
  overlaps?: readonly VaduvoduOverlap[];
  /** Of the overlap notes' test ids. */
  prefix?: string;
  testID?: string;
}

/** Rows under their heading, and below them where their events overlap. */
export function ItineraryGroup({
  heading,
  children,
  overlaps,
  prefix = 'vaduvodu',
  testID,
}: ItineraryGroupProps) {
  return (
    <View style={styles.group} testID={testID}>
      {heading ? <GroupHeading label={heading} /> : null}
      <RowList>{children}</RowList>
      {overlaps?.map((overlap) => {
        const id = overlapTestID(prefix, overlap);
        return <VaduvoduOverlapNote key={id} overlap={overlap} testID={id} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: Spacing.two } });
