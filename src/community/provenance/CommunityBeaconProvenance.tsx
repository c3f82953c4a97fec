/*
 * Draws the card that says how a member-posted event got its details and that Saltmere hasn’t
 * checked them. Whether the details were typed picks the texts and also decides if a contributor’s
 * link can appear. The trust, report and hide parts arrive as finished elements and are only given
 * their places, so the card loads and remembers nothing.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommunityBeaconMark } from '@/cards/CommunityBeaconMark';
import { type SourceLink, sourceLinkFor } from '@/common/web-addresses';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { openUrl } from '@/platform/outside/links';

/**
 * Has the same two fields as PHOTOGRAPHED, so the card can take either without asking again.
 */
const TYPED = {
  origin: 'A Saltmere member added these details.',
  disclaimer:
    'Saltmere hasn’t checked them. Plans change, so confirm with the venue if it matters.',
};

const PHOTOGRAPHED = {
  origin:
    'A Saltmere community member photographed a flyer for this event, Saltmere read it, and they checked the details before sharing it.',
  disclaimer:
    'Shared by the community, not checked by Saltmere. Plans change, so confirm with the venue if it matters.',
};

/**
 * Begins with a space because it is joined directly to the end of the photographed origin.
 */
const FLYER_SHOWN = ' The picture is the flyer they photographed.';

interface CommunityBeaconProvenanceProps {
  /**
   * Adds the sentence about the picture, and has no effect when the details were typed.
   */
  hasFlyer?: boolean;
  /** A member typed the details; else they were read from a flyer. */
  typed?: boolean;
  /**
   * Left out for a photographed event, even if one is given.
   */
  contributorLink?: string;
  /**
   * Gets a hairline above it whenever an element is passed, even one that draws nothing itself.
   * Pass nothing to leave the line out.
   */
  trust?: ReactNode;
  report?: ReactNode;
  hide?: ReactNode;
}

/** Where the details of an event come from that a member posted. */
export function CommunityBeaconProvenance(props: CommunityBeaconProvenanceProps) {
  const { hasFlyer, typed, contributorLink, trust, report, hide } = props;
  const { communityBorder: borderColor, communitySurface } = useSaltmereColors();
  // Leaving typed undefined gives the photographed wording.
  const { origin, disclaimer } = typed ? TYPED : PHOTOGRAPHED;
  // What is shown and opened is the result of sourceLinkFor, not the text the member gave. When
  // there is no result, the link is left out and the rest of the card stays.
  const link = typed ? sourceLinkFor(contributorLink) : null;
  return (
    <View
      style={[styles.card, { backgroundColor: communitySurface, borderColor }]}
      testID="community-beacon-section"
    >
      <CommunityBeaconMark />
      <Text type="body">{hasFlyer && !typed ? origin + FLYER_SHOWN : origin}</Text>
      <Text color="textMuted" type="meta">
        {disclaimer}
      </Text>
      {link && <ContributorLink {...link} />}
      {trust ? <View style={[styles.trust, { borderColor }]}>{trust}</View> : null}
      <View style={styles.links}>
        {report}
        {hide}
      </View>
    </View>
  );
}

/**
 * Names the host under the label, so a reader sees where the link leads before pressing it. A link
 * that fails to open is let go without a message; the catch keeps it from becoming an unhandled
 * rejection.
 */
function ContributorLink({ url, host }: SourceLink) {
  return (
    <ButtonFrame
      accessibilityHint={`Opens ${host}`}
      accessibilityRole="link"
      onPress={() => void openUrl(url).catch(() => {})}
      pressedStyle={styles.pressed}
      style={styles.link}
      testID="community-contributor-link"
    >
      <Text color="onAccentSurface" type="label">
        Link shared by the person who added this
      </Text>
      <Text color="textMuted" type="caption">
        {host}
      </Text>
    </ButtonFrame>
  );
}

/**
 * The link’s least height of 44 gives a finger enough room although its texts are small.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: Spacing.three,
    padding: Spacing.three,
    gap: Spacing.two,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  link: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  trust: { marginTop: Spacing.one, paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: Spacing.four,
    marginTop: Spacing.one,
  },
});
