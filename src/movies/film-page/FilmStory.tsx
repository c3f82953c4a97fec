/*
 * Shows a film's overview cut to a few lines, with a link that opens the rest. Whether the link is
 * needed is learned from the laid-out text, so it appears after the first layout.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { Text } from '@/design/Text';
import { SaltmereType } from '@/design/tokens';
import { FilmSection } from '@/movies/film-page/FilmSection';
import { countingLines } from '@/platform/line-count';

export const STORY_PREVIEW_LINES = 4;

export function FilmStory({ overview }: { overview: string }) {
  const [expanded, setExpanded] = useState(false);
  // Goes from false to true and not back; a new film gets a fresh state by remounting.
  const [long, setLong] = useState(false);
  return (
    <FilmSection testID="film-overview" title="The story">
      <View>
        <Text
          // A clamped text reports no more lines than it shows.
          {...countingLines(SaltmereType.body.lineHeight, (lines) => {
            // Four is the most a clamped text can report, so a story of exactly four lines also
            // gets the link, though nothing is hidden.
            if (lines >= STORY_PREVIEW_LINES) setLong(true);
          })}
          numberOfLines={expanded ? undefined : STORY_PREVIEW_LINES}
          testID="film-overview-text"
          type="body"
        >
          {overview}
        </Text>
        {long && !expanded && (
          <TextLink
            label="Read more"
            onPress={() => setExpanded(true)}
            onWorkspace
            testID="film-overview-more"
          />
        )}
      </View>
    </FilmSection>
  );
}
