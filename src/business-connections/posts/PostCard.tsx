/*
 * Shows one post: its time, its words, a row of pictures, the attachments that have only words,
 * and a button that opens it on Facebook. Each part is left out when the post has nothing for it,
 * and a post with no words, pictures or attachments gets a line that says so. Pictures that fail
 * to load are remembered by the card and dropped from the row. `PostWords` keeps its own state to
 * cut a long message and open it again.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { type LayoutChangeEvent, PixelRatio, StyleSheet, View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { importStyles } from '@/business-connections/kit/import-styles';
import { LinkButton } from '@/business-connections/kit/LinkButton';
import { formatLocalDateTime } from '@/business-connections/local-time';
import { postOpener } from '@/business-connections/post-links';
import {
  picturesOf,
  POST_PREVIEW_LINES,
  seemLong,
  wordAttachmentsOf,
} from '@/business-connections/posts/post-content';
import { PostBox } from '@/business-connections/posts/PostBox';
import { type Surroundings } from '@/business-connections/useSurroundings';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { type Observation } from '@/data/business/connection-records';
import { reachable } from '@/data/business/local-page-service';
import { PillButton } from '@/design/buttons/PillButton';
import { ScrollRow } from '@/design/scrolling/ScrollRow';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface PostCardProps extends Pick<Surroundings, 'openUrl' | 'timeZone'> {
  post: Observation;
}

export function PostCard({ post, openUrl, timeZone }: PostCardProps) {
  const { border } = useSaltmereColors();
  // Addresses of pictures that failed to load. An address is enough to tell them apart, and to
  // serve as the key in the row, because `picturesOf` gives each one once.
  const [broken, setBroken] = useState<string[]>([]);
  const { postId, message } = post;
  // Without a formatted time the card says so through `noPostTime`, so the first line is never
  // blank.
  const posted = formatLocalDateTime(post.createdTime, timeZone);
  // A message of nothing but spaces or line breaks counts as none. Otherwise the message is kept
  // just as written, since trimming serves only the test.
  const words = message?.trim() ? message : null;
  const pictures = picturesOf(post);
  // Turns false when the last picture has failed. The whole row then goes, and a post with nothing
  // else to show falls back to `emptyPost`.
  const hasPicture = pictures.some(({ url }) => !broken.includes(url));
  const attachments = wordAttachmentsOf(post);
  // Undefined when the post has no https address, and the button is then left out.
  const open = postOpener(post.permalinkUrl, openUrl);

  // Numbers and test ids in the picture row count the failed pictures too. If the second of three
  // fails, the others remain "Picture 1 of 3" and "Picture 3 of 3", so nothing is renumbered while
  // pictures load.
  return (
    <PostBox testID={`post-${postId}`}>
      <Aside testID={`post-time-${postId}`}>{posted ? `Posted ${posted}` : COPY.noPostTime}</Aside>
      {words ? <PostWords postId={postId} words={words} /> : null}
      {hasPicture ? (
        <ScrollRow contentContainerStyle={importStyles.section} testID={`post-pictures-${postId}`}>
          {pictures.map(({ url, title }, index) =>
            broken.includes(url) ? null : (
              <Image
                accessibilityLabel={`Picture ${index + 1} of ${pictures.length}${title ? `: ${title}` : ''}`}
                accessible
                cachePolicy="memory"
                contentFit="cover"
                key={url}
                onError={() => setBroken((before) => [...before, url])}
                source={{ uri: reachable(url) }}
                style={[styles.picture, { backgroundColor: border }]}
                testID={`post-picture-${postId}-${index}`}
              />
            ),
          )}
        </ScrollRow>
      ) : null}
      {attachments.map(({ title, description }, index) => (
        <View
          key={index}
          style={[styles.attachment, { borderLeftColor: border }]}
          testID={`post-attachment-${postId}-${index}`}
        >
          {title?.trim() ? <Text type="label">{title}</Text> : null}
          {description?.trim() ? <Aside numberOfLines={3}>{description}</Aside> : null}
        </View>
      ))}
      {!words && !hasPicture && attachments.length === 0 ? <Aside>{COPY.emptyPost}</Aside> : null}
      {open ? (
        <View style={importStyles.start}>
          <PillButton
            accessibilityHint="Opens this post on Facebook"
            label={COPY.openOnFacebook}
            onPress={open}
            role="link"
            testID={`post-open-${postId}`}
          />
        </View>
      ) : null}
    </PostBox>
  );
}

/**
 * Shows the message in full, or its first `POST_PREVIEW_LINES` lines with a button to open and
 * close it. `long` decides whether there is a button at all, and `expanded` which of the two
 * states it is in.
 */
function PostWords({ postId, words }: { postId: string; words: string }) {
  // Starts from a guess on the text itself, so that a plainly long message is cut from its first
  // layout. After that `long` can only turn true: a cut text measures no more than the preview's
  // lines, and setting it back to false from that would make it flip to and fro.
  const [long, setLong] = useState(() => seemLong(words));
  const [expanded, setExpanded] = useState(false);

  // Cut text doesn't tell how many lines it has, so it is cut only once it has proved long.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // The measured height grows with the reader's font size, so the height of a line must be
    // scaled likewise. Were the line height 24 and the font scale 1.5, a line would take 36, and a
    // text 252 high would be 7 lines, one over the limit of 6. Rounding absorbs the small
    // fractions that layout adds.
    const line = SaltmereType.body.lineHeight * PixelRatio.getFontScale();
    if (Math.round(layout.height / line) > POST_PREVIEW_LINES) setLong(true);
  };

  return (
    <>
      <Text
        numberOfLines={long && !expanded ? POST_PREVIEW_LINES : undefined}
        onLayout={measure}
        selectable
        testID={`post-message-${postId}`}
        type="body"
      >
        {words}
      </Text>
      {long ? (
        <LinkButton
          accessibilityRole="button"
          aria-expanded={expanded}
          hitSlop={{ top: 12, bottom: 12, left: 8, right: 8 }}
          label={expanded ? COPY.showLess : COPY.showMore}
          onPress={() => setExpanded(!expanded)}
          testID={`post-expand-${postId}`}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: 96, height: 96, borderRadius: SaltmereRadius.tile },
  attachment: { gap: Spacing.half, paddingLeft: Spacing.two, borderLeftWidth: 3 },
});
