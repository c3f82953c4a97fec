/*
 * Draws the source section: the page or post the event came from, the folded list of mentions, a
 * note for social finds and any extra children. The stored address is first turned into a link; if
 * that fails, a sentence takes the place of the origin block and the rest still renders. Origin
 * shows the host and the link, with the title and captured time between them when they exist.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SOCIAL_FIND_NOTE, socialFindAttribution } from '@/cards/social-find-words';
import { type SourceLink, sourceLinkFor } from '@/common/web-addresses';
import { eventTimeZone } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type EventSourceLink } from '@/data/events/event-sources-repository';
import { Text } from '@/design/Text';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { Field } from '@/event-page/information/Field';
import { OutsideLink } from '@/event-page/OutsideLink';
import { Section } from '@/event-page/Section';
import { formatCapturedAt } from '@/event-page/sources/captured-line';
import { SourceMentions } from '@/event-page/sources/SourceMentions';
import { WebsiteMark } from '@/event-page/sources/WebsiteMark';

interface SourcePreviewProps {
  event: Event;
  /**
   * Independent of the event's own link. The heading counts them from two up, the same limit at
   * which SourceMentions offers its toggle; with one or none it reads just "Source".
   */
  mentions?: readonly EventSourceLink[];
  children?: ReactNode;
}

/** Where the event's details were found. */
export function SourcePreview({ event, mentions = [], children }: SourcePreviewProps) {
  // The host shown and the address opened both come from this result, not from the raw field, so
  // what is announced and what is opened belong together.
  const link = sourceLinkFor(event.sourcePostUrl);
  return (
    <Section testID="event-source">
      <Field label={mentions.length > 1 ? `Sources · ${mentions.length} mentions` : 'Source'}>
        <View style={styles.column}>
          {link ? (
            <Origin event={event} link={link} />
          ) : (
            <Text color="textMuted" type="meta">
              This event was listed without a link to its original source.
            </Text>
          )}
          <SourceMentions mentions={mentions} />
          {event.socialFind && (
            <Text color="textMuted" type="meta">
              {SOCIAL_FIND_NOTE}
            </Text>
          )}
          {children}
        </View>
      </Field>
    </Section>
  );
}

/** The post or page that the event was taken from. */
function Origin({ event, link }: { event: Event; link: SourceLink }) {
  const colors = useSaltmereColors();
  const { socialFind, sourceTitle, sourceCapturedAt } = event;
  // A social find doesn't fall back to sourceTitle, even if its attribution comes out empty; an
  // empty or missing title leaves the line out.
  const title = socialFind ? socialFindAttribution(socialFind) : sourceTitle;
  // The event's zone is passed on because formatCapturedAt would otherwise use its default zone,
  // which can shift the hour and even the day.
  const captured = formatCapturedAt(sourceCapturedAt, eventTimeZone(event));
  const action = socialFind ? 'View original post' : 'View original source';
  return (
    <View style={[styles.origin, { borderLeftColor: colors.accentStrong }]}>
      <WebsiteMark />
      <View style={styles.words}>
        <Text color="textMuted" lines={1} type="meta">
          {link.host}
        </Text>
        {title ? (
          <Text lines={2} style={styles.title}>
            {title}
          </Text>
        ) : null}
        {captured && (
          <Text color="textMuted" type="caption">
            {captured}
          </Text>
        )}
        <OutsideLink
          accessibilityHint={`Opens ${link.host}`}
          accessibilityLabel={action}
          label={`${action} ›`}
          testID="event-source-open"
          url={link.url}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: Spacing.two, paddingTop: Spacing.one },
  origin: { flexDirection: 'row', gap: Spacing.two, borderLeftWidth: 3, paddingLeft: Spacing.two },
  words: { flex: 1, gap: Spacing.half },
  title: { ...SaltmereType.body, fontWeight: '700' },
});
