/*
 * Shows the events of a business page under two tabs, upcoming and past. `BusinessEvents` holds
 * the chosen tab and the time of opening; `TabEvents` takes the matching list of ids from the
 * page, loads those events and shows them as cards, or a loading text, or a failure with a retry.
 * Where a tab has nothing to show, `NoEvents` says so, and for upcoming events it may offer a link
 * that leads elsewhere.
 */
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { useOpeningTime } from '@/business/kit/useOpeningTime';
import { EventEngagement } from '@/business/public/EventEngagement';
import { elsewhereLink, inOrderOf } from '@/business/public/page-rules';
import { formatEventDate } from '@/cards/event-words';
import { EventCard } from '@/cards/EventCard';
import { usePageLoad } from '@/common/hooks/usePageLoad';
import { type BusinessPage } from '@/data/business/business-records';
import { createDefaultEventRepository } from '@/data/events/event-repository';
import { type EventRepository } from '@/data/events/event-repository-type';
import { Button } from '@/design/buttons/Button';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FieldLabel } from '@/design/form/FieldLabel';
import { Loading } from '@/design/Loading';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { openUrl } from '@/platform/outside/links';

/**
 * `as const` keeps the keys as literals, from which `Tab` becomes 'upcoming' | 'past'.
 */
const TABS = [
  { key: 'upcoming', label: 'Upcoming' },
  { key: 'past', label: 'Past' },
] as const;

type Tab = (typeof TABS)[number]['key'];

interface BusinessEventsProps {
  page: BusinessPage;
  onOpenEvent: (eventId: string) => void;
  /** Stands in for the default one. */
  events?: EventRepository;
}

export function BusinessEvents(props: BusinessEventsProps) {
  const { border, accentStrong } = useSaltmereColors();
  // Also serves as the key of `TabEvents`, so a change of tab mounts it anew, and neither the
  // events nor a failure of one tab shows under the other.
  const [tab, setTab] = useState<Tab>('upcoming');
  // Taken here and not in `TabEvents`, which is mounted anew with each change of tab and would
  // then read the time again.
  const now = useOpeningTime();

  return (
    <>
      <View accessibilityRole="tablist" style={[styles.tabs, { borderColor: border }]}>
        {TABS.map(({ key, label }) => (
          <ButtonFrame
            accessibilityRole="tab"
            key={key}
            onPress={() => setTab(key)}
            selected={key === tab}
            style={[styles.tab, key === tab && { borderColor: accentStrong }]}
            testID={`business-tab-${key}`}
          >
            <Text
              color={key === tab ? 'text' : 'textMuted'}
              maxFontSizeMultiplier={1.75}
              style={partStyles.strong}
            >
              {label}
            </Text>
          </ButtonFrame>
        ))}
      </View>
      <TabEvents {...props} key={tab} now={now} tab={tab} />
    </>
  );
}

function TabEvents({
  page,
  tab,
  now,
  events,
  onOpenEvent,
}: BusinessEventsProps & { tab: Tab; now: Date }) {
  const { getAccessToken } = useAuth();
  // One id for the whole list, handed to each `EventEngagement` in it, and different from that of
  // any other mounted list.
  const queue = useId();
  const ids = tab === 'upcoming' ? page.upcomingEventIds : page.pastEventIds;
  // Two ids give the key "a,b", so a changed list counts as a new load. No ids join to an empty
  // string, which becomes null.
  const load = usePageLoad({
    owner: events ?? getAccessToken,
    key: ids.join(',') || null,
    // The default repository is made within the read. One made during render would be a new object
    // each time, which is why `getAccessToken` stands as the owner in its place.
    read: () => (events ?? createDefaultEventRepository(undefined, getAccessToken)).getEvents(ids),
  });

  // Has to come before the checks of the status: without ids there is nothing to load, whatever
  // the status says. It also covers ids for which no event came back.
  if (ids.length === 0 || (load.status === 'listed' && load.value.length === 0))
    return <NoEvents page={page} tab={tab} />;
  if (load.status === 'loading')
    return <Loading testID="business-events-loading" text="Opening events…" />;
  if (load.status === 'failed') {
    return (
      <View style={styles.message} testID="business-events-failed">
        <Text color="textMuted" live type="body">
          Couldn’t open these events.
        </Text>
        <Button
          label="Try again"
          onPress={load.retry}
          testID="business-events-retry"
          variant="secondary"
        />
      </View>
    );
  }
  // Only a finished load gets this far. The cards follow the order of the page's ids, not the
  // order in which the events were answered.
  return inOrderOf(ids, load.value).map((event) => (
    <View key={event.id} style={partStyles.stack}>
      {/* A card tells only the time. */}
      <FieldLabel>{formatEventDate(event)}</FieldLabel>
      <EventCard event={event} now={now} onPress={() => onOpenEvent(event.id)} />
      <EventEngagement eventId={event.id} onOpenEvent={onOpenEvent} queue={queue} />
    </View>
  ));
}

function NoEvents({ page, tab }: { page: BusinessPage; tab: Tab }) {
  // The past tab gets no link, and the upcoming one only if `elsewhereLink` finds one for the
  // page. If opening it fails, nothing is shown.
  const link = tab === 'upcoming' ? elsewhereLink(page) : undefined;
  return (
    <View style={styles.message} testID="business-no-events">
      <Text color="textMuted" style={styles.centred} type="body">
        {tab === 'upcoming'
          ? `Nothing coming up from ${page.name} right now. Check back soon.`
          : 'No past events yet.'}
      </Text>
      {link ? (
        <Button
          accessibilityLabel={link.spoken}
          label={link.label}
          onPress={() => void openUrl(link.url!).catch(() => {})}
          testID="business-no-events-link"
          variant="text"
        />
      ) : null}
    </View>
  );
}

/**
 * Each tab has the 3-point border, transparent until selected. Choosing a tab changes only its
 * colour, so the labels don't move.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', borderBottomWidth: 1 },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderColor: 'transparent',
  },
  message: { alignItems: 'center', gap: Spacing.two, paddingVertical: Spacing.four },
  centred: { textAlign: 'center' },
});
