import { AT_ONCE, waitForChange } from '@/common/changes-under-way';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { orFailed } from '@/common/or-failed';
import { type FriendsRepository, PROFILE } from '@/data/members/friends-repository-type';
import { type Profile } from '@/data/members/member-records';

export type ProfileGate =
  { state: 'found'; profile: Profile } | { state: 'loading' | 'none' | 'needs-account' | 'failed' };

/** For a save, which builds on it. */
export const readProfileNow = (repository: Pick<FriendsRepository, 'readMyProfile'>) =>
  orFailed(repository.readMyProfile(AT_ONCE));

const readLatestProfile = (repository: FriendsRepository) => orFailed(repository.readMyProfile());

/** For whoever only needs one to be there: it is waited for only where it may be being made. */
export async function readAnyProfile(repository: FriendsRepository) {
  const answer = await readProfileNow(repository);
  const isOld = answer.outcome === 'none' && (await waitForChange(PROFILE)) !== 'none';
  return isOld ? readProfileNow(repository) : answer;
}

/**
 * Whether the member has a profile. While it is read again, what was found stays and a failure
 * gives way.
 */
export function useProfileGate(
  repository: FriendsRepository,
  reloadToken: unknown,
  read = readLatestProfile,
) {
  const { value, loading, reload } = useKeyedLoad({
    owner: repository,
    key: 'profile',
    refresh: reloadToken,
    read: () => read(repository),
  });
  const [saved, setSaved] = useOwnedState<Profile | null>(value, null);

  function gate(): ProfileGate {
    if (saved) return { state: 'found', profile: saved };
    if (value?.outcome === 'found') return { state: 'found', profile: value.profile };
    if (!value || (loading && value.outcome !== 'none')) return { state: 'loading' };
    return { state: value.outcome };
  }

  return {
    gate: gate(),
    reload,
    /** Shows a profile that was just saved, until the next read answers. */
    show: (profile: Profile) => setSaved(profile),
  };
}
