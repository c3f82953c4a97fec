/*
 * Lays out the brand artwork for viewing side by side: the masthead pieces on the anchor ground,
 * then the lighthouse symbol and the lockups. Components are shown at several sizes and tones,
 * while plain image files go through the local Art helper.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import {
  type BrandImage,
  LOCKUP_MONO,
  LOCKUP_PRIMARY,
  MASTHEAD_LOCKUP_COMPACT,
  MASTHEAD_SCENE,
  sizeFor,
  SPLASH_MARK,
} from '@/design/brand/brand-images';
import { BrandLockup } from '@/design/brand/BrandLockup';
import { HarborBadge } from '@/design/brand/HarborBadge';
import { LighthouseSymbol } from '@/design/brand/LighthouseSymbol';
import { MastheadBrand } from '@/design/brand/MastheadBrand';
import { MastheadLighthouse } from '@/design/brand/MastheadLighthouse';
import { Sample, SampleRow, Specimen } from '@/design/kit/Specimen';
import { SaltmereRadius, Spacing } from '@/design/tokens';

/**
 * Fills the handlers, so pressing a sample does nothing.
 */
const nothing = () => {};

/**
 * The masthead brand appears twice, once with three handlers and once with search alone, to show
 * how it looks without the other two. Names such as "18" and "72, faint" are written by hand and
 * must be changed along with the props they describe. The second symbol sample passes no height,
 * so its name "28" holds only while that is the component's default.
 */
export function BrandSamples() {
  return (
    <>
      <Specimen ground="anchor" title="Masthead brand" wide>
        <MastheadBrand onOpenForecast={nothing} onOpenSearch={nothing} onOpenTideWatch={nothing} />
        <MastheadBrand onOpenSearch={nothing} />
        <SampleRow>
          <BrandLockup />
          <BrandLockup variant="compact" />
          <HarborBadge accessibilityLabel="Saltmere" size={36} />
          <HarborBadge accessibilityLabel="Saltmere" size={44} />
          <MastheadLighthouse />
        </SampleRow>
        <Art height={32} image={MASTHEAD_LOCKUP_COMPACT} />
        <Art height={70} image={MASTHEAD_SCENE} />
        <Art height={140} image={SPLASH_MARK} />
      </Specimen>
      <Specimen title="Lighthouse symbol">
        <SampleRow>
          <Sample name="18">
            <LighthouseSymbol height={18} />
          </Sample>
          <Sample name="28">
            <LighthouseSymbol />
          </Sample>
          <Sample name="title, on light">
            <BrandLockup tone="onLight" />
          </Sample>
          <Sample name="72, faint">
            <LighthouseSymbol height={72} opacity={0.32} />
          </Sample>
        </SampleRow>
        <View style={styles.paper}>
          <Art height={110} image={LOCKUP_PRIMARY} />
          <Art height={60} image={LOCKUP_MONO} />
        </View>
      </Specimen>
    </>
  );
}

/**
 * Only the height is chosen here; sizeFor works out the style from the image and that height.
 * contain keeps the whole picture in view without stretching it. The label is empty because the
 * art is only on show.
 */
function Art({ image, height }: { image: BrandImage; height: number }) {
  return (
    <Image
      accessibilityLabel=""
      contentFit="contain"
      source={image.source}
      style={sizeFor(image, height)}
    />
  );
}

/**
 * The paper is a fixed white, not a colour from the theme, so the lockups on it keep the same
 * ground whatever the colours around them.
 */
const styles = StyleSheet.create({
  paper: {
    alignItems: 'center',
    gap: Spacing.three,
    padding: Spacing.three,
    borderRadius: SaltmereRadius.tile,
    backgroundColor: '#FFFFFF',
  },
});
