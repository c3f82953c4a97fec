/*
 * Shows the thumbs-up of one event with its own reading, sign-in prompt and error notes.
 * useThumbsUp reads the tally and sends the presses, while this component decides whether a press
 * may reach its toggle. That toggle either flips the mark or, after a failed read, reads again.
 */
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { MarkButton, MarkNote, MarkText } from '@/cards/marks/MarkButton';
import {
  THUMBS_UP_ACCOUNT_NOTE,
  THUMBS_UP_FAILED_NOTE,
  thumbsUpHint,
  thumbsUpIcon,
  thumbsUpSpoken,
  thumbsUpText,
} from '@/cards/thumbs-up/thumbs-up-words';
import { useThumbsUp, useThumbsUpRepository } from '@/cards/thumbs-up/useThumbsUp';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { type createDefaultThumbsUpRepository } from '@/data/marks/thumbs-up-repository';
import { Spacing } from '@/design/tokens';

interface ThumbsUpToggleProps {
  eventId: string;
  createRepository?: typeof createDefaultThumbsUpRepository;
}

/** A thumbs-up button that stands by itself, with its notes beneath. */
export function ThumbsUpToggle({ eventId, createRepository }: ThumbsUpToggleProps) {
  const { status, user } = useAuth();
  const repository = useThumbsUpRepository(createRepository);
  const thumbsUp = useThumbsUp(repository, eventId);
  // Kept for the current user id, so the prompt goes once somebody signs in.
  const [askedToSignIn, setAskedToSignIn] = useOwnedState(user?.id, false);
  // Returns after all hooks have run, so their order stays the same when a repository appears
  // later.
  if (!repository) return null;

  const { count, reading, busy, failed } = thumbsUp;
  const mine = thumbsUp.mine === true;
  // loadFailed can stay true during a retry. Leaving it out while reading shows the retry instead
  // of the old failure.
  const loadFailed = thumbsUp.loadFailed && !reading;
  return (
    <View style={styles.column}>
      <MarkButton
        busy={busy}
        hint={loadFailed ? 'Loads the thumbs up count again' : thumbsUpHint(mine)}
        icon={thumbsUpIcon(mine)}
        name="thumbs-up"
        onPress={() => {
          // A visitor may repeat a failed read. Otherwise the sign-in check has to happen here,
          // because toggle sends a press without asking who is signed in.
          if (loadFailed || status === 'signed-in') thumbsUp.toggle();
          else setAskedToSignIn(true);
        }}
        reading={reading}
        selected={mine}
        spoken={thumbsUpSpoken(count)}
      >
        {!reading && (
          <MarkText selected={mine} testID="thumbs-up-count">
            {thumbsUpText(count) ?? 'Thumbs up'}
          </MarkText>
        )}
      </MarkButton>
      {askedToSignIn && (
        <MarkNote testID="thumbs-up-sign-in-prompt">{THUMBS_UP_ACCOUNT_NOTE}</MarkNote>
      )}
      {loadFailed && (
        <MarkNote testID="thumbs-up-load-failed">
          {"Couldn't load thumbs up. Tap to try again."}
        </MarkNote>
      )}
      {failed && (
        <MarkNote testID="thumbs-up-error" urgent>
          {THUMBS_UP_FAILED_NOTE}
        </MarkNote>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', gap: Spacing.two, maxWidth: '100%' },
});
