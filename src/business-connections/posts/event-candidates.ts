import { type Observation } from '@/data/business/connection-records';

export const NOT_INTERPRETED_NOTE =
  "Saltmere doesn't read event details from Facebook posts yet, so nothing here is known. Nothing is published.";

export interface CandidateFact {
  value: string;
  /** What the post says of it, word for word. */
  source: string;
}

export interface EventCandidate extends Pick<
  Observation,
  'postId' | 'permalinkUrl' | 'observedAt'
> {
  status: 'not_interpreted';
  facts: Record<'title' | 'date' | 'startTime' | 'place', CandidateFact | null>;
  note: string;
}

/** The app reads no details from posts itself, so nothing is known of any. */
export function previewEventCandidates(posts: readonly Observation[]): EventCandidate[] {
  return posts.map(({ postId, permalinkUrl, observedAt }) => ({
    postId,
    permalinkUrl,
    observedAt,
    status: 'not_interpreted',
    facts: { title: null, date: null, startTime: null, place: null },
    note: NOT_INTERPRETED_NOTE,
  }));
}

export function factsQuoteTheirPost({ facts }: EventCandidate, { message }: Observation): boolean {
  return Object.values(facts).every(
    (fact) => fact === null || (fact.source !== '' && (message ?? '').includes(fact.source)),
  );
}
