import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFeedArt } from '@/cards/art/useFeedArt';
import { type Event } from '@/data/events/event';
import { icon } from '@/design/symbol-names';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { HERO_BAND_HEIGHT, SHEET_OVERLAP } from '@/event-page/hero/hero-layout';
import { HeroAtmosphere } from '@/event-page/hero/HeroAtmosphere';
import { HeroControl } from '@/event-page/hero/HeroControl';
import { HeroStage } from '@/event-page/hero/HeroStage';

interface EventHeroProps {
  event: Event;
  onBack: () => void;
  /** Stand at the end of the band. */
  controls: ReactNode;
  /** Told when the full-screen flyer covers the page, and when it no longer does. */
  onFlyerLens?: (open: boolean) => void;
}

/** The top of an event's page: its art, and the round controls above it. */
export function EventHero({ event, onBack, controls, onFlyerLens }: EventHeroProps) {
  const colors = useSaltmereColors();
  const { top } = useSafeAreaInsets();
  const art = useFeedArt(event, 'detail');
  return (
    <View
      style={[styles.hero, { backgroundColor: colors.anchor, paddingTop: top }]}
      testID={`event-hero-${event.id}`}
    >
      <HeroAtmosphere art={art} event={event} />
      <View style={styles.band} testID="event-hero-band">
        <HeroControl
          accessibilityLabel="Back"
          icon={icon('chevron.left', 'arrow_back')}
          onPress={onBack}
          testID="event-back"
        />
        <View style={styles.controls}>{controls}</View>
      </View>
      <HeroStage art={art} event={event} onFlyerLens={onFlyerLens} />
    </View>
  );
}

/** The sheet's round corners reach further down than it lies over the hero. */
const CORNER_DEPTH = SaltmereRadius.card + Spacing.two - SHEET_OVERLAP;

const styles = StyleSheet.create({
  hero: {
    overflow: 'hidden',
    marginBottom: -CORNER_DEPTH,
    paddingBottom: Spacing.three + SHEET_OVERLAP + CORNER_DEPTH,
  },
  band: {
    height: HERO_BAND_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Spacing.three,
  },
  controls: { flexDirection: 'row', gap: Spacing.two },
});
