/*
 * Turns a member's photo reference into an image source and draws it at 40. The name goes along
 * too, so the avatar has an initial to fall back on.
 */
import { type Named, shownName } from '@/data/members/member-names';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { MemberAvatar } from '@/friends/kit/MemberAvatar';
import { usePhotoSource } from '@/friends/usePhotoSource';

interface RowAvatarProps {
  member: Named & { photo?: string | null };
  photos: ProfilePhotoRepository | null;
}

export function RowAvatar({ member, photos }: RowAvatarProps) {
  const source = usePhotoSource(photos, member.photo);
  return <MemberAvatar name={shownName(member)} size={40} source={source} />;
}
