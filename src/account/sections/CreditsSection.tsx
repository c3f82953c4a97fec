import { Image, StyleSheet, Text, View } from 'react-native';

import { sharpImage } from '@/design/paint/sharp-image';
import { Section } from '@/design/parts/Section';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { TMDB_NOTICE } from '@/movies/tmdb-notice';

export function CreditsSection() {
  const colors = useSaltmereColors();
  return (
    <Section title="Credits">
      <View style={styles.credit}>
        <Image
          accessibilityLabel="The Movie Database (TMDB) logo"
          accessibilityRole="image"
          accessible
          resizeMode="contain"
          source={sharpImage(require('@assets/images/tmdb-logo.png'))}
          style={styles.logo}
          testID="account-credits-tmdb-logo"
        />
        <Text style={[styles.text, { color: colors.textMuted }]} testID="account-credits-tmdb">
          {`Movie details and images on Movies come from TMDB. ${TMDB_NOTICE}`}
        </Text>
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  credit: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  logo: { width: 33, height: 24 },
  text: { ...SaltmereType.caption, flex: 1 },
});
