/*
 * Lists what is already known of an imported item as rows of label and value, with a link to its
 * post where one can be opened. The values are worded before rendering, and a null one still gets
 * its row, worded as not given, so the member sees the gap.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { LinkButton } from '@/business-connections/kit/LinkButton';
import { formatDayKey, formatLocalDate } from '@/business-connections/local-time';
import { itemTime } from '@/business-connections/page/item-words';
import { postOpener } from '@/business-connections/post-links';
import { type Surroundings } from '@/business-connections/useSurroundings';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type ImportItem } from '@/data/business/imports-records';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/**
 * The least width of the label column at normal text size. It is multiplied by the font scale, so
 * at 1.5 it becomes 84 and the values still line up. Being a minimum, it lets a longer label grow.
 */
const LABEL_WIDTH = 56;

interface KnownFactsProps extends Pick<Surroundings, 'openUrl' | 'timeZone'> {
  item: ImportItem;
}

export function KnownFacts({ item, openUrl, timeZone }: KnownFactsProps) {
  const { fontScale } = useWindowDimensions();
  // Without an opener the link is left out altogether, rather than shown as a button that does
  // nothing.
  const openPost = postOpener(item.postUrl, openUrl);
  // Each first entry serves as React key and as the end of a test id, so it must stay unique. The
  // event's day is a plain calendar day and takes no time zone, while the posting time is an
  // instant and is worded in the zone given.
  const facts = [
    ['title', COPY.knownTitle, item.title],
    ['date', COPY.knownDate, formatDayKey(item.localDate)],
    ['time', COPY.knownTime, itemTime(item)],
    ['place', COPY.knownPlace, item.placeName],
    ['posted', COPY.knownPosted, formatLocalDate(item.postedAt, timeZone)],
  ] as const;

  return (
    <Card testID="business-detail-known">
      <Text accessibilityRole="header" style={partStyles.strong}>
        {COPY.knownHeading}
      </Text>
      {facts.map(([name, label, value]) => (
        <View
          accessibilityLabel={`${label}: ${value ?? COPY.notGiven}`}
          accessible
          key={name}
          role="group"
          style={styles.fact}
        >
          <Aside style={{ minWidth: LABEL_WIDTH * fontScale }}>{label}</Aside>
          <Text
            color={value ? 'text' : 'textMuted'}
            style={styles.value}
            testID={`business-detail-known-${name}`}
            type="body"
          >
            {value ?? COPY.notGiven}
          </Text>
        </View>
      ))}
      {openPost ? (
        <LinkButton
          accessibilityHint="Opens Facebook"
          label={COPY.seePost}
          onPress={openPost}
          testID="business-detail-post"
        />
      ) : null}
    </Card>
  );
}

/**
 * The value takes the width left beside its label, so long text wraps within its own column.
 */
const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'baseline', gap: Spacing.two },
  value: { flex: 1 },
});
