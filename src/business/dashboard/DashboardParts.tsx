/*
 * Provides two layout wrappers without state: one stacks a heading above its children, the other
 * sets links in a row that wraps.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { partStyles } from '@/design/parts/part-styles';
import { SectionHeading } from '@/design/parts/SectionHeading';
import { Spacing } from '@/design/tokens';

interface DashboardSectionProps {
  heading: string;
  testID: string;
  children: ReactNode;
}

export function DashboardSection({ heading, testID, children }: DashboardSectionProps) {
  return (
    <View style={partStyles.stack} testID={testID}>
      <SectionHeading>{heading}</SectionHeading>
      {children}
    </View>
  );
}

export function LinkRow({ children }: { children: ReactNode }) {
  return <View style={styles.links}>{children}</View>;
}

/**
 * The negative vertical margin pulls whatever is above and below closer by `Spacing.two`, so a
 * change to it also moves the neighbours of the row.
 */
const styles = StyleSheet.create({
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: Spacing.three,
    marginVertical: -Spacing.two,
  },
});
