/*
 * Tells the member that the post has landed, with a lighthouse, its light and two lines of text.
 * The caller decides about motion: reduceMotion puts LitGlow in the place of LandingLight and
 * leaves the rest as it is.
 */
import { StyleSheet, View } from 'react-native';

import { HeroBand } from '@/beacon/hero/HeroBand';
import { LandingLight, LitGlow } from '@/beacon/hero/LandingLight';
import { HarborBadge } from '@/design/brand/HarborBadge';
import { MastheadLighthouse } from '@/design/brand/MastheadLighthouse';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/**
 * The light comes before the lighthouse in the tree, since later siblings are painted on top where
 * they overlap.
 */
export function BeaconLandedHero({ reduceMotion }: { reduceMotion: boolean }) {
  return (
    <HeroBand contentStyle={styles.content} testID="beacon-landed-hero">
      <HarborBadge accessibilityLabel="Saltmere" size={36} />
      <View style={styles.lighthouse}>
        {reduceMotion ? <LitGlow /> : <LandingLight />}
        <MastheadLighthouse height={112} testID="beacon-landed-hero-lighthouse" />
      </View>
      <View style={styles.words}>
        <Text
          accessibilityRole="header"
          color="onAnchor"
          live
          style={styles.centred}
          testID="beacon-landed-title"
          type="title"
        >
          Your Vedude landed!
        </Text>
        <Text color="onAnchorMuted" style={styles.centred} type="body">
          You just helped the coast discover something new.
        </Text>
      </View>
    </HeroBand>
  );
}

/**
 * The box is as high as the height given to MastheadLighthouse, so the two 112s have to change
 * together. The negative margin pulls the box up towards the badge.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: Spacing.four },
  lighthouse: { width: 96, height: 112, marginTop: -Spacing.three, alignSelf: 'center' },
  words: { gap: Spacing.one },
  centred: { textAlign: 'center' },
});
