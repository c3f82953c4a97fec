/*
 * Fits the community parts into the event page by handing them the event and the callbacks and
 * repositories from PageCommunity. PostedByMember does more than pass things on: it holds back the
 * news of a changed listing while the page is in view. LocalNotes nests Confirmation as its help,
 * so the confirmation's answers stand within the notes section.
 */
import { useEffect, useRef } from 'react';

import { useIsShown } from '@/common/hooks/useIsShown';
import { EventCommunitySection } from '@/community/notes/EventCommunitySection';
import { CommunityBeaconProvenance } from '@/community/provenance/CommunityBeaconProvenance';
import { CommunityBeaconReport } from '@/community/provenance/CommunityBeaconReport';
import { HideBeaconMember } from '@/community/provenance/HideBeaconMember';
import { CommunityTrust } from '@/community/signals/CommunityTrust';
import { EventConfirmation } from '@/community/signals/EventConfirmation';
import { TimeReportPrompt } from '@/community/times/TimeReportPrompt';
import { type Event } from '@/data/events/event';
import { isTypedCommunityBeacon } from '@/data/events/event-traits';
import { announceListingChange } from '@/data/events/listing-changes';
import { type PageCommunity } from '@/event-page/community/page-community';

interface SectionProps {
  event: Event;
  community: PageCommunity;
}

export function MembersTime({ event, community }: SectionProps) {
  return (
    <TimeReportPrompt
      createRepository={community.createTimeReportRepository}
      event={event}
      onChanged={announceListingChange}
      onSignIn={community.onSignIn}
    />
  );
}

/** In the place of the source, where a member posted the event. */
export function PostedByMember({
  event,
  community: { onBack, onSignIn },
  reloadToken,
}: SectionProps & { reloadToken?: number }) {
  const typed = isTypedCommunityBeacon(event);
  const isShown = useIsShown();
  // A ref rather than state: the cleanup below belongs to the first render and would see a state
  // value as it was then.
  const isDue = useRef(false);
  // This page follows too: it would go, with the sheet's "Undo" or with a note that is being typed.
  const followOnceLeft = () => {
    // A change that arrives while the page is shown is noted here and announced when the page
    // unmounts. If the page is no longer shown by then, nothing on it can be disturbed, and the
    // change is announced at once.
    if (isShown()) isDue.current = true;
    else announceListingChange();
  };
  // The empty dependency list keeps the cleanup for the unmount instead of running it after each
  // render. Two changes noted while the page was shown set the same flag, so they lead to one
  // announcement here.
  useEffect(() => () => void (isDue.current && announceListingChange()), []);
  return (
    <CommunityBeaconProvenance
      contributorLink={event.contributorLink}
      hasFlyer={Boolean(event.imageUrl)}
      hide={
        <HideBeaconMember
          eventId={event.id}
          onChanged={followOnceLeft}
          onHidden={onBack}
          onSignIn={onSignIn}
        />
      }
      report={<CommunityBeaconReport eventId={event.id} onSignIn={onSignIn} typed={typed} />}
      trust={<CommunityTrust eventId={event.id} reloadToken={reloadToken} />}
      typed={typed}
    />
  );
}

export function Confirmation({
  event,
  community,
  part,
}: SectionProps & { part: 'note' | 'answers' }) {
  return (
    <EventConfirmation
      createRepository={community.createEventConfirmationRepository}
      event={event}
      onSignIn={community.onSignIn}
      part={part}
    />
  );
}

export function LocalNotes({ event, community }: SectionProps) {
  // The scroll props are spread first, so a prop named after them wins over one of the same name.
  // They carry the ref and the layout callback by which useNotesScroll finds this section.
  return (
    <EventCommunitySection
      {...community.notesScroll.section}
      confirm={community.confirmCommentAction}
      conversation={community.conversation}
      event={event}
      help={<Confirmation community={community} event={event} part="answers" />}
      onOpenMember={community.onOpenMember}
      onSignIn={community.onSignIn}
      photoRepository={community.profilePhotoRepository}
    />
  );
}
