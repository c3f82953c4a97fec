import { useState } from 'react';

import { type Event } from '@/data/events/event';
import {
  createDefaultPublicVaduvoduRepository,
  type PublicVaduvoduRepository,
} from '@/data/vaduvodus/public-vaduvodu-repository';
import { type PublicVaduvodu } from '@/data/vaduvodus/received-vaduvodu';
import { AccountPage } from '@/design/AccountPage';
import { Loading } from '@/design/Loading';
import { PageNote } from '@/design/notices/PageNote';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { PageMessage } from '@/friends/kit/PageMessage';
import { HeaderMark } from '@/vaduvodu/HeaderMark';
import { VaduvoduItineraryList } from '@/vaduvodu/itinerary/VaduvoduItineraryList';
import {
  PUBLIC_VADUVODU_BACK,
  PUBLIC_VADUVODU_KIND_LEDES,
  PUBLIC_VADUVODU_NO_SERVER,
  PUBLIC_VADUVODU_PLAIN_TITLE,
  PUBLIC_VADUVODU_SOME_GONE,
  PUBLIC_VADUVODU_STATES,
  publicVaduvoduLine,
  publicVaduvoduTitle,
} from '@/vaduvodu/received/received-words';
import { VaduvoduCancelledNotices } from '@/vaduvodu/received/VaduvoduCancelledNotices';
import { recipientPlanLine, SENDER_ORDER_NOTE } from '@/vaduvodu/saved-plan-words';
import { keepDatesWhole } from '@/vaduvodu/short-dates';
import { readEventsById, useOutcomeLoad } from '@/vaduvodu/useOutcomeLoad';

interface PublicVaduvoduScreenProps {
  token: string;
  onBack: () => void;
  onOpenEvent: (eventId: string) => void;
  repository?: PublicVaduvoduRepository | null;
}

/** Where a Vaduvodu's link leads, with or without an account. */
export function PublicVaduvoduScreen(props: PublicVaduvoduScreenProps) {
  const { token, onBack, onOpenEvent } = props;
  const [own] = useState(() => createDefaultPublicVaduvoduRepository());
  const repository = props.repository === undefined ? own : props.repository;
  const eventRepository = useDiscoverySession().repository;
  const { answer, loading, reload } = useOutcomeLoad({
    repository,
    key: token,
    refresh: eventRepository,
    async read(links) {
      const opened = await links.getPublicVaduvodu(token);
      if (opened.outcome !== 'found') return opened;
      return { ...opened, events: await readEventsById(eventRepository, opened.vaduvodu.eventIds) };
    },
  });
  const found = answer?.outcome === 'found' ? answer : undefined;
  const retry = { label: 'Try again', onPress: reload, testID: 'public-vaduvodu-retry' };

  return (
    <AccountPage
      backLabel={PUBLIC_VADUVODU_BACK}
      headerAccessory={found && <HeaderMark active prefix="public-vaduvodu" />}
      onBack={onBack}
      subtitle={found && keepDatesWhole(publicVaduvoduLine(found.vaduvodu))}
      testID="public-vaduvodu-screen"
      title={found ? publicVaduvoduTitle(found.vaduvodu.kind) : PUBLIC_VADUVODU_PLAIN_TITLE}
    >
      {repository ? null : <PageNote text={PUBLIC_VADUVODU_NO_SERVER} />}
      {loading ? <Loading testID="public-vaduvodu-loading" /> : null}
      {answer && answer.outcome !== 'found' ? (
        <PageMessage
          action={answer.outcome === 'failed' ? retry : undefined}
          testID={`public-vaduvodu-${answer.outcome}`}
          text={PUBLIC_VADUVODU_STATES[answer.outcome].body}
          title={PUBLIC_VADUVODU_STATES[answer.outcome].heading}
        />
      ) : null}
      {answer?.outcome === 'unavailable' ? (
        <VaduvoduCancelledNotices notices={answer.notices} testID="public-vaduvodu-notices" />
      ) : null}
      {found ? <Contents {...found} onOpenEvent={onOpenEvent} /> : null}
    </AccountPage>
  );
}

interface ContentsProps {
  vaduvodu: PublicVaduvodu;
  events: ReadonlyMap<string, Event>;
  onOpenEvent: (eventId: string) => void;
}

function Contents({ vaduvodu, events, onOpenEvent }: ContentsProps) {
  const { kind, notices, unavailableCount } = vaduvodu;
  return (
    <>
      {kind ? (
        <PageNote testID="public-vaduvodu-lede" text={PUBLIC_VADUVODU_KIND_LEDES[kind]} />
      ) : null}
      <VaduvoduCancelledNotices
        notices={notices}
        testID="public-vaduvodu-notices"
        unavailableCount={unavailableCount}
      />
      {vaduvodu.someGone && !notices && !unavailableCount ? (
        <PageNote testID="public-vaduvodu-some-gone" text={PUBLIC_VADUVODU_SOME_GONE} />
      ) : null}
      <VaduvoduItineraryList
        addToDraft
        eventIds={vaduvodu.eventIds}
        events={events}
        identity={recipientPlanLine(vaduvodu.senderName)}
        kind={kind}
        onOpenEvent={onOpenEvent}
        orderNote={SENDER_ORDER_NOTE}
        prefix="public-vaduvodu"
      />
    </>
  );
}
