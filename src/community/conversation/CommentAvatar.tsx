/*
 * Draws the round picture beside a comment: the author's avatar when the comment has a name,
 * otherwise a person symbol in a circle of the same size.
 */
import { StyleSheet, View } from 'react-native';

import { COMMUNITY_ICONS } from '@/community/community-icons';
import { type EventComment } from '@/data/community/event-comment';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { SymbolIcon } from '@/design/Symbol';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { MemberAvatar } from '@/friends/kit/MemberAvatar';
import { usePhotoSource } from '@/friends/usePhotoSource';

interface CommentAvatarProps {
  comment: EventComment;
  size: number;
  photos: ProfilePhotoRepository | null;
}

export function CommentAvatar({ comment, size, photos }: CommentAvatarProps) {
  const colors = useSaltmereColors();
  // Stands before the branch because hooks must run in the same order on each render, also for a
  // comment without a name.
  const source = usePhotoSource(photos, comment.authorPhoto);
  const testID = `community-avatar-${comment.id}`;
  if (comment.authorName !== null) {
    return <MemberAvatar name={comment.authorName} size={size} source={source} testID={testID} />;
  }
  // Border and symbol grow with the circle: size 40 gives a border of 2, the least there is, and a
  // symbol of 22; size 72 gives 3 and 40.
  return (
    <View
      style={[
        styles.circle,
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          borderWidth: Math.max(2, Math.round(size / 24)),
          borderColor: colors.anchor,
          backgroundColor: colors.accentSurface,
        },
      ]}
      testID={`${testID}-anonymous`}
    >
      <SymbolIcon
        color={colors.accentText}
        names={COMMUNITY_ICONS.person}
        size={Math.round(size * 0.55)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center' } });
