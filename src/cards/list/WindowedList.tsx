import { Fragment, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import {
  type Chunk,
  layOutChunks,
  type ListSection,
  type ListWindow,
} from '@/cards/list/list-layout';
import { type ListJump } from '@/cards/list/useListJump';
import { useMountedChunks } from '@/cards/list/useMountedChunks';
import { Spacing } from '@/design/tokens';

const SCREENFUL_ROWS = 8;

interface WindowedListProps<Item> {
  sections: readonly ListSection<Item>[];
  renderItem: (item: Item, index: number) => ReactNode;
  /** Stands in for the height of a row that has not been mounted yet. */
  estimatedRowHeight: number;
  /** From `useListWindow`; without it every row is mounted. */
  window?: ListWindow;
  /** From `useListJump`. */
  jump?: ListJump | null;
  /** Another list begins with its first screenful, as does one that was empty. */
  listKey?: string | null;
  /** How many rows that screenful is, where less than a screen is left for them. */
  firstRows?: number;
  gap?: number;
  sectionGap?: number;
}

/** A long list inside a scroll view. Rows far from the view leave only their height behind. */
export function WindowedList<Item extends { id: string }>(props: WindowedListProps<Item>) {
  const isEmpty = props.sections.every(({ items, header }) => items.length === 0 && !header);
  return isEmpty ? null : <Sections {...props} />;
}

function Sections<Item extends { id: string }>({
  sections,
  renderItem,
  estimatedRowHeight,
  window,
  jump,
  listKey,
  firstRows = SCREENFUL_ROWS,
  gap = Spacing.three,
  sectionGap = Spacing.four,
}: WindowedListProps<Item>) {
  const [heights, setHeights] = useState<Record<string, number>>({});
  const layout = layOutChunks(sections, heights, { estimatedRowHeight, gap, sectionGap });

  // During a jump the window waits at the target, or the rows on the way would all be mounted.
  const target = jump ? sections.findIndex(({ key }) => key === jump.section) : -1;
  const targetTop = layout[target]?.[0]?.top ?? 0;
  const seen = window && jump ? { ...window, offset: targetTop } : window;
  const { mounted, rowLimit } = useMountedChunks(layout.flat(), seen, listKey, firstRows);

  const targetView = useRef<View>(null);
  const follow = useEffectEvent(() => targetView.current && jump?.follow(targetView.current));
  // The target moves as the rows above it trade their estimate for a measured height.
  useEffect(() => void follow(), [jump?.id, target, targetTop]);

  function measure({ key }: Chunk, height: number) {
    // A page that the browser hides has no height.
    if (height === 0) return;
    setHeights((now) =>
      Math.abs((now[key] ?? 0) - height) < 0.5 ? now : { ...now, [key]: height },
    );
  }

  return (
    <View style={{ gap: sectionGap }}>
      {sections.map(({ key, items, header, testID }, index) => {
        const chunks = layout[index]!;
        const shown = chunks.filter((chunk) => mounted.has(chunk));
        const from = shown[0] ? chunks.indexOf(shown[0]) : 0;
        return (
          <View
            collapsable={false}
            key={key}
            ref={index === target ? targetView : undefined}
            style={{ gap }}
            testID={testID}
          >
            <Spacer chunks={chunks.slice(0, from)} />
            {shown.map((chunk) => (
              <View
                key={chunk.start}
                onLayout={({ nativeEvent }) => measure(chunk, nativeEvent.layout.height)}
                style={{ gap }}
              >
                {chunk.start === 0 ? header : null}
                {items
                  .slice(chunk.start, Math.min(chunk.end, chunk.start + rowLimit))
                  .map((item, row) => (
                    <Fragment key={item.id}>{renderItem(item, chunk.start + row)}</Fragment>
                  ))}
              </View>
            ))}
            <Spacer chunks={chunks.slice(from + shown.length)} />
          </View>
        );
      })}
    </View>
  );
}

/** Takes the room of neighbouring chunks that are not mounted. */
function Spacer({ chunks }: { chunks: readonly Chunk[] }) {
  const [first] = chunks;
  return first ? <View style={{ height: chunks.at(-1)!.bottom - first.top }} /> : null;
}
