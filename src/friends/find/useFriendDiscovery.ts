/*
 * Loads the member's discovery options and their friends' about lines, and offers saving and
 * searching on the same repository. A save takes its turn among the changes to the profile, reads
 * the stored options first, and reloads both values once it has succeeded. Failures come back as
 * outcomes with a note, or as a `problem` for a search.
 */
import { useMemberRepository } from '@/auth/useMemberRepository';
import { changeInTurn } from '@/common/changes-under-way';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { orFoundMade } from '@/common/lost-answer';
import {
  createDefaultFriendDiscoveryRepository,
  type FriendDiscoveryRepository,
  type OptionsSaveOutcome,
  type ProfileOptions,
} from '@/data/members/friend-discovery-repository';
import { PROFILE } from '@/data/members/friends-repository-type';
import { OPTIONS_SAVE_NOTES } from '@/friends/find/discovery-words';
import { type NameSearch } from '@/friends/find/people-search';

export type CreateDiscoveryRepository = typeof createDefaultFriendDiscoveryRepository;

export interface FriendDiscoveryState {
  /** Null until they are read, and when they can’t be. */
  options: ProfileOptions | null;
  /** Friends’ about lines, by member ref. */
  bios: ReadonlyMap<string, string>;
  /** Undefined stays as it is by then. */
  save: (
    bio: string | undefined,
    discoverable: boolean | undefined,
  ) => Promise<{ outcome: OptionsSaveOutcome; note: string }>;
  /**
   * Finding nobody is an empty list with a null `problem`, which keeps it apart from a search that
   * didn't work.
   */
  search: (text: string) => Promise<NameSearch>;
}

/** Rejects where nothing was learned, so that the options read before stay. */
async function readOptions(repository: FriendDiscoveryRepository): Promise<ProfileOptions | null> {
  const answer = await repository.readOptions();
  if (answer.outcome === 'failed') throw new Error(answer.outcome);
  // An answer that is neither found nor failed means there are no options, which is a result and
  // not an error.
  return answer.outcome === 'found' ? answer.options : null;
}

async function saveOptions(
  repository: FriendDiscoveryRepository,
  bio?: string,
  discoverable?: boolean,
) {
  // The repository takes both values together, so one left undefined is filled in from what is
  // stored now. If this read rejects, nothing is sent.
  const before = await readOptions(repository);
  // An empty string is a real value that clears the line. Only undefined falls back to the stored
  // one.
  const about = bio ?? before?.bio ?? '';
  const findable = discoverable ?? before?.discoverable ?? false;
  // Where the answer to the save is lost, the options are read again. If they hold what was sent,
  // the save counts as made.
  return orFoundMade(repository.saveOptions(about, findable), async () => {
    const now = await readOptions(repository);
    // A missing about line equals an empty one. Missing options never match, since undefined is
    // neither true nor false.
    const isStored = (now?.bio ?? '') === about && now?.discoverable === findable;
    return isStored ? ({ outcome: 'saved' } as const) : null;
  });
}

/**
 * One shared map, so `bios` keeps its identity between renders until there is something to show.
 */
const NO_BIOS: ReadonlyMap<string, string> = new Map();

export function useFriendDiscoveryRepository(
  create: CreateDiscoveryRepository = createDefaultFriendDiscoveryRepository,
): FriendDiscoveryRepository | null {
  return useMemberRepository(create) ?? null;
}

export function useFriendDiscovery(
  repository: FriendDiscoveryRepository | null,
  reloadToken?: unknown,
): FriendDiscoveryState {
  // Without a repository the key is null. Both reads use `repository!` and so depend on that key
  // holding them back.
  const asked = { owner: repository, key: repository && 'discovery', refresh: reloadToken };
  // Friends needs none of what is being saved, and the older form’s page has waited for it.
  const options = useKeyedLoad({ ...asked, read: () => readOptions(repository!) });
  const bios = useKeyedLoad({ ...asked, read: () => repository!.friendBios() });

  return {
    options: options.value ?? null,
    bios: bios.value ?? NO_BIOS,

    async save(bio, discoverable) {
      // The stored options are read inside the turn, not before it. Read earlier, they could miss
      // a change that was still being saved and undo it.
      const save = async () => repository && saveOptions(repository, bio, discoverable);
      // `PROFILE` is the key under which changes to the profile wait for each other. A rejection
      // becomes null, and so does a missing repository, and both end as `failed`.
      const saved = await changeInTurn(PROFILE, save).catch(() => null);
      const outcome = saved?.outcome ?? 'failed';
      // After any other outcome the values loaded before stay on show.
      if (outcome === 'saved') {
        options.reload();
        bios.reload();
      }
      return { outcome, note: OPTIONS_SAVE_NOTES[outcome] };
    },

    async search(text) {
      if (!repository) return { members: [], problem: null };
      const answer = await repository.searchMembers(text);
      if (answer.outcome === 'found') return { members: answer.members, problem: null };
      // Only the limit keeps its own reason. Every other outcome is reported as a failure.
      return { members: [], problem: answer.outcome === 'limit' ? 'limit' : 'failed' };
    },
  };
}
