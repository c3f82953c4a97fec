/*
 * Puts a draft provider over a store in memory, with a witness inside that hands each new draft to
 * a mock, so a test can read and change the draft from outside. `DraftProvider` must be rendered
 * before `draft` or `inDraft` is called.
 */
import { act } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';

import {
  createMemoryVaduvoduDraftStore,
  type StoredVaduvoduDraft,
} from '@/vaduvodu/draft/draft-store';
import {
  useVaduvoduDraft,
  type VaduvoduDraft,
  VaduvoduDraftProvider,
} from '@/vaduvodu/draft/VaduvoduDraftProvider';

export const manyIds = (count: number) =>
  Array.from({ length: count }, (_, index) => `other-${index}`);

/** A provider that finds this draft on the phone, and ways to read and change what it holds. */
export function sampleDraft(stored: StoredVaduvoduDraft | null = null) {
  const store = createMemoryVaduvoduDraftStore(stored);
  const seen = jest.fn<void, [VaduvoduDraft]>();
  function Witness() {
    const draft = useVaduvoduDraft()!;
    useEffect(() => void seen(draft), [draft]);
    return null;
  }
  const draft = () => seen.mock.lastCall![0];
  return {
    store,
    draft,
    // Takes the latest draft at each call; the async `act` lets the resulting updates run.
    inDraft: (change: (draft: VaduvoduDraft) => unknown) => act(async () => void change(draft())),
    DraftProvider: ({ children }: { children: ReactNode }) => (
      <VaduvoduDraftProvider store={store}>
        <Witness />
        {children}
      </VaduvoduDraftProvider>
    ),
  };
}
