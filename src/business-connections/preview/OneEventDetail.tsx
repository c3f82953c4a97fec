/*
 * Shows one given event in the same page that a listed event gets, cut off from the app's own
 * catalogue and account. The event goes into an in-memory repository and, with a search origin and
 * a reference time, becomes the props of the discovery session; the page inside then asks for the
 * event by its id. The visitor's auth context and the empty repository factories around it leave
 * the page nothing of a member's to work with. The session is built once for each mount, so it
 * doesn't follow a changed `event` prop.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AuthContext, type AuthContextValue } from '@/auth/AuthProvider';
import { IMPORTS_COPY } from '@/business-connections/words/imports-words';
import { type Event } from '@/data/events/event';
import { createFixtureEventRepository } from '@/data/events/fixture-event-repository';
import { Text } from '@/design/Text';
import { BottomTabInset, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { DiscoverySessionProvider } from '@/discovery/DiscoverySession';
import { manualOrigin } from '@/discovery/location/discovery-origin';
import { createMemoryOriginStore } from '@/discovery/location/origin-store';
import { EventDetailScreen } from '@/event-page/EventDetailScreen';
import { useOptionalNow } from '@/shell/now';

/**
 * Replaces the venue as the origin of an event that has none. Its `city` is read in the same way
 * as a venue's, and becomes the label.
 */
const GULF_COAST = { latitude: 30.3674, longitude: -89.0928, city: 'Gulf Coast' };

/** The page is shown as to a visitor, so that it sends nothing in the member’s name. */
const VISITOR: AuthContextValue = { status: 'signed-out', signOut: async () => {} };

/**
 * Serves wherever the page takes a factory that may give no repository. Sources are the exception:
 * they get a repository that finds an empty list.
 */
const none = () => undefined;
const noSources = () => ({ findForEvent: async () => [] });

/** A session that knows nothing but this event, and keeps nothing on the phone. */
function worldOf(event: Event, reference: Date) {
  const { latitude, longitude, city: label } = event.venue ?? GULF_COAST;
  const { timeZone } = event;
  // The origin lies on the event's own place and uses the event's time zone, so distance is
  // measured from the venue itself.
  const initialOrigin = manualOrigin({ latitude, longitude, label, timeZone, radiusMiles: 25 });
  return {
    reference,
    initialOrigin,
    originStore: createMemoryOriginStore(initialOrigin),
    repository: createFixtureEventRepository([event]),
    createPreferenceRepository: none,
  };
}

/** The event page for an event that is not published. Key it by the event. */
export function OneEventDetail({ event, onBack }: { event: Event; onBack: () => void }) {
  const colors = useSaltmereColors();
  const { bottom } = useSafeAreaInsets();
  const minute = useOptionalNow();
  // The initializer runs on the first render only, so a later minute neither rebuilds the
  // repository nor moves the reference time. Where no clock is provided, the device's time is
  // taken. Without a new key, another event would meet a repository that still holds the first.
  const [world] = useState(() => worldOf(event, minute ?? new Date()));

  return (
    <View style={styles.screen} testID="business-event-preview">
      <AuthContext value={VISITOR}>
        <DiscoverySessionProvider {...world}>
          <EventDetailScreen
            createEventCommentsRepository={none}
            createEventConfirmationRepository={none}
            createEventSourcesRepository={noSources}
            createTimeReportRepository={none}
            eventId={event.id}
            onBack={onBack}
            profilePhotoRepository={null}
            unpublished
          />
        </DiscoverySessionProvider>
      </AuthContext>
      <View
        accessibilityRole="text"
        style={[
          styles.banner,
          {
            paddingBottom: bottom + BottomTabInset,
            backgroundColor: colors.urgentSurface,
            borderTopColor: colors.border,
          },
        ]}
        testID="business-event-preview-banner"
      >
        <Text color="onUrgentSurface" style={styles.bannerText} type="label">
          {IMPORTS_COPY.previewBanner}
        </Text>
      </View>
    </View>
  );
}

/**
 * The page takes the height that the banner leaves, so the banner sits below it and covers none of
 * it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  banner: { padding: Spacing.two, borderTopWidth: StyleSheet.hairlineWidth },
  bannerText: { textAlign: 'center' },
});
