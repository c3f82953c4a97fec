/*
 * Stacks a heading over whatever children it is given. The test id sits on the outer view, so it
 * covers the heading and the content together.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';

import { partStyles } from '@/design/parts/part-styles';
import { SectionHeading } from '@/design/parts/SectionHeading';

interface FriendsSectionProps {
  title: string;
  children: ReactNode;
  testID?: string;
}

export function FriendsSection({ title, children, testID }: FriendsSectionProps) {
  return (
    <View style={partStyles.stack} testID={testID}>
      <SectionHeading>{title}</SectionHeading>
      {children}
    </View>
  );
}
