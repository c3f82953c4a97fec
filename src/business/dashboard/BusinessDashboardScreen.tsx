/*
 * Shows one business's dashboard: its notice, its links, what waits for attention, and its events
 * grouped by state. `useDashboard` supplies the data, the notice and the status changes, and the
 * outer component passes them with the navigation callbacks to `Sections`. `Sections` sorts the
 * events into groups, turns them into cards and leaves out groups with nothing to show. Status
 * presses travel back from a card through `onSetStatus` to the hook, whose `nextStatus` tells the
 * card which change is under way.
 */
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';

import { useFacebookConnectOpen } from '@/auth/useBusinessRelease';
import { DashboardEventCard, type EventActions } from '@/business/dashboard/DashboardEventCard';
import { FacebookSection } from '@/business/dashboard/FacebookSection';
import { LinkRow } from '@/business/dashboard/LinkRow';
import { useDashboard } from '@/business/dashboard/useDashboard';
import { WaitingSections } from '@/business/dashboard/WaitingSections';
import {
  type BusinessDashboard,
  type BusinessEventStatus,
  type DashboardEvent,
} from '@/data/business/business-records';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { TextLink } from '@/design/buttons/TextLink';
import { FieldHint } from '@/design/form/FieldHint';
import { Loading } from '@/design/Loading';
import { ProblemNotice } from '@/design/notices/ProblemNotice';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Section } from '@/design/parts/Section';
import { Text } from '@/design/Text';

/**
 * The ways out of the dashboard. They travel as one rest object through the screen to `Sections`,
 * which adds the business id where a callback needs it, so cards and rows pass just their own ids.
 */
interface DashboardActions {
  onViewPage: (slug: string) => void;
  onEdit: (businessId: string) => void;
  onCreateEvent: (businessId: string) => void;
  onEditEvent: (businessId: string, eventId: string) => void;
  onOpenDraft: (businessId: string, clientKey: string) => void;
  onOpenDiscussion: (eventId: string) => void;
  onFacebook: (connectionId: string) => void;
  onConnectFacebook: () => void;
  onAddAnother: () => void;
  onFixItem: (connectionId: string, itemId: string) => void;
}

interface BusinessDashboardScreenProps extends DashboardActions {
  businessId?: string;
  /**
   * Handed to both the dashboard hook and the Facebook check, so raising it refreshes the two
   * together.
   */
  reloadToken: number;
  isFocused?: boolean;
  onBack: () => void;
}

export function BusinessDashboardScreen({
  businessId,
  reloadToken,
  isFocused = true,
  onBack,
  ...actions
}: BusinessDashboardScreenProps) {
  const page = useRef<ScrollView>(null);
  // Scrolls to the top, where the notice stands, because the button that led to it may be far down
  // the page. It jumps without animation and does nothing while the scroll view is not mounted.
  const showNotice = () => page.current?.scrollTo({ y: 0, animated: false });
  const { dashboard, notice, nextStatus, setStatus } = useDashboard(
    businessId,
    reloadToken,
    isFocused,
    showNotice,
  );
  const facebookOpen = useFacebookConnectOpen(reloadToken);

  // A dashboard and a notice can show together, so a failed reload leaves the events in view. With
  // a notice alone the page shows just that, and the loading text appears while there is neither.
  return (
    <AccountPage
      backLabel="Account"
      onBack={onBack}
      scrollRef={page}
      subtitle={dashboard ? 'Your business' : undefined}
      testID="business-dashboard"
      title={dashboard?.business.name ?? 'Your business'}
    >
      <ProblemNotice testID="business-dashboard-problem" text={notice} />
      {dashboard ? (
        <Sections
          {...actions}
          dashboard={dashboard}
          facebookOpen={facebookOpen}
          nextStatus={nextStatus}
          onSetStatus={setStatus}
        />
      ) : null}
      {dashboard || notice ? null : <Loading text="Opening…" />}
    </AccountPage>
  );
}

interface SectionsProps extends DashboardActions, Pick<EventActions, 'onSetStatus'> {
  dashboard: BusinessDashboard;
  facebookOpen: boolean;
  /**
   * Gives the status an event is on its way to, or undefined when no change is pending for it.
   */
  nextStatus: (eventId: string) => BusinessEventStatus | undefined;
}

function Sections({ dashboard, facebookOpen, nextStatus, onSetStatus, ...actions }: SectionsProps) {
  const { business, facebook, attention, drafts, events } = dashboard;
  // Past events start folded away; the choice lasts as long as this component stays mounted.
  const [showsPast, setShowsPast] = useState(false);
  // Builds the cards for one state in the order the events came. Each card is keyed by event id,
  // so a card keeps its identity when its group gains or loses others.
  const cardsOf = (when: DashboardEvent['when']) =>
    events
      .filter((event) => event.when === when)
      .map((event) => (
        <DashboardEventCard
          event={event}
          key={event.eventId}
          nextStatus={nextStatus(event.eventId)}
          onEdit={(eventId) => actions.onEditEvent(business.id, eventId)}
          onOpenDiscussion={actions.onOpenDiscussion}
          onSetStatus={onSetStatus}
        />
      ));
  // The section promises "soonest first", which holds if the events come with the latest first.
  // Reversing in place is harmless here, as `cardsOf` returns a new array and the dashboard's own
  // list keeps its order.
  const upcoming = cardsOf('upcoming').reverse();
  const postponed = cardsOf('postponed');
  const cancelled = cardsOf('cancelled');
  // Built even while folded, because the number of cards goes into the link: three past events
  // read "Past events (3)".
  const past = cardsOf('past');
  // New means nothing waiting, no drafts and no events in any group. One cancelled event is enough
  // to end it; the welcome card then gives way to the "Published" section with its hint that
  // nothing is coming up.
  const isNew = [attention, drafts, upcoming, postponed, cancelled, past].every(
    ({ length }) => length === 0,
  );
  // Made once and placed in one of two spots, inside the welcome card for a new business or on its
  // own otherwise, so the button acts the same in both.
  const addEvent = (
    <Button
      label="Add an event"
      onPress={() => actions.onCreateEvent(business.id)}
      size="large"
      testID="business-create-event"
    />
  );

  // Some sections depend on more than their own list. Facebook appears for a connected page even
  // when connecting is not open, so that page can still be managed. The note on counts needs one
  // event whose four counts add up to more than zero: one save and nothing else gives 0 + 0 + 1 +
  // 0 = 1 and shows it. It looks at the full list, so a folded past event can bring it up too.
  return (
    <>
      {isNew ? (
        <Card testID="business-first-event">
          <Text accessibilityRole="header" type="eventTitle">
            Your business page is ready
          </Text>
          <Text type="body">
            Next, add an event. Once you publish it, people can find it on Saltmere and on your
            business page.
          </Text>
          {addEvent}
        </Card>
      ) : (
        addEvent
      )}
      <LinkRow>
        <TextLink
          label="Open business page"
          onPress={() => actions.onViewPage(business.slug)}
          testID="business-view-page"
        />
        <TextLink
          label="Edit business page"
          onPress={() => actions.onEdit(business.id)}
          testID="business-edit"
        />
        <TextLink
          label="Add another business"
          onPress={actions.onAddAnother}
          testID="business-add-another"
        />
      </LinkRow>
      <WaitingSections
        attention={attention}
        drafts={drafts}
        onFixItem={actions.onFixItem}
        onOpenDraft={(clientKey) => actions.onOpenDraft(business.id, clientKey)}
      />
      {isNew ? null : (
        <Section testID="business-upcoming" title="Published">
          <FieldHint>
            {upcoming.length > 0
              ? 'On Saltmere now, soonest first.'
              : 'Nothing coming up on Saltmere right now.'}
          </FieldHint>
          {upcoming}
        </Section>
      )}
      {postponed.length > 0 ? (
        <Section testID="business-postponed" title="Postponed">
          <FieldHint>Off Saltmere until you set a new date.</FieldHint>
          {postponed}
        </Section>
      ) : null}
      {cancelled.length > 0 ? (
        <Section testID="business-cancelled" title="Cancelled">
          {cancelled}
        </Section>
      ) : null}
      {facebook || facebookOpen ? (
        <FacebookSection
          onConnect={actions.onConnectFacebook}
          onManage={actions.onFacebook}
          page={facebook}
        />
      ) : null}
      {events.some(({ going, likes, saves, comments }) => going + likes + saves + comments > 0) ? (
        <FieldHint testID="business-activity">
          Counts are Saltmere activity only, never Facebook’s, and never show who.
        </FieldHint>
      ) : null}
      {past.length > 0 ? (
        <View style={partStyles.stack}>
          <TextLink
            label={showsPast ? 'Hide past events' : `Past events (${past.length})`}
            onPress={() => setShowsPast(!showsPast)}
            testID="business-toggle-past"
          />
          {showsPast ? past : null}
        </View>
      ) : null}
    </>
  );
}
