/*
 * Shows the TMDB logo next to the notice that movie details and images come from there.
 */
import { Image, StyleSheet, View } from 'react-native';

import { sharpImage } from '@/design/paint/sharp-image';
import { Section } from '@/design/parts/Section';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { TMDB_NOTICE } from '@/movies/films/film-words';

export function CreditsSection() {
  // A plain Image is not an accessibility element, so accessible is set for the label to be read
  // out.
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
        <Text color="textMuted" style={styles.text} testID="account-credits-tmdb" type="caption">
          {`Movie details and images on Movies come from TMDB. ${TMDB_NOTICE}`}
        </Text>
      </View>
    </Section>
  );
}

/**
 * The logo is fitted into 33 by 24 without distortion, and flex gives the text the remaining
 * width, so it wraps beside the logo.
 */
const styles = StyleSheet.create({
  credit: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  logo: { width: 33, height: 24 },
  text: { flex: 1 },
});
