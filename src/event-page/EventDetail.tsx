import { StyleSheet, View } from 'react-native';

import { useFavoriteControl } from '@/cards/saved/useFavorites';
import { isShareableEventId } from '@/common/event-links';
import { isCommunityBeacon } from '@/data/event-traits';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { CalendarControl } from '@/event-page/calendar/CalendarControl';
import { useDetailCalendar } from '@/event-page/calendar/useDetailCalendar';
import { EventBody } from '@/event-page/EventBody';
import { EventHeading } from '@/event-page/EventHeading';
import { EventHero } from '@/event-page/hero/EventHero';
import { SHEET_OVERLAP } from '@/event-page/hero/hero-layout';
import { SaveControl, ShareControl } from '@/event-page/hero/HeroControls';
import { type EventLookup } from '@/event-page/useEvent';
import { type ShareEvent, useEventShare } from '@/event-page/useEventShare';
import { isUpcomingOrCurrent } from '@/shell/live-state';
import { useNow } from '@/shell/now';

interface EventDetailProps {
  lookup: Extract<EventLookup, { status: 'found' }>;
  /** A button over the art was answered at the end of that view. */
  onAnswer: (view: View) => void;
  onBack: () => void;
  /** In place of the phone's share sheet. */
  share?: ShareEvent;
}

export function EventDetail({ lookup, onAnswer, onBack, share }: EventDetailProps) {
  const { event, seeded, readFailed, retry } = lookup;
  const colors = useSaltmereColors();
  const now = useNow();
  const upcoming = isUpcomingOrCurrent(event, now);
  const favorite = useFavoriteControl(event.id);
  const calendar = useDetailCalendar(event);
  const { failedFrom, startShare } = useEventShare(event, now, share);
  const shareable = isShareableEventId(event.id) && !isCommunityBeacon(event);

  return (
    <>
      <EventHero
        controls={
          <>
            <SaveControl favorite={favorite} />
            {upcoming && <CalendarControl calendar={calendar} />}
            {shareable && <ShareControl onPress={() => void startShare('hero')} />}
          </>
        }
        event={event}
        onBack={onBack}
      />
      <View style={[styles.sheet, { backgroundColor: colors.background }]} testID="event-sheet">
        <EventHeading
          calendar={upcoming ? calendar : undefined}
          event={event}
          favorite={favorite}
          now={now}
          onAnswer={onAnswer}
          onRetry={readFailed ? retry : undefined}
          shareFailed={failedFrom === 'hero'}
        />
        <EventBody event={event} fresh={!seeded} upcoming={upcoming} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: {
    marginTop: -SHEET_OVERLAP,
    borderTopLeftRadius: SaltmereRadius.card + Spacing.two,
    borderTopRightRadius: SaltmereRadius.card + Spacing.two,
  },
});
