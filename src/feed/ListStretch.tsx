import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';

import { type ListWindow } from '@/feed/useListWindow';

interface ListStretchProps {
  near: ListWindow;
  /** Between its rows. */
  gap: number;
  /** Makes the rows, for as long as they are needed. */
  children: () => ReactNode;
}

/** Some rows of a long list. Far from the view they leave only their height behind. */
export function ListStretch({ near, gap, children }: ListStretchProps) {
  const [place, setPlace] = useState<{ top: number; height: number } | null>(null);
  const far = place !== null && (place.top + place.height < near.top || place.top > near.bottom);

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.height === 0) return;
    setPlace((now) =>
      now?.top === layout.y && now.height === layout.height
        ? now
        : { top: layout.y, height: layout.height },
    );
  }

  return (
    <View onLayout={measure} style={far ? { height: place.height } : { gap }}>
      {far ? null : children()}
    </View>
  );
}
