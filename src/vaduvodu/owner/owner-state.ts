import { type FailedChange, failureToSay } from '@/common/failed-change';
import { lineOf } from '@/common/line-of';
import { type Event } from '@/data/events/event';
import { type MyVaduvodu } from '@/data/vaduvodus/my-vaduvodu';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';
import {
  EDIT_NOTE_TEXT,
  type EndingAction,
  OWNER_NOT_FOUND,
  SHARE_PROBLEM_TEXT,
} from '@/vaduvodu/owner/owner-words';
import { endDate } from '@/vaduvodu/short-dates';
import { NOTHING_LEFT, openLine, sentOnLabel } from '@/vaduvodu/vaduvodu-words';

type Failure = FailedChange<MyVaduvodu>;

/** What the owner's actions have brought about since the page opened. */
export interface OwnerState {
  /** A change of kind is not among them: it leaves the other controls as they are. */
  running: 'share' | 'save' | 'sender' | EndingAction | null;
  /** What a running change of the sender asks for. */
  senderPending: boolean | null;
  editing: boolean;
  pickerOpen: boolean;
  /** Of the phone's draft, those that the Vaduvodu lacks. Null until they are known. */
  draftEvents: Event[] | null;

  statusOverride: 'expired' | 'unavailable' | null;
  revoked: boolean;
  ended: 'gone' | 'deleted' | null;
  kindsUnavailable: boolean;
  /** Saved since this record was read; one that was changed later holds them itself. */
  saved: { since: MyVaduvodu; changes: Partial<MyVaduvodu> } | null;

  editNote: keyof typeof EDIT_NOTE_TEXT | null;
  shareProblem: keyof typeof SHARE_PROBLEM_TEXT | null;
  senderProblem: Failure | null;
  ownerProblem: Failure | null;
  editProblem: Failure | null;
  kindProblem: Failure | null;
}

export const UNTOUCHED: OwnerState = {
  running: null,
  senderPending: null,
  editing: false,
  pickerOpen: false,
  draftEvents: null,
  statusOverride: null,
  revoked: false,
  ended: null,
  kindsUnavailable: false,
  saved: null,
  editNote: null,
  shareProblem: null,
  senderProblem: null,
  ownerProblem: null,
  editProblem: null,
  kindProblem: null,
};

/** What is left to say of the changes that failed. */
export function problemsOf(state: OwnerState, record: MyVaduvodu) {
  return {
    sender: failureToSay(state.senderProblem, record),
    ending: failureToSay(state.ownerProblem, record),
    edit: failureToSay(state.editProblem, record),
    kind: failureToSay(state.kindProblem, record),
  };
}

export type OwnerProblems = ReturnType<typeof problemsOf>;

/** What the page says of an action that has not gone through. */
export function failureIn(changes: Partial<OwnerState>): string | undefined {
  const { senderProblem, ownerProblem, editProblem, kindProblem } = changes;
  const { shareProblem, editNote, ended } = changes;
  if (shareProblem) return SHARE_PROBLEM_TEXT[shareProblem];
  if (editNote && editNote !== 'saved') return EDIT_NOTE_TEXT[editNote];
  if (ended === 'gone') return OWNER_NOT_FOUND;
  return (senderProblem ?? ownerProblem ?? editProblem ?? kindProblem)?.says;
}

export type ShownVaduvodu = MyVaduvodu & { revoked: boolean };

const savedSince = (record: MyVaduvodu, { saved }: OwnerState) =>
  saved?.since.updatedAt === record.updatedAt ? saved?.changes : {};

export function withSaved(
  state: OwnerState,
  record: MyVaduvodu,
  changes: Partial<MyVaduvodu>,
): OwnerState {
  return {
    ...state,
    saved: { since: record, changes: { ...savedSince(record, state), ...changes } },
  };
}

/** The record as it stands after those actions. */
export function shownVaduvodu(record: MyVaduvodu, state: OwnerState): ShownVaduvodu {
  const revoked = state.revoked || record.revokedAt !== null;
  const status = revoked ? 'unavailable' : (state.statusOverride ?? record.status);
  return { ...record, ...savedSince(record, state), revoked, status };
}

function statusLine(vaduvodu: ShownVaduvodu): string {
  const { eventIds, revoked, status, expiresAt } = vaduvodu;
  const count = eventIds.length > 0 && vaduvoduEventCount(eventIds.length);
  if (revoked) return lineOf(count, 'No longer shared');
  if (status === 'unavailable' || !count) return NOTHING_LEFT;
  if (status === 'active') return openLine(vaduvodu);
  return lineOf(count, `Expired ${endDate(expiresAt) ?? ''}`.trimEnd());
}

export function ownerSubtitle(vaduvodu: ShownVaduvodu): string {
  return lineOf(vaduvodu.title && sentOnLabel(vaduvodu.createdAt), statusLine(vaduvodu));
}
