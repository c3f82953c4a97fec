/*
 * Lays out the head of a profile: a coloured band, the avatar overlapping its edge, then the
 * names, handle, facts, about text and actions in one centred column. It only displays what it is
 * given, and every part but the avatar and the name is left out when it has nothing to show.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type PhotoSource } from '@/data/backend/photo-source';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { FriendsGroup } from '@/friends/kit/FriendsGroup';
import { MemberAvatar } from '@/friends/kit/MemberAvatar';
import { StateTag } from '@/friends/kit/StateTag';
import { PROFILE_ABOUT } from '@/friends/profile/profile-words';

interface ProfileHeroProps {
  name: string;
  realName?: string | null;
  /**
   * Given without the '@', which is put in front when it is drawn.
   */
  handle?: string | null;
  photo?: PhotoSource | null;
  /**
   * Each string is also its React key, so no two facts of one profile may be the same.
   */
  facts?: readonly string[];
  about?: string | null;
  /**
   * Also the stem for the parts inside: 'my-profile-hero' gives 'my-profile-hero-avatar'. Without
   * it the parts get no id either.
   */
  testID?: string;
  /** The actions. */
  children?: ReactNode;
}

/** The card at the top of a profile, one’s own or another member’s. */
export function ProfileHero({
  name,
  realName,
  handle,
  photo,
  facts,
  about,
  testID,
  children,
}: ProfileHeroProps) {
  const colors = useSaltmereColors();
  // The parts are tested for being truthy, so an empty string hides one just as null does, and no
  // bare gap is left in the column. Null children drop the button row together with its margin.
  return (
    <FriendsGroup testID={testID}>
      <View style={[styles.band, { backgroundColor: colors.anchorSurface }]}>
        <View style={[styles.bar, { backgroundColor: colors.accentStrong }]} />
      </View>
      <View style={styles.body}>
        <View style={[styles.ring, { backgroundColor: colors.surface }]}>
          <MemberAvatar
            name={name}
            size={AVATAR}
            source={photo}
            testID={testID && `${testID}-avatar`}
          />
        </View>
        <View style={styles.names}>
          <Text accessibilityRole="header" lines={2} style={styles.centred} type="title">
            {name}
          </Text>
          {realName ? (
            <Text
              color="textMuted"
              style={styles.centred}
              testID={testID && `${testID}-real-name`}
              type="body"
            >
              {realName}
            </Text>
          ) : null}
        </View>
        {handle ? <StateTag label={`@${handle}`} /> : null}
        {facts?.map((fact) => (
          <Text key={fact} color="textMuted" style={styles.centred} type="meta">
            {fact}
          </Text>
        ))}
        {about ? (
          <View
            style={[styles.about, { backgroundColor: colors.workspace }]}
            testID={testID && `${testID}-about`}
          >
            <Text color="textMuted" style={styles.aboutLabel} type="caption">
              {PROFILE_ABOUT.toUpperCase()}
            </Text>
            <Text type="body">{about}</Text>
          </View>
        ) : null}
        {children ? <View style={[partStyles.buttonRow, styles.actions]}>{children}</View> : null}
      </View>
    </FriendsGroup>
  );
}

/**
 * Has to stay above styles, which reads it as the module loads. The component reads it only on
 * render.
 */
const AVATAR = 104;

/**
 * The ring is pulled up by half the avatar plus its own padding, 52 + Spacing.one, so the avatar's
 * centre lies on the band's lower edge. That holds only while body has no top padding. The bar is
 * 104 + 72 = 176 wide and reaches 36 past the avatar on each side.
 */
const styles = StyleSheet.create({
  band: { height: 84, alignItems: 'center', justifyContent: 'flex-end' },
  bar: { width: AVATAR + 72, height: 4, marginBottom: Spacing.two, borderRadius: 2 },
  body: { alignItems: 'center', gap: Spacing.two, padding: Spacing.three, paddingTop: 0 },
  ring: {
    marginTop: -(AVATAR / 2 + Spacing.one),
    padding: Spacing.one,
    borderRadius: SaltmereRadius.pill,
  },
  names: { alignSelf: 'stretch' },
  centred: { textAlign: 'center' },
  about: {
    alignSelf: 'stretch',
    gap: Spacing.half,
    marginTop: Spacing.one,
    padding: Spacing.three - Spacing.one,
    borderRadius: SaltmereRadius.tile,
  },
  aboutLabel: { fontWeight: '800', letterSpacing: 1 },
  actions: { justifyContent: 'center', marginTop: Spacing.one },
});
