/*
 * A thumbs-up button that looks after its own data: it gets a repository, reads the count and the
 * member's own mark through a hook, and draws the button from them. A press loads again after a
 * failure, toggles for a signed-in member, or brings up the note about needing an account. Each
 * note beneath has its own condition, apart from the others.
 */
import { type ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import {
  THUMBS_UP_ACCOUNT_NOTE,
  THUMBS_UP_FAILED_NOTE,
  thumbsUpHint,
  thumbsUpIcon,
  thumbsUpSpoken,
  thumbsUpText,
} from '@/cards/thumbs-up';
import { useOwnState } from '@/cards/useOwnState';
import { useThumbsUp, useThumbsUpRepository } from '@/cards/useThumbsUp';
import { type createDefaultThumbsUpRepository } from '@/data/thumbs-up-repository';
import { SymbolIcon } from '@/design/Symbol';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface ThumbsUpToggleProps {
  eventId: string;
  createRepository?: typeof createDefaultThumbsUpRepository;
}

/** A thumbs-up button that stands by itself, with its notes beneath. */
export function ThumbsUpToggle({ eventId, createRepository }: ThumbsUpToggleProps) {
  const colors = useSaltmereColors();
  const { status, user } = useAuth();
  const repository = useThumbsUpRepository(createRepository);
  const thumbsUp = useThumbsUp(repository, eventId);
  const [askedToSignIn, setAskedToSignIn] = useOwnState(user?.id, false);
  // Comes after all the hooks, which React needs to run in the same order on every render. Without
  // a repository nothing is drawn.
  if (!repository) return null;

  const { count, reading, busy, failed } = thumbsUp;
  // Anything but a plain true counts as not given, so a mark that isn't known yet looks like an
  // unpressed button.
  const mine = thumbsUp.mine === true;
  // A failure counts only while no read is under way, so the spinner and the offer to try again
  // are never shown together.
  const loadFailed = thumbsUp.loadFailed && !reading;
  return (
    <View style={styles.column}>
      <Pressable
        accessibilityHint={loadFailed ? 'Loads the thumbs up count again' : thumbsUpHint(mine)}
        accessibilityLabel={thumbsUpSpoken(count)}
        accessibilityRole="button"
        aria-busy={busy || reading}
        aria-selected={mine}
        onPress={() => {
          // After a failed load the press goes to `toggle` whether or not anyone is signed in, in
          // keeping with the hint that it loads the count again. Otherwise only the signed-in
          // status reaches it, and every other status brings up the prompt.
          if (loadFailed || status === 'signed-in') thumbsUp.toggle();
          else setAskedToSignIn(true);
        }}
        style={({ pressed }) => [
          styles.button,
          mine && { backgroundColor: colors.accentSurface },
          pressed && styles.pressed,
        ]}
        testID="thumbs-up-toggle"
      >
        <SymbolIcon
          color={mine ? colors.accentText : colors.textMuted}
          names={thumbsUpIcon(mine)}
          size={17}
          weight="semibold"
        />
        {reading ? (
          <ActivityIndicator color={colors.textMuted} size="small" testID="thumbs-up-reading" />
        ) : (
          <Text
            style={[styles.label, { color: mine ? colors.accentText : colors.text }]}
            testID="thumbs-up-count"
          >
            {thumbsUpText(count) ?? 'Thumbs up'}
          </Text>
        )}
      </Pressable>
      {askedToSignIn && <Note testID="thumbs-up-sign-in-prompt">{THUMBS_UP_ACCOUNT_NOTE}</Note>}
      {loadFailed && (
        <Note testID="thumbs-up-load-failed">{"Couldn't load thumbs up. Tap to try again."}</Note>
      )}
      {failed && (
        <Note color={colors.onUrgentSurface} testID="thumbs-up-error">
          {THUMBS_UP_FAILED_NOTE}
        </Note>
      )}
    </View>
  );
}

/**
 * A line of text beneath the button, muted unless given a colour. Being a polite live region, it
 * is read out without cutting off speech in progress.
 */
function Note({
  color,
  testID,
  children,
}: {
  color?: string;
  testID: string;
  children: ReactNode;
}) {
  const colors = useSaltmereColors();
  return (
    <Text
      aria-live="polite"
      style={[SaltmereType.meta, { color: color ?? colors.textMuted }]}
      testID={testID}
    >
      {children}
    </Text>
  );
}

/**
 * The least height and width keep the button easy to hit while it holds just an icon and a
 * spinner.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', gap: Spacing.two },
  button: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    flexDirection: 'row',
    gap: 6,
    justifyContent: 'center',
    minHeight: 44,
    minWidth: 44,
    paddingHorizontal: Spacing.three,
  },
  label: {
    ...SaltmereType.label,
    fontSize: 14,
    fontWeight: '600',
    letterSpacing: 0,
    lineHeight: 20,
  },
  pressed: { opacity: 0.7 },
});
