/*
 * Decides what the friends page shows from two reads, first the profile and then the lists. Until
 * a profile is found, the page is a loading sign, a message or an invitation to create one. After
 * that the people search stands on top and the lists follow beneath with their own loading and
 * failed states, so trouble with the lists leaves the search in place. Both parts share one
 * friends state, and the search also supplies the bios that the friends list shows.
 */
import { useKeptTyping } from '@/auth/useKeptTyping';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { Loading } from '@/design/Loading';
import { Card } from '@/design/parts/Card';
import { FindPeople } from '@/friends/find/FindPeople';
import {
  type CreateDiscoveryRepository,
  useFriendDiscovery,
  useFriendDiscoveryRepository,
} from '@/friends/find/useFriendDiscovery';
import {
  FRIENDS_LISTS_FAILED,
  FRIENDS_LOAD_FAILED,
  FRIENDS_NEEDS_ACCOUNT,
  FRIENDS_NEEDS_PROFILE_BODY,
  FRIENDS_NEEDS_PROFILE_TITLE,
} from '@/friends/kit/friends-words';
import { PageMessage } from '@/friends/kit/PageMessage';
import { type PhotoKit } from '@/friends/kit/ProfileRow';
import { BlockedSection } from '@/friends/list/BlockedSection';
import { RequestsSection } from '@/friends/list/RequestsSection';
import { type FriendsState, useFriends } from '@/friends/list/useFriends';
import { YourFriendsSection } from '@/friends/list/YourFriendsSection';
import { type Confirm } from '@/platform/dialogs/confirm-with-alert';

interface FriendsBodyProps {
  repository: FriendsRepository;
  createDiscoveryRepository?: CreateDiscoveryRepository;
  /**
   * A new number asks for everything to be read again, as when the page comes back into view.
   */
  reloadToken: number;
  kit: PhotoKit;
  confirm: Confirm;
  onSignIn: () => void;
  onOpenProfileEdit: () => void;
}

export function FriendsBody({
  repository,
  createDiscoveryRepository,
  reloadToken,
  kit,
  confirm,
  onSignIn,
  onOpenProfileEdit,
}: FriendsBodyProps) {
  // All the hooks run before the switch, since React needs the same ones in the same order
  // whichever state is shown. Moving one into a case would break the first change of state.
  const state = useFriends(repository, reloadToken);
  const discoveryRepository = useFriendDiscoveryRepository(createDiscoveryRepository);
  const discovery = useFriendDiscovery(discoveryRepository, reloadToken);
  // Here, since the card that it is typed in goes when the profile can’t be read again.
  const typing = useKeptTyping<string>('people search');

  // Each state returns its own view. One that is added to the type needs a case here, or the
  // component returns undefined and shows nothing.
  switch (state.profile.state) {
    case 'loading':
      return <Loading testID="friends-loading" />;
    case 'needs-account':
      return (
        <PageMessage
          action={{ label: 'Sign in', onPress: onSignIn, primary: true, testID: 'friends-sign-in' }}
          testID="friends-error"
          text={FRIENDS_NEEDS_ACCOUNT}
        />
      );
    // This button and the one for failed lists call the same `retry`.
    case 'failed':
      return (
        <PageMessage
          action={{ label: 'Try again', onPress: state.retry, testID: 'friends-retry' }}
          testID="friends-error"
          text={FRIENDS_LOAD_FAILED}
        />
      );
    case 'none':
      return (
        <Card testID="friends-needs-profile">
          <PageMessage
            action={{
              label: 'Create your profile',
              onPress: onOpenProfileEdit,
              primary: true,
              testID: 'friends-create-profile',
            }}
            text={FRIENDS_NEEDS_PROFILE_BODY}
            title={FRIENDS_NEEDS_PROFILE_TITLE}
          />
        </Card>
      );
    // Search and lists get the same `state`, so a request sent from a search result and the lists
    // below can't drift apart.
    case 'found':
      return (
        <>
          <FindPeople discovery={discovery} friends={state} kit={kit} typing={typing} />
          <Lists bios={discovery.bios} confirm={confirm} kit={kit} state={state} />
        </>
      );
  }
}

interface ListsProps extends Pick<FriendsBodyProps, 'kit' | 'confirm'> {
  state: FriendsState;
  bios: ReadonlyMap<string, string>;
}

/**
 * Rendered only once a profile was found. The four lists arrive as one value: they are shown
 * together, or a single message stands for them all.
 */
function Lists({ state, bios, kit, confirm }: ListsProps) {
  switch (state.lists.state) {
    case 'loading':
      return <Loading testID="friends-lists-loading" />;
    case 'needs-account':
      return <PageMessage testID="friends-lists-error" text={FRIENDS_NEEDS_ACCOUNT} />;
    case 'failed':
      return (
        <PageMessage
          action={{ label: 'Try again', onPress: state.retry, testID: 'friends-lists-retry' }}
          testID="friends-lists-error"
          text={FRIENDS_LISTS_FAILED}
        />
      );
    case 'listed': {
      // Requests go on as one array with the incoming ones first, so those waiting for an answer
      // come before those the member sent.
      const { incoming, outgoing, friends, blocked } = state.lists.lists;
      return (
        <>
          <RequestsSection kit={kit} requests={[...incoming, ...outgoing]} state={state} />
          <YourFriendsSection
            bios={bios}
            confirm={confirm}
            friends={friends}
            kit={kit}
            state={state}
          />
          <BlockedSection blocked={blocked} state={state} />
        </>
      );
    }
  }
}
