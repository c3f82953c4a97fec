/*
 * Shows the account tab under one masthead, with a body chosen by the auth status: a waiting note,
 * the member's hub or the signed-out pages. The status and user come from useAuth, while sign-in
 * methods and the link opener can be replaced through props. What the hub reads from is passed
 * through untouched. The screen also decides how each body makes room for the keyboard.
 */
import { useRef } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Restoring } from '@/account/Restoring';
import { unavailableEmailSignIn } from '@/account/sign-in/email-code';
import { useFormInView } from '@/account/sign-in/useFormInView';
import { type HubRepositories, SignedIn } from '@/account/SignedIn';
import { SignedOut } from '@/account/SignedOut';
import { useAuth } from '@/auth/AuthProvider';
import { type EmailSignIn, type GoogleSignIn } from '@/auth/session/auth-client';
import { HarborBadge } from '@/design/brand/HarborBadge';
import { OverscrollBand } from '@/design/scrolling/OverscrollBand';
import { StatusBarGround } from '@/design/scrolling/StatusBarGround';
import { Text } from '@/design/Text';
import { BottomTabInset, ContentColumn, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { openUrl as openOutsideUrl } from '@/platform/outside/links';

interface AccountScreenProps extends HubRepositories {
  onContinueAnonymously?: () => void;
  /** Goes to a route, in whichever tab it belongs. */
  onOpen: (path: string) => void;
  /** Changes whenever the screen is come back to: the hub reads its data again. */
  reloadToken?: number;
  /**
   * Goes before the auth value's own sign-in when given; with neither, unavailableEmailSignIn
   * answers.
   */
  emailSignIn?: EmailSignIn;
  signInWithGoogle?: GoogleSignIn;
  /**
   * Opens addresses outside the app; the links helper does it unless another function is given.
   */
  openUrl?: (url: string) => Promise<void>;
}

/** The home of the Account tab, whoever looks at it. */
export function AccountScreen({
  onContinueAnonymously,
  onOpen,
  reloadToken = 0,
  emailSignIn,
  signInWithGoogle,
  openUrl = openOutsideUrl,
  ...repositories
}: AccountScreenProps) {
  const auth = useAuth();
  const { status, user } = auth;
  const colors = useSaltmereColors();
  const insets = useSafeAreaInsets();
  // The scroll view has the status as its key, so a change of status mounts a new one and this ref
  // moves to it. State held inside the body, such as a half-typed form, goes with the old one.
  const page = useRef<ScrollView>(null);
  // Gets the layout of the page and of the body from the two onLayout handlers below, and is told
  // whether the sign-in form is the body on show.
  const signInForm = useFormInView(page, status === 'signed-out');
  const isHub = status === 'signed-in';

  // On an iPhone exactly one of two ways makes room for the keyboard: padding on the frame, or
  // insets on the hub's scroll view. With both, the room would be made twice. The insets are an
  // iOS feature, so on other platforms the padding stays on for the hub too. Taps are "handled" so
  // that a button works on the first press while the keyboard is open. The hub is drawn only when
  // there is a user as well as the signed-in status.
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // An iPhone’s hub makes room by its insets, and so scrolls to the field that is typed in.
      enabled={!isHub || Platform.OS !== 'ios'}
      style={[styles.screen, { backgroundColor: colors.background }]}
    >
      <ScrollView
        automaticallyAdjustKeyboardInsets={isHub}
        // Who signs out at the end of the hub begins at the top of the next page.
        key={status}
        contentContainerStyle={{ paddingBottom: insets.bottom + BottomTabInset + Spacing.four }}
        keyboardShouldPersistTaps="handled"
        onLayout={signInForm.onPageLayout}
        ref={page}
      >
        <OverscrollBand />
        <View
          style={{
            backgroundColor: colors.anchor,
            paddingTop: insets.top,
            paddingLeft: insets.left,
            paddingRight: insets.right,
          }}
        >
          <View style={styles.masthead}>
            <HarborBadge accessibilityLabel="Saltmere" size={44} />
            <View style={styles.mastheadText}>
              <Text accessibilityRole="header" color="onAnchor" type="title">
                Your Saltmere
              </Text>
              <Text color="onAnchorMuted" style={styles.line}>
                {isHub
                  ? 'What you save, send and spot.'
                  : 'Browse freely. Sign in when you want to keep things.'}
              </Text>
            </View>
          </View>
        </View>
        <View onLayout={signInForm.onFormLayout} style={styles.body} testID="account-body">
          {status === 'restoring' ? <Restoring /> : null}
          {status === 'signed-in' && user ? (
            <SignedIn
              {...repositories}
              onOpen={onOpen}
              // The member is signed out here whether or not the client's sign-out failed.
              onSignOut={() => void auth.signOut().catch(() => {})}
              openUrl={openUrl}
              reloadToken={reloadToken}
              user={user}
            />
          ) : null}
          {status === 'signed-out' ? (
            <SignedOut
              emailSignIn={emailSignIn ?? auth.emailSignIn ?? unavailableEmailSignIn}
              onContinueAnonymously={onContinueAnonymously}
              onOpenVaduvoduDraft={() => onOpen('/vaduvodu')}
              openUrl={openUrl}
              signInWithGoogle={signInWithGoogle ?? auth.signInWithGoogle}
            />
          ) : null}
        </View>
      </ScrollView>
      <StatusBarGround />
    </KeyboardAvoidingView>
  );
}

/**
 * The masthead and the body share the same column and side padding, so their edges line up while
 * the masthead's color runs the full width.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  masthead: {
    ...ContentColumn,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
    padding: Spacing.three,
  },
  mastheadText: { flex: 1, gap: Spacing.half },
  line: { fontSize: 14, lineHeight: 19, fontWeight: '600' },
  body: {
    ...ContentColumn,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.four,
  },
});
