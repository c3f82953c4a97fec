import { type TermsCheck } from '@/auth/terms/useTermsRetry';
import { type ContributionDetails } from '@/beacon/contribution/contribution-details';
import { type ContributionPostedParams } from '@/beacon/contribution/posted-link';
import { listingNamed } from '@/beacon/listed/event-names';
import {
  type CommunityDraft,
  communityEventDetails,
  normalizeCommunityLink,
} from '@/beacon/typed/community-draft';
import { LISTED_UNKNOWN, POST_REFUSALS, TERMS_FIRST } from '@/beacon/typed/posting-words';
import { type TypedBeaconRepository } from '@/data/beacons/beacon-repository';
import {
  type TypedBeaconListing,
  type TypedBeaconRefusal,
  type TypedBeaconResult,
  type TypedBeaconSubmission,
} from '@/data/beacons/typed-beacon';
import { announceListingChange } from '@/data/events/listing-changes';
import { newClientKey } from '@/platform/crypto/client-key';

/** "Is it one of these?" */
export interface ListedQuestion {
  listed: TypedBeaconListing[];
  /** The backend holds the post and awaits the answer; otherwise nothing is sent yet. */
  submitted: boolean;
}

/** What a post comes to: its end, or what the form goes on with. What is left out stays as it is. */
export interface PostOutcome {
  posted?: ContributionPostedParams;
  changes?: Partial<CommunityDraft>;
  question?: ListedQuestion | null;
  problem?: string;
}

/** Never rejects. */
export async function postCommunityEvent(
  repository: TypedBeaconRepository,
  draft: CommunityDraft,
  terms: TermsCheck,
  onSending: () => void,
): Promise<PostOutcome> {
  // One that went out before may be listed by now, and would be taken for somebody else's.
  const isNew = !draft.submitted && !draft.sent;
  if (draft.venueId && draft.date && !draft.distinctFromListed && isNew) {
    // The backend checks again, so a failure here need not stop the post.
    const listed = await repository.listedAt(draft.venueId, draft.date).catch(() => []);
    if (listed.length > 0) return { question: { listed, submitted: false } };
  }
  if (!terms.passes()) return { problem: TERMS_FIRST };

  onSending();
  const answer = await repository.submitTypedBeacon(toSubmission(draft));
  if (answer.ok) return settle(repository, draft, answer.result);
  if (answer.refusal === 'terms-required') terms.refused();
  return { problem: POST_REFUSALS[answer.refusal], ...afterRefusal(answer.refusal, draft) };
}

/** Points to the listing of the same name, or to the only one. */
export function alreadyListed(
  draft: CommunityDraft,
  listed: readonly TypedBeaconListing[],
  details: ContributionDetails = communityEventDetails(draft),
): ContributionPostedParams {
  const same = listingNamed(draft.title, listed) ?? (listed.length === 1 ? listed[0] : undefined);
  return { path: 'community', outcome: 'already-listed', details, eventId: same?.id ?? null };
}

function toSubmission(draft: CommunityDraft): TypedBeaconSubmission {
  const { title, date, place, startTime } = communityEventDetails(draft);
  return {
    clientKey: draft.clientKey,
    event: title,
    date,
    place,
    startTime,
    venueId: draft.venueId,
    description: draft.description.trim() || null,
    category: draft.category,
    link: normalizeCommunityLink(draft.link) || null,
    distinctFromListed: draft.distinctFromListed,
  };
}

function afterRefusal(refusal: TypedBeaconRefusal, draft: CommunityDraft): PostOutcome {
  switch (refusal) {
    case 'key-taken':
      return { changes: { clientKey: newClientKey(), submitted: false, sent: false } };
    case 'unavailable':
      // What is submitted stands as it is.
      return draft.submitted ? {} : { changes: { sent: true } };
    case 'venue-unavailable':
      return { question: null, changes: { reviewing: false, venueId: null } };
    case 'incomplete':
    case 'invalid-link':
    case 'description-too-long':
    case 'invalid-category':
      return { question: null, changes: { reviewing: false } };
    default:
      return {};
  }
}

async function settle(
  repository: TypedBeaconRepository,
  draft: CommunityDraft,
  result: TypedBeaconResult,
): Promise<PostOutcome> {
  const recorded = () => recordedDetails(repository, draft, result);
  // A submitted draft is sent again on purpose, with the member's answer.
  const earlierStands = !result.created && (draft.sent || !draft.submitted);
  const repeat = earlierStands && { repeated: true as const };
  const end = async (how: Omit<ContributionPostedParams, 'path' | 'details'>) => ({
    posted: { path: 'community' as const, details: await recorded(), ...repeat, ...how },
  });

  if (result.status === 'published') {
    announceListingChange();
    return end({ outcome: 'live', eventId: result.eventId });
  }
  if (result.hold !== 'already-listed') {
    // "pending" would promise that it goes live within the minute.
    const setAside = result.closerLook && result.hold === 'pending';
    return end({ outcome: 'held', hold: setAside ? 'held' : result.hold });
  }

  const venueId = result.venueId ?? draft.venueId;
  const listed =
    venueId && draft.date ? await repository.listedAt(venueId, draft.date).catch(() => null) : [];
  const changes = { submitted: true, reviewing: true, sent: earlierStands };
  if (!listed) return { changes, problem: LISTED_UNKNOWN };
  if (listed.length === 0) return end({ outcome: 'held', hold: 'held' });
  if (draft.distinctFromListed) {
    return { posted: { ...alreadyListed(draft, listed, await recorded()), ...repeat } };
  }
  return { changes, question: { listed, submitted: true } };
}

/** An earlier attempt whose answer was lost may have recorded other details than those typed now. */
async function recordedDetails(
  repository: TypedBeaconRepository,
  draft: CommunityDraft,
  { created, submissionId }: TypedBeaconResult,
): Promise<ContributionDetails> {
  const reading = created ? null : await repository.readBeacon(submissionId).catch(() => null);
  if (!reading?.confirmed) return communityEventDetails(draft);
  const { event, date, place, startTime, endTime } = reading.confirmed;
  return { title: event, date, place, startTime, endTime };
}
