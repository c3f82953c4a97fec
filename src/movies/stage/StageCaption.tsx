/*
 * Shows the current film under the poster shelf: its title, a row of facts and a progress bar with
 * its place in the list. The three rows have fixed heights, so going from a one-line title to a
 * two-line one doesn't move what stands below. The words shown are also joined into one string for
 * the live region hook, so the announcement follows the film passed in.
 */
import { useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { OutlinedTag } from '@/movies/films/OutlinedTag';
import {
  CAPTION_LINES,
  captionHeightFor,
  CONSOLE_FONT_CAP,
  stageFacts,
} from '@/movies/stage/stage-layout';
import { useLiveRegion } from '@/platform/accessibility/live-region';

/**
 * Spread on the texts and the tag alike. The row heights are computed for a font scale of at most
 * 1.3, so text allowed to grow further would no longer fit its row.
 */
const CAPPED = { maxFontSizeMultiplier: CONSOLE_FONT_CAP };

interface StageCaptionProps {
  film: NowPlayingFilm;
  index: number;
  count: number;
}

export function StageCaption({ film, index, count }: StageCaptionProps) {
  const colors = useSaltmereColors();
  // The initializer runs once, when the caption mounts, and later films reuse its heights. At a
  // font scale of 1.15 they are 56, 21 and 17.
  const [heights] = useState(() => captionHeightFor(PixelRatio.getFontScale()));
  // Missing facts are left out, so the first entry isn't necessarily the certification. That is
  // why the tag is drawn after comparing the value as well as the position: without a
  // certification the runtime comes first and stays plain text.
  const facts = stageFacts(film);
  // The index counts from 0 and the words from 1: index 1 of 20 reads "Film 2 of 20" and fills 10%
  // of the track. The count must be above 0, as the bar's width divides by it.
  const place = `Film ${index + 1} of ${count}`;
  useLiveRegion([film.title, ...facts, place].join(', '));

  return (
    <View accessibilityLiveRegion="polite" style={styles.caption} testID="movies-stage-caption">
      <View style={[styles.row, { height: heights.title }]}>
        <Text
          {...CAPPED}
          color="onAnchor"
          numberOfLines={2}
          style={styles.title}
          testID="movies-stage-title"
        >
          {film.title}
        </Text>
      </View>
      <View style={[styles.row, styles.facts, { height: heights.facts }]}>
        {facts.map((fact, turn) =>
          turn === 0 && fact === film.certification ? (
            <OutlinedTag {...CAPPED} key={turn}>
              {fact}
            </OutlinedTag>
          ) : (
            <Text
              {...CAPPED}
              color="onAnchorMuted"
              key={turn}
              numberOfLines={1}
              style={turn === facts.length - 1 && styles.lastFact}
              type="meta"
            >
              {fact}
            </Text>
          ),
        )}
      </View>
      <View
        accessibilityLabel={place}
        accessible
        style={[styles.row, styles.progress, { height: heights.count }]}
      >
        <View style={[styles.track, { backgroundColor: colors.anchorBorder }]}>
          <View
            style={{
              width: `${((index + 1) / count) * 100}%`,
              height: '100%',
              backgroundColor: colors.accentStrong,
            }}
            testID="movies-stage-progress"
          />
        </View>
        <Text {...CAPPED} color="onAnchorMuted" style={styles.count}>
          {`${index + 1} / ${count}`}
        </Text>
      </View>
    </View>
  );
}

/**
 * Just the last fact may shrink, so a long list of genres is cut with an ellipsis while the facts
 * before it stay whole. The line heights come from CAPTION_LINES, as the row heights do; change
 * them there to keep both in step.
 */
const styles = StyleSheet.create({
  caption: { marginTop: -Spacing.three + Spacing.one, paddingHorizontal: Spacing.three },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: {
    flexShrink: 1,
    fontSize: 21,
    lineHeight: CAPTION_LINES.title,
    fontWeight: '800',
    letterSpacing: -0.3,
    textAlign: 'center',
  },
  facts: { gap: Spacing.two + Spacing.half, overflow: 'hidden' },
  lastFact: { flexShrink: 1 },
  progress: { gap: Spacing.two, marginTop: Spacing.two + Spacing.half },
  track: { width: 96, height: 3, overflow: 'hidden', borderRadius: 2 },
  count: {
    fontSize: 11,
    lineHeight: CAPTION_LINES.count,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
  },
});
