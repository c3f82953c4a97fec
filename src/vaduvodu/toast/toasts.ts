/*
 * Decides what a toast says, what it offers and how long it stays, without state of its own. A
 * change is first mapped to a toast, and that toast, with the screen reader setting, to its
 * milliseconds.
 */
import { VADUVODU_FULL_MESSAGE, VADUVODU_FULL_TITLE } from '@/vaduvodu/draft/change-feedback';
import { type VaduvoduChangeResult } from '@/vaduvodu/draft/draft-rules';
import {
  VADUVODU_TOAST_ADDED,
  VADUVODU_TOAST_REMOVED,
  VADUVODU_VS_SAVED,
} from '@/vaduvodu/draft/draft-words';

export const VADUVODU_TOAST_MS = 5000;
export const VADUVODU_TOAST_LONG_MS = 8000;
export const VADUVODU_TOAST_SCREEN_READER_MS = 15000;

/**
 * Named after what the undo will do, not after the change. Only putting back needs the earlier
 * list, to find the event's place.
 */
export type ToastUndo =
  | { kind: 'take-out'; eventId: string }
  | { kind: 'put-back'; eventId: string; before: readonly string[] };

export interface VaduvoduToast {
  message: string;
  detail?: string;
  undo?: ToastUndo;
  /** Offers to open the Vaduvodu. */
  open?: boolean;
  long?: boolean;
}

/** `before` is the draft's list before the change; `explains` is for the first add on a phone. */
export function toastOfChange(
  { outcome }: VaduvoduChangeResult,
  eventId: string,
  before: readonly string[],
  explains: boolean,
): VaduvoduToast {
  if (outcome === 'full')
    return { message: VADUVODU_FULL_TITLE, detail: VADUVODU_FULL_MESSAGE, open: true, long: true };
  if (outcome === 'removed')
    return { message: VADUVODU_TOAST_REMOVED, undo: { kind: 'put-back', eventId, before } };
  // Whatever is neither 'full' nor 'removed' is shown as an add, so the caller must drop other
  // outcomes first.
  return {
    message: VADUVODU_TOAST_ADDED,
    undo: { kind: 'take-out', eventId },
    open: true,
    ...(explains && { detail: VADUVODU_VS_SAVED, long: true }),
  };
}

export function toastDuration({ long }: VaduvoduToast, screenReaderOn: boolean): number {
  // A screen reader outranks long: together they give 15000, not 8000.
  if (screenReaderOn) return VADUVODU_TOAST_SCREEN_READER_MS;
  return long ? VADUVODU_TOAST_LONG_MS : VADUVODU_TOAST_MS;
}
