import { reportVaduvoduChange } from '@/vaduvodu/draft/change-feedback';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';

export interface CardVaduvodu {
  /** The event is in the draft. */
  selected: boolean;
  /** Adds it or takes it out, and says so. */
  onPress: () => void;
}

/** Gives nothing for any event where there is no draft. */
export function useCardVaduvodu(): (eventId: string) => CardVaduvodu | undefined {
  const draft = useVaduvoduDraft();
  return (eventId) =>
    draft
      ? {
          selected: draft.has(eventId),
          onPress: () => reportVaduvoduChange(draft.toggle(eventId), eventId),
        }
      : undefined;
}
