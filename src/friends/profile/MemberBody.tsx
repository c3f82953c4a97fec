/*
 * Shows a member's profile with the actions that the relation allows, and the events they like. A
 * button calls act, which makes the request, sets what is to be said and then raises reads, so
 * that the profile and the liked events are asked for again and the buttons follow the new
 * relation. said ties the two together: act sets it, the next read consults it, and the note is
 * worded from it and the profile on show.
 */
import { useState } from 'react';

import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useBusyWork } from '@/common/hooks/useBusyWork';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { orFailed } from '@/common/or-failed';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { realNameBeside, shownName } from '@/data/members/member-names';
import { type MemberView } from '@/data/members/member-records';
import { PillButton } from '@/design/buttons/PillButton';
import { Loading } from '@/design/Loading';
import { ACTION_FAILED } from '@/friends/kit/friends-words';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { PageMessage } from '@/friends/kit/PageMessage';
import { StateTag } from '@/friends/kit/StateTag';
import { IS_DONE } from '@/friends/list/friend-actions';
import { LikedEventsSection } from '@/friends/profile/LikedEventsSection';
import {
  actionNote,
  type MemberAction,
  memberFacts,
  WHY_NO_PROFILE,
} from '@/friends/profile/member-words';
import { MEMBER_REQUESTED } from '@/friends/profile/profile-words';
import { ProfileHero } from '@/friends/profile/ProfileHero';
import { type ProfileRepositories } from '@/friends/profile/ProfilePage';
import { useLikedEvents } from '@/friends/profile/useLikedEvents';
import { usePhotoSource } from '@/friends/usePhotoSource';

/**
 * ask is a function and not a promise, so the request starts only when act calls it inside run.
 */
type Act = (action: MemberAction, ask: () => Promise<{ outcome: string }>) => Promise<void>;

interface MemberBodyProps extends ProfileRepositories {
  memberRef: string;
  onOpenEvent: (eventId: string) => void;
  reloadToken: number;
}

export function MemberBody({
  memberRef,
  repository,
  photos,
  onOpenEvent,
  reloadToken,
}: MemberBodyProps) {
  // Raised after an action and by Try again. It feeds both the profile's refresh and the key of
  // the liked events.
  const [reads, setReads] = useState(0);
  // isMadeIn is there only after a failure, to test whether a profile shows the change after all.
  const [said, setSaid] = useState<FailedChange<MemberView> | null>(null);
  const { busy, run } = useBusyWork();
  const tellOnceClosed = useTellOnceClosed();

  // Looking at profiles is limited by the day, so coming back reads only the liked events again.
  const { value: answer, loading } = useKeyedLoad({
    owner: repository,
    key: memberRef,
    refresh: reads,
    async read() {
      const now = await orFailed(repository.readMemberProfile(memberRef));
      // What is said of an action stands on the page, so it keeps the profile from before.
      if (now.outcome === 'failed' && said) throw new Error('The profile could not be read again.');
      // With nothing said, a failed read is an ordinary answer and ends in the page message with
      // Try again.
      return now;
    },
  });
  const photo = usePhotoSource(photos, answer?.outcome === 'found' ? answer.profile.photo : null);
  // Either number changes the string: from '2:5', an action gives '3:5' and a new reloadToken
  // gives '2:6'.
  const liked = useLikedEvents(repository, memberRef, `${reads}:${reloadToken}`);
  const readAgain = () => setReads((count) => count + 1);

  const act: Act = async (action, ask) => {
    await run(async () => {
      // The note on the last action goes before the next request, so it is not taken for an answer
      // to that one.
      setSaid(null);
      const { outcome } = await orFailed(ask());
      // May be empty, and then the profile read again is all that shows the result.
      const says = actionNote(action, outcome);
      if (says) {
        // A failure is known by its words, so actionNote has to return ACTION_FAILED itself for
        // it. Only this case leaves open whether the change was made.
        const hasFailed = says === ACTION_FAILED;
        const isMadeIn = ({ relation }: MemberView) => IS_DONE[action](relation);
        setSaid(hasFailed ? { says, isMadeIn } : { says });
        tellOnceClosed(says, async () => {
          // Without a failure this is false at once and nothing is read. After one, the profile is
          // read to see whether the change is there after all; a profile that is not found counts
          // as no.
          const now = hasFailed && (await repository.readMemberProfile(memberRef));
          return now && now.outcome === 'found' && isMadeIn(now.profile);
        });
      }
      // Done whatever the outcome, since a refusal can also mean that the relation on show is out
      // of date. It follows setSaid, so the note is already in place when the new read is asked
      // for.
      readAgain();
    });
  };

  if (!answer) return <Loading testID="member-profile-loading" />;
  if (answer.outcome !== 'found') {
    // Offered only for 'failed'. The other outcomes get their reason from WHY_NO_PROFILE and no
    // button.
    const retry = { label: 'Try again', onPress: readAgain, testID: 'member-profile-retry' };
    return (
      <PageMessage
        action={answer.outcome === 'failed' ? retry : undefined}
        testID="member-profile-unavailable"
        text={WHY_NO_PROFILE[answer.outcome]}
      />
    );
  }

  const { profile } = answer;
  const name = shownName(profile);
  // One's own profile gets null for its actions, which also drops the hero's button row. busy
  // takes in loading, so the buttons stay marked until the profile with the new relation has come.
  return (
    <>
      <ProfileHero
        about={profile.bio}
        facts={memberFacts(profile)}
        handle={profile.handle}
        name={name}
        photo={photo}
        realName={realNameBeside(profile)}
        testID="member-profile-hero"
      >
        {profile.relation === 'self' ? null : (
          <Actions
            act={act}
            busy={busy || loading}
            name={name}
            profile={profile}
            repository={repository}
          />
        )}
      </ProfileHero>
      <FriendsNote testID="member-profile-note" text={failureToSay(said, profile)} />
      <LikedEventsSection events={liked} onOpenEvent={onOpenEvent} />
    </>
  );
}

interface ActionsProps {
  profile: MemberView;
  name: string;
  busy: boolean;
  repository: FriendsRepository;
  act: Act;
}

/**
 * Picks the controls by relation: 'none' may send a request, 'incoming' may accept or decline, and
 * the rest get a tag that cannot be pressed.
 */
function Actions({ profile: { memberRef, relation }, name, busy, repository, act }: ActionsProps) {
  // The two answers differ in the boolean sent and in the action's name, which picks the note and
  // the IS_DONE test.
  const respond = (accept: boolean) =>
    void act(accept ? 'accept' : 'decline', () =>
      repository.respondToFriendRequest(memberRef, accept),
    );

  if (relation === 'none') {
    return (
      <PillButton
        accessibilityLabel={`Send ${name} a friend request`}
        busy={busy}
        label="Add friend"
        onPress={() => void act('send', () => repository.sendFriendRequest(memberRef))}
        primary
        testID="member-profile-add"
      />
    );
  }
  if (relation === 'incoming') {
    // Accept alone shows the work in progress, for either answer, while Decline is only disabled.
    return (
      <>
        <PillButton
          accessibilityLabel={`Accept ${name}`}
          busy={busy}
          label="Accept"
          onPress={() => respond(true)}
          primary
          testID="member-profile-accept"
        />
        <PillButton
          accessibilityLabel={`Decline ${name}`}
          disabled={busy}
          label="Decline"
          onPress={() => respond(false)}
          testID="member-profile-decline"
        />
      </>
    );
  }
  // 'none' and 'incoming' have returned, and MemberBody holds back 'self', so what is not 'friend'
  // is shown as requested.
  const label = relation === 'friend' ? 'Friends' : MEMBER_REQUESTED;
  return <StateTag label={label} testID="member-profile-state" />;
}
