/*
 * Describes what can be done with a member's own Vaduvodus and which outcomes each operation may
 * give. Answer is the common shape: a promise of a success or of a refusal word, so callers branch
 * on the outcome and need no catch.
 */
import { type OutcomeResult } from '@/data/backend/outcome-requests';
import { type MyVaduvodu, type VaduvoduSummary } from '@/data/vaduvodus/my-vaduvodu';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';

/**
 * Each answer can be 'needs-account' or 'failed' without saying so. With Word left at never, those
 * two are the only refusals.
 */
export type Answer<Success, Word extends string = never> = Promise<
  Success | OutcomeResult<Word | 'needs-account' | 'failed'>
>;

type Link = OutcomeResult<'created', { token: string }>;
/**
 * What the three changes to an existing Vaduvodu share; revoking and deleting have no
 * 'not-available'.
 */
type ChangeRefusal = 'not-found' | 'not-available' | 'revoked' | 'rate-limited';
type PostingRefusal = 'terms-required' | 'restricted';

export interface VaduvoduChanges {
  /** Null clears the name. */
  title: string | null;
  /** All of its events, in their new order. */
  eventIds: readonly string[];
}

/** The member's own Vaduvodus. No operation rejects. */
export interface VaduvoduRepository {
  /** A backend that knows no kinds makes it without one. */
  createVaduvodu(
    eventIds: readonly string[],
    kind?: VaduvoduKind | null,
  ): Answer<Link, 'unavailable' | 'limit' | 'too-many'>;
  listMyVaduvodus(): Answer<OutcomeResult<'listed', { vaduvodus: VaduvoduSummary[] }>>;
  /**
   * The patience is handed to readAfterChanges, which waits for changes under way before the read.
   */
  getMyVaduvodu(
    id: string,
    patienceMs?: number,
  ): Answer<OutcomeResult<'found', { vaduvodu: MyVaduvodu }>, 'not-found'>;
  reshareVaduvodu(id: string): Answer<Link, 'not-found' | 'unavailable' | 'expired' | 'limit'>;
  revokeVaduvodu(id: string): Answer<OutcomeResult<'revoked'>, 'not-found' | 'rate-limited'>;
  deleteVaduvodu(id: string): Answer<OutcomeResult<'deleted'>, 'not-found' | 'rate-limited'>;
  editVaduvodu(
    id: string,
    changes: VaduvoduChanges,
  ): Answer<
    OutcomeResult<'edited'>,
    ChangeRefusal | PostingRefusal | 'invalid-title' | 'event-unavailable'
  >;
  /**
   * The saved values are the backend's answer, so showSender can differ from what was asked.
   */
  setVaduvoduSender(
    id: string,
    show: boolean,
  ): Answer<
    OutcomeResult<'saved', { showSender: boolean; senderName: string | null }>,
    ChangeRefusal | PostingRefusal
  >;
  setVaduvoduKind(
    id: string,
    kind: VaduvoduKind,
  ): Answer<OutcomeResult<'saved', { kind: VaduvoduKind }>, ChangeRefusal>;
}
