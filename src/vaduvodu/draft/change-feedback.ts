/*
 * Words the outcome of a draft change and picks the channel that tells it. An outcome without
 * words ends there, even with a host attached. Otherwise the host gets the result if the event's
 * id is given; without a host or an id, a full draft opens a dialog and other outcomes are
 * announced. `attached` is shared by the whole module, so the host that attached last receives the
 * results.
 */
import { announce } from '@/platform/accessibility/announcements';
import { notify } from '@/platform/dialogs/dialogs';
import { VADUVODU_MOST_EVENTS, type VaduvoduChangeResult } from '@/vaduvodu/draft/draft-rules';

export const VADUVODU_FULL_TITLE = 'Your Vaduvodu is full';
export const VADUVODU_FULL_MESSAGE = `A Vaduvodu holds up to ${VADUVODU_MOST_EVENTS} events. Take one out to add another.`;

export type VaduvoduFeedbackHost = (result: VaduvoduChangeResult, eventId: string) => void;

let attached: VaduvoduFeedbackHost | null = null;

/** The app has one host at a time. Gives the way to detach it. */
export function attachVaduvoduFeedbackHost(host: VaduvoduFeedbackHost): () => void {
  attached = host;
  return () => {
    // A host that detaches late must not remove the one that has replaced it.
    if (attached === host) attached = null;
  };
}

export function vaduvoduChangeAnnouncement({
  outcome,
  count,
}: VaduvoduChangeResult): string | null {
  switch (outcome) {
    case 'added':
      return `Added. ${count} in your Vaduvodu`;
    case 'removed':
      return count === 0 ? 'Removed. Your Vaduvodu is empty' : `Removed. ${count} in your Vaduvodu`;
    case 'full':
      return `${VADUVODU_FULL_TITLE}. ${VADUVODU_FULL_MESSAGE}`;
    case 'already':
      return null;
  }
}

export function vaduvoduPutBackAnnouncement(count: number): string {
  return `Put back. ${count} in your Vaduvodu`;
}

/** Tells the person what became of an add or a removal. */
export function reportVaduvoduChange(result: VaduvoduChangeResult, eventId?: string): void {
  const announcement = vaduvoduChangeAnnouncement(result);
  if (announcement === null) return;
  if (attached && eventId !== undefined) attached(result, eventId);
  else if (result.outcome === 'full')
    void notify({ title: VADUVODU_FULL_TITLE, message: VADUVODU_FULL_MESSAGE });
  else announce(announcement);
}
