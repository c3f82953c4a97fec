/*
 * Shows the search field for finding people, with the results below it. Whatever is typed becomes
 * a plan at each render, and the plan decides whether Search can be pressed and which questions
 * `searchPeople` asks. The answer is held here with the text it belongs to, and handed to
 * `friends.compare`. How each found member stands is asked of `friends` again at every render, so
 * a row can change after a request without a new search.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type KeptTyping } from '@/auth/useKeptTyping';
import { useBusyWork } from '@/common/hooks/useBusyWork';
import { SEARCH_MAX } from '@/data/members/friend-discovery-repository';
import { type FoundMember } from '@/data/members/member-records';
import { PillButton } from '@/design/buttons/PillButton';
import { TextField } from '@/design/form/TextField';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useLargeText } from '@/design/useLargeText';
import {
  FIND_PEOPLE_HINT,
  FIND_PEOPLE_TITLE,
  FIND_PEOPLE_USERNAME_HINT,
} from '@/friends/find/discovery-words';
import { FoundMemberRow } from '@/friends/find/FoundMemberRow';
import { planSearch, searchPeople } from '@/friends/find/people-search';
import { type FriendDiscoveryState } from '@/friends/find/useFriendDiscovery';
import { FriendsGroup } from '@/friends/kit/FriendsGroup';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { type PhotoKit } from '@/friends/kit/ProfileRow';
import { type FriendsState, noticeIn } from '@/friends/list/useFriends';

interface FindPeopleProps {
  discovery: FriendDiscoveryState;
  friends: Pick<
    FriendsState,
    'notice' | 'pending' | 'findUsername' | 'relationTo' | 'compare' | 'sendRequest'
  >;
  kit?: PhotoKit;
  /**
   * Read once when the component mounts and written at each change, so the text can outlive this
   * component.
   */
  typing: KeptTyping<string>;
}

export function FindPeople({ discovery, friends, kit, typing }: FindPeopleProps) {
  const wraps = useLargeText();
  // The initializer runs at the first render only. Later changes go through both `setText` and
  // `typing.keep`.
  const [text, setText] = useState(() => typing.read() ?? '');
  // Undefined until a search has answered. The searched text is stored along with the members
  // because the field may hold something else by the time the rows explain their match.
  const [found, setFound] = useState<{ searched: string; members: FoundMember[] }>();
  // About the last search only. Trouble with a friend request arrives separately, through
  // `notice`.
  const [note, setNote] = useState<string | null>(null);
  const { busy, run } = useBusyWork();

  // Options that are not read yet, or can't be, count as closed: only the search by username is
  // offered then.
  const isOpen = discovery.options?.open === true;
  const plan = planSearch(text, isOpen);
  // "Kerr" can be asked both ways while the name search is open. "Bo Kerr" has a space, so it is
  // no username, and with the name search closed nothing is left to ask.
  const canSearch = plan.name !== null || plan.username !== null;
  const notice = noticeIn(friends, 'match');

  async function search() {
    // The keyboard's search key calls this too, and the button's `disabled` doesn't hold that
    // back.
    if (!canSearch) return;
    await run(async () => {
      // The old note goes at once, while the old rows stay until the new answer replaces them.
      setNote(null);
      const answer = await searchPeople(plan, discovery.search, friends.findUsername);
      // `text` is the value from the render that made `plan`, so both belong together even if the
      // member types on during the search.
      setFound({ searched: text, members: answer.members });
      setNote(answer.note);
      // `relationTo` is asked for each row afterwards.
      friends.compare(answer.members);
    });
  }

  return (
    <FriendsGroup testID="friends-find-people">
      <View style={styles.form}>
        <View style={styles.heading}>
          <Text accessibilityRole="header" type="heading">
            {FIND_PEOPLE_TITLE}
          </Text>
          <Text color="textMuted" type="meta">
            {isOpen ? FIND_PEOPLE_HINT : FIND_PEOPLE_USERNAME_HINT}
          </Text>
        </View>
        <View style={wraps ? styles.stacked : styles.line}>
          <TextField
            accessibilityLabel={
              isOpen ? 'Search people by name or username' : 'Search people by username'
            }
            autoCapitalize="words"
            autoComplete="off"
            autoCorrect={false}
            importantForAutofill="no"
            maxLength={SEARCH_MAX + 1}
            onChangeText={(typed) => {
              setText(typed);
              // Kept at each keystroke rather than on search, so text that was never searched is
              // kept as well.
              typing.keep(typed);
              // A note such as "No one found" was about the earlier text. The rows stay, as they
              // carry their own searched text.
              setNote(null);
            }}
            onSubmitEditing={() => void search()}
            placeholder={isOpen ? 'A name or @username' : '@username'}
            returnKeyType="search"
            style={[styles.field, !wraps && styles.besideButton]}
            testID="friends-search-input"
            value={text}
          />
          <PillButton
            busy={busy}
            disabled={!canSearch}
            label="Search"
            onPress={() => void search()}
            testID="friends-search"
          />
        </View>
        <FriendsNote testID="friends-search-note" text={note} />
      </View>
      {found?.members.map((member) => (
        <FoundMemberRow
          key={member.memberRef}
          kit={kit}
          member={member}
          onAdd={() => void friends.sendRequest(member.memberRef)}
          pending={friends.pending}
          relation={friends.relationTo(member)}
          searched={found.searched}
        />
      ))}
      <View style={notice ? styles.notice : null}>
        <FriendsNote testID="friends-match-note" text={notice} />
      </View>
    </FriendsGroup>
  );
}

const styles = StyleSheet.create({
  form: { padding: Spacing.three, gap: Spacing.three - Spacing.one },
  heading: { gap: Spacing.half },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  stacked: { gap: Spacing.two },
  besideButton: { flex: 1, minWidth: 0 },
  field: { paddingHorizontal: Spacing.three - Spacing.one },
  notice: { paddingHorizontal: Spacing.three, paddingBottom: Spacing.three },
});
