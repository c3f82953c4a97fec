/*
 * Loads one business by its slug and shows it in one of three states: opening, a sentence about
 * what went wrong, or the page itself. The answer from useBusinessAnswer alone decides which. A
 * loaded page goes to BusinessIdentity for the head and to BusinessEvents for the events, and
 * their presses go straight to the callbacks of the caller. The back button is there in all three
 * states, so nobody is stuck on a page that doesn't open.
 */
import { Image } from 'expo-image';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useBusinessAnswer } from '@/business/kit/useBusinessAnswer';
import { BusinessEvents } from '@/business/public/BusinessEvents';
import { BusinessIdentity } from '@/business/public/BusinessIdentity';
import { type EventRepository } from '@/data/events/event-repository-type';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Loading } from '@/design/Loading';
import { partStyles } from '@/design/parts/part-styles';
import { OverscrollBand } from '@/design/scrolling/OverscrollBand';
import { StatusBarGround } from '@/design/scrolling/StatusBarGround';
import { Text } from '@/design/Text';
import { BottomTabInset, ContentColumn, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface BusinessPublicScreenProps {
  /** The business’s slug. */
  businessRef?: string;
  onBack: () => void;
  onOpenEvent: (eventId: string) => void;
  onManage: (businessId: string) => void;
  /** Stands in for the default one. */
  events?: EventRepository;
}

export function BusinessPublicScreen({
  businessRef,
  onBack,
  onOpenEvent,
  onManage,
  events,
}: BusinessPublicScreenProps) {
  const { background, anchor } = useSaltmereColors();
  const insets = useSafeAreaInsets();
  const { answer } = useBusinessAnswer(businessRef, (repository, ref) => repository.page(ref));
  // Null both before an answer and after a refusal. The lower branch tells the two apart with
  // answer?.ok === false; testing for a missing page alone would show the problem while it is
  // still loading.
  const page = answer?.ok ? answer.value : null;
  // Made once and placed in both branches. On the page it comes after the cover, so it is drawn on
  // top of it and scrolls away with it.
  const back = (
    <ButtonFrame
      accessibilityLabel="Back"
      onPress={onBack}
      style={[styles.back, { top: insets.top + Spacing.two, backgroundColor: anchor }]}
      testID="business-public-back"
    >
      <Text color="onAnchor" style={partStyles.strong}>
        ‹ Back
      </Text>
    </ButtonFrame>
  );

  // The cover reaches up behind the status bar, so its height grows with the top inset: an inset
  // of 40 makes it 208 with a picture and 172 without. StatusBarGround comes last to lie over the
  // scrolling content. The bottom padding lets the last event scroll clear of the tab bar.
  return (
    <View style={[styles.screen, { backgroundColor: background }]} testID="business-public">
      {page ? (
        <ScrollView
          contentContainerStyle={{ paddingBottom: insets.bottom + BottomTabInset + Spacing.six }}
        >
          <OverscrollBand />
          {page.coverUrl ? (
            <Image
              accessibilityLabel=""
              source={{ uri: page.coverUrl }}
              style={{ height: 168 + insets.top, backgroundColor: anchor }}
              testID="business-cover"
            />
          ) : (
            <View
              style={{ height: 132 + insets.top, backgroundColor: anchor }}
              testID="business-cover-fallback"
            />
          )}
          {back}
          <View style={styles.column}>
            <BusinessIdentity onManage={onManage} page={page} />
            <BusinessEvents events={events} onOpenEvent={onOpenEvent} page={page} />
          </View>
        </ScrollView>
      ) : (
        <View style={styles.waiting}>
          {back}
          {answer?.ok === false ? (
            <Text
              color="textMuted"
              live
              style={styles.problem}
              testID="business-public-problem"
              type="body"
            >
              {answer.reason === 'not-found'
                ? 'This page isn’t on Saltmere anymore.'
                : 'Couldn’t open this page. Try again.'}
            </Text>
          ) : (
            <Loading text="Opening…" />
          )}
        </View>
      )}
      <StatusBarGround />
    </View>
  );
}

/**
 * The back button is positioned absolutely and takes no room in the column. That way
 * BusinessIdentity follows the cover directly, and its negative margin pulls the logo over the
 * cover.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  back: {
    position: 'absolute',
    left: Spacing.three,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: Spacing.three,
    borderRadius: SaltmereRadius.pill,
  },
  column: {
    ...ContentColumn,
    paddingHorizontal: Spacing.three,
    gap: Spacing.three,
  },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  problem: { padding: Spacing.four, textAlign: 'center' },
});
