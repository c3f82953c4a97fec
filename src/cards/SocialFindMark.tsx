/*
 * Marks an event as a social find, with a pill and, where it tells the reader more, a line saying
 * who posted it. The whole mark is one accessible element with its own spoken words, so a screen
 * reader does not go through the pieces one by one.
 */
import { StyleSheet, View } from 'react-native';

import { MARK_NAME } from '@/cards/card-measures';
import {
  postedByAddsSomething,
  socialFindAttribution,
  socialFindSpoken,
} from '@/cards/social-find-words';
import { type SocialFind } from '@/data/events/event';
import { Text } from '@/design/Text';
import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SocialFindMarkProps {
  socialFind: SocialFind;
  /** Where the event is: a poster of the same name is not named again. */
  placeName?: string;
  /** It has a line to itself, and may take a second one. */
  wraps?: boolean;
  /**
   * Also begins the poster's test id: `find` gives `find-poster`. Without it neither has one.
   */
  testID?: string;
}

/**
 * The spoken label is made from the social find alone, so it stays the same when the poster is
 * left out on screen.
 */
export function SocialFindMark({ socialFind, placeName, wraps, testID }: SocialFindMarkProps) {
  const colors = useSaltmereColors();
  // A find from Facebook shows its attribution even if the poster shares the place's name. For
  // others the comparison with `placeName` decides, and may leave the pill by itself.
  const showsPoster = socialFind.onFacebook || postedByAddsSomething(socialFind, placeName);
  return (
    <View
      accessible
      accessibilityLabel={socialFindSpoken(socialFind)}
      accessibilityRole="text"
      style={[styles.mark, wraps && styles.wrapping]}
      testID={testID}
    >
      <View
        style={[
          styles.pill,
          { backgroundColor: colors.accentSurface, borderColor: colors.accentStrong },
        ]}
      >
        <Text color="onAccentSurface" style={styles.label}>
          SOCIAL FIND
        </Text>
      </View>
      {showsPoster && (
        <Text
          color="textMuted"
          numberOfLines={1}
          style={[styles.poster, wraps && MARK_NAME]}
          testID={testID && `${testID}-poster`}
          type="caption"
        >
          {socialFindAttribution(socialFind)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 6 },
  wrapping: { flexWrap: 'wrap', rowGap: 4 },
  pill: { borderRadius: SaltmereRadius.pill, borderWidth: 1, paddingHorizontal: 7 },
  label: { fontSize: 10, fontWeight: '800', letterSpacing: 0.8, lineHeight: 14 },
  poster: { flexShrink: 1 },
});
