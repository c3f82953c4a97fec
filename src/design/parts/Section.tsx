import { type ReactNode } from 'react';
import { View } from 'react-native';

import { partStyles } from '@/design/parts/part-styles';
import { SectionHeading } from '@/design/parts/SectionHeading';

interface SectionProps {
  title: string;
  testID?: string;
  children?: ReactNode;
}

/** What belongs together on a member’s page, under a small heading. */
export function Section({ title, testID, children }: SectionProps) {
  return (
    <View style={partStyles.stack} testID={testID}>
      <SectionHeading>{title}</SectionHeading>
      {children}
    </View>
  );
}
