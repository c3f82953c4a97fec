import { type ComponentProps } from 'react';

import { type MemberCard } from '@/data/members/member-records';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { MemberRow } from '@/friends/kit/MemberRow';
import { RowAvatar } from '@/friends/kit/RowAvatar';

/** What gives the rows of a page their photos, and lets them open profiles. */
export interface PhotoKit {
  photos: ProfilePhotoRepository | null;
  onOpenMember?: (memberRef: string) => void;
}

interface ProfileRowProps extends Omit<ComponentProps<typeof MemberRow>, 'avatar' | 'onOpen'> {
  member: MemberCard;
  kit?: PhotoKit;
}

/** A member’s row with their photo, which opens their profile. */
export function ProfileRow({ kit, member, ...row }: ProfileRowProps) {
  const onOpenMember = kit?.onOpenMember;
  return (
    <MemberRow
      {...row}
      avatar={kit && <RowAvatar member={member} photos={kit.photos} />}
      member={member}
      onOpen={onOpenMember && (() => onOpenMember(member.memberRef))}
    />
  );
}
