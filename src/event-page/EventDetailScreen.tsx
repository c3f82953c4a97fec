import { useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { OverscrollBand } from '@/design/OverscrollBand';
import { StatusBarGround } from '@/design/StatusBarGround';
import { BottomTabInset, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { EventDetail } from '@/event-page/EventDetail';
import { EventNotice } from '@/event-page/EventNotice';
import { useAnswerInSight } from '@/event-page/useAnswerInSight';
import { useEvent } from '@/event-page/useEvent';
import { type ShareEvent } from '@/event-page/useEventShare';

interface EventDetailScreenProps {
  eventId?: string;
  onBack: () => void;
  onSignIn?: () => void;
  /** In place of the phone's share sheet. */
  share?: ShareEvent;
}

/** One event in full. Another event is another page: nothing is carried over. */
export function EventDetailScreen(props: EventDetailScreenProps) {
  return <EventScreen key={props.eventId ?? ''} {...props} />;
}

function EventScreen(props: EventDetailScreenProps) {
  const colors = useSaltmereColors();
  const { bottom } = useSafeAreaInsets();
  const lookup = useEvent(props.eventId);
  const found = lookup.status === 'found';
  const [scrolled] = useState(() => new Animated.Value(0));
  const { page, onScroll, showEnd } = useAnswerInSight();
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <Animated.ScrollView
        contentContainerStyle={{ paddingBottom: bottom + BottomTabInset + Spacing.four }}
        keyboardShouldPersistTaps="handled"
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
          listener: onScroll,
          useNativeDriver: Platform.OS !== 'web',
        })}
        ref={page}
        testID="event-detail-scroll"
      >
        {found ? (
          <>
            <OverscrollBand />
            <EventDetail
              lookup={lookup}
              onAnswer={showEnd}
              onBack={props.onBack}
              share={props.share}
            />
          </>
        ) : (
          <EventNotice onBack={props.onBack} onRetry={lookup.retry} status={lookup.status} />
        )}
      </Animated.ScrollView>
      <StatusBarGround scrolled={found ? scrolled : undefined} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
