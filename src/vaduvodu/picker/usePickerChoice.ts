/*
 * Gives both kinds of target one interface for counting, checking and toggling events. For the
 * draft it passes each tap straight on to the shared draft; for a saved Vaduvodu it keeps chosen
 * ids locally until `confirm` hands over the events.
 */
import { useState } from 'react';

import { type Event } from '@/data/events/event';
import { VADUVODU_MOST_EVENTS } from '@/vaduvodu/draft/draft-rules';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { type PickerRowState, type VaduvoduPickerTarget } from '@/vaduvodu/picker/picker-rules';

export interface PickerChoice {
  /** The events in the draft, or those chosen for the saved Vaduvodu. */
  count: number;
  full: boolean;
  stateOf: (eventId: string) => PickerRowState;
  toggle: (eventId: string) => void;
  /** Hands over the chosen events that are still offered, in the list's order. */
  confirm?: () => void;
}

export function usePickerChoice(
  target: VaduvoduPickerTarget,
  offered: readonly Event[],
): PickerChoice {
  const draft = useVaduvoduDraft();
  const [chosenIds, setChosenIds] = useState<readonly string[]>([]);

  if (target.kind === 'draft') {
    const count = draft?.count ?? 0;
    const full = count >= VADUVODU_MOST_EVENTS;
    return {
      count,
      full,
      stateOf(id) {
        const checked = draft?.has(id) === true;
        // A full draft still lets checked events be tapped, or nothing could be taken out to make
        // room.
        return { included: false, checked, disabled: !draft || (full && !checked) };
      },
      toggle: (id) => void draft?.toggle(id),
    };
  }

  // Ids of events no longer offered stay in `chosenIds` but are left out here, so they neither use
  // up a place nor get confirmed.
  const chosen = offered.filter(({ id }) => chosenIds.includes(id));
  const full = target.eventIds.length + chosen.length >= VADUVODU_MOST_EVENTS;
  return {
    count: chosen.length,
    full,
    stateOf(id) {
      const included = target.eventIds.includes(id);
      const checked = included || chosenIds.includes(id);
      return { included, checked, disabled: included || target.busy || (full && !checked) };
    },
    toggle: (id) =>
      setChosenIds((ids) =>
        ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id],
      ),
    confirm: () => target.onConfirm(chosen),
  };
}
