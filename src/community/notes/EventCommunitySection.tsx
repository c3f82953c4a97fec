/*
 * Draws the box in which one event's notes are read and written. The conversation comes in as a
 * prop, so the composer and the list below it work on the same thread; the section itself holds
 * only the field's ref and whether the placeholder asks for a performer. Pressing the performer
 * prompt sets that state and focuses the field. A note that was added clears it, goes to the head
 * of the thread and sets off another reading. The sign-in status decides whether a composer or a
 * sign-in line stands above the notes.
 */
import { type ReactNode, type Ref, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { COMMUNITY_ICONS } from '@/community/community-icons';
import { Conversation } from '@/community/conversation/Conversation';
import { type NoteSight } from '@/community/conversation/useNoteSight';
import { Composer, type ComposerProps } from '@/community/notes/Composer';
import {
  COMMUNITY_KICKER,
  COMMUNITY_PLACEHOLDER,
  COMMUNITY_SIGN_IN,
  COMMUNITY_SUBTITLE,
  COMMUNITY_TITLE,
  PROMPT_WHO,
  PROMPT_WHO_PLACEHOLDER,
} from '@/community/notes/notes-words';
import { performerUnknown } from '@/community/notes/performer-unknown';
import { type EventConversation } from '@/community/notes/useEventConversation';
import { useNoteDrafts } from '@/community/notes/useNoteDrafts';
import { useTellOfNotes } from '@/community/notes/useTellOfNotes';
import { SignInLine } from '@/community/SignInLine';
import { type EventComment } from '@/data/community/event-comment';
import { type Event } from '@/data/events/event';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useProfilePhotoRepository } from '@/friends/useProfilePhotoRepository';
import { type Confirm, confirmWithAlert } from '@/platform/dialogs/confirm-with-alert';

export interface EventCommunitySectionProps extends NoteSight {
  event: Event;
  /**
   * Spread into Conversation after the handed-on props, so its repository, thread and token are
   * the ones the composer uses too.
   */
  conversation: EventConversation;
  /** Stands under the subtitle; without a backend it stands alone. */
  help?: ReactNode;
  /**
   * Called by the performer prompt while nobody is signed in, and by the sign-in line. Without it,
   * a press on the prompt does nothing.
   */
  onSignIn?: () => void;
  onOpenMember?: (ref: string) => void;
  /** The section’s box, and word that it has its place on the page. */
  boxRef?: Ref<View>;
  onLayout?: () => void;
  photoRepository?: ProfilePhotoRepository | null;
  confirm?: Confirm;
}

/** Where locals read and write notes about one event. */
export function EventCommunitySection({
  event,
  conversation,
  help,
  boxRef,
  onLayout,
  photoRepository,
  confirm = confirmWithAlert,
  ...handedOn
}: EventCommunitySectionProps) {
  const colors = useSaltmereColors();
  const { repository, thread, reloadToken } = conversation;
  const { status, user } = useAuth();
  const photos = useProfilePhotoRepository(photoRepository);
  const input = useRef<TextInput>(null);
  const [askingWho, setAskingWho] = useState(false);
  // With no repository the help stands alone, except while the session is being restored: the box
  // is drawn then, since a repository may still come. This return has to stay below the hooks
  // above, because React needs the same hooks in the same order on each render.
  if (!repository && status !== 'restoring') return help;

  // Read back out of the rest instead of being destructured above, so that Conversation still
  // receives it with the other handed-on props.
  const { onSignIn } = handedOn;
  // False while the session is restoring, too. The sign-in line waits for 'signed-out', so during
  // restoring neither it nor the composer is shown.
  const signedIn = status === 'signed-in';
  // Signed out, the press leads to signing in and the placeholder stays as it was; signed in, it
  // turns the one composer towards the performer instead of opening a second.
  const askWho = () => {
    if (!signedIn) return onSignIn?.();
    setAskingWho(true);
    input.current?.focus();
  };
  // The placeholder goes back to the general one, as the question about the performer may now be
  // answered.
  const showAdded = (added: EventComment) => {
    setAskingWho(false);
    // The added note can already be in the list, when a reading brought one whose answer had been
    // lost. Taking out the same id first keeps it from standing twice: adding a to [b, a] gives
    // [a, b].
    thread.update((comments) => [added, ...comments.filter(({ id }) => id !== added.id)]);
    thread.reload();
  };

  return (
    <View
      onLayout={onLayout}
      ref={boxRef}
      style={[styles.box, { backgroundColor: colors.surface, borderColor: colors.communityBorder }]}
      testID="event-community"
    >
      <Header />
      {help}
      {performerUnknown(event) && <WhoPrompt onPress={askWho} signedIn={signedIn} />}
      {/* What a member typed, opened or was told is not left for the next. */}
      <View key={user?.id} style={styles.own}>
        {signedIn && repository && (
          <NewNote
            eventId={event.id}
            input={input}
            onAdded={showAdded}
            placeholder={askingWho ? PROMPT_WHO_PLACEHOLDER : COMMUNITY_PLACEHOLDER}
            reloadToken={reloadToken}
            repository={repository}
            thread={thread}
          />
        )}
        {status === 'signed-out' && (
          <SignInLine onSignIn={onSignIn} testID="community-sign-in" text={COMMUNITY_SIGN_IN} />
        )}
        <Conversation
          {...handedOn}
          {...conversation}
          confirm={confirm}
          eventId={event.id}
          photos={photos}
          signedIn={signedIn}
        />
      </View>
    </View>
  );
}

/** Stays as long as its page, so what it typed and was refused belongs to the page. */
function NewNote(props: Omit<ComposerProps, 'drafts' | 'onLateRefusal'>) {
  // Mounted only for a signed-in member with a repository, so the repository needs no check here.
  const tellOfNotes = useTellOfNotes(props.repository, props.eventId);
  // The event's id is part of the key, so drafts for two events go by different names. The
  // thread's reload is passed along as the way to read the notes again.
  const drafts = useNoteDrafts(`note ${props.eventId}`, props.thread.reload);
  return <Composer {...props} drafts={drafts} onLateRefusal={tellOfNotes} />;
}

/**
 * Only the title has the header role, so a screen reader finds one heading here and not three.
 */
function Header() {
  const colors = useSaltmereColors();
  return (
    <View style={styles.head}>
      <View style={styles.header} testID="event-community-header">
        <View style={[styles.badge, { backgroundColor: colors.beaconContainer }]}>
          <SymbolIcon color={colors.beaconAction} names={COMMUNITY_ICONS.forum} size={20} />
        </View>
        <View style={styles.rest}>
          <Text color="beaconAction" style={styles.kicker} type="caption">
            {COMMUNITY_KICKER}
          </Text>
          <Text accessibilityRole="header" type="eventTitle">
            {COMMUNITY_TITLE}
          </Text>
        </View>
      </View>
      <Text color="textMuted" type="meta">
        {COMMUNITY_SUBTITLE}
      </Text>
    </View>
  );
}

/**
 * The signedIn flag changes nothing but the spoken hint, which has to agree with what askWho does
 * in each case. The arrow is decoration and is kept from screen readers.
 */
function WhoPrompt({ signedIn, onPress }: { signedIn: boolean; onPress: () => void }) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityHint={signedIn ? 'Starts a note' : 'Opens Account to sign in'}
      accessibilityLabel={PROMPT_WHO}
      onPress={onPress}
      style={[styles.prompt, { backgroundColor: colors.beaconContainer }]}
      testID="community-prompt-who"
    >
      <SymbolIcon color={colors.beaconAction} names={COMMUNITY_ICONS.microphone} size={18} />
      <Text color="beaconAction" style={styles.rest} type="label">
        {PROMPT_WHO}
      </Text>
      <Text aria-hidden color="beaconAction" type="label">
        →
      </Text>
    </ButtonFrame>
  );
}

/**
 * The badge's radius is half its side, which makes it a circle. The style named rest takes the
 * width left beside an icon, in both the header and the prompt.
 */
const styles = StyleSheet.create({
  box: {
    marginTop: Spacing.three,
    padding: Spacing.three,
    gap: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  own: { gap: Spacing.three },
  head: { gap: Spacing.two },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  rest: { flex: 1 },
  kicker: { fontWeight: '800', letterSpacing: 0.6, textTransform: 'uppercase' },
  prompt: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: 12,
    borderRadius: SaltmereRadius.tile,
  },
});
