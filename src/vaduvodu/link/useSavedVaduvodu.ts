import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { sheetClosed } from '@/platform/outside/share';
import { type VaduvoduReady } from '@/vaduvodu/draft/draft-rules';
import { useVaduvoduDraft, type VaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { VADUVODU_NAME_NOT_SAVED, VADUVODU_NAME_NOT_SAVED_MINE } from '@/vaduvodu/link/link-words';
import { findSavedVaduvodu, type MyVaduvodus } from '@/vaduvodu/link/saved-vaduvodu';
import { saveVaduvoduName } from '@/vaduvodu/naming/save-name';

interface Found {
  editable: boolean;
  nameNotice: string | null;
  termsRequired?: boolean;
}

export interface SavedVaduvodu extends Found {
  /** Finds the one behind a link, once per link and sign-in, and gives it the draft's name. */
  find: (ready: VaduvoduReady) => void;
}

const UNKNOWN: Found = { editable: false, nameNotice: null };
const EDITABLE: Found = { editable: true, nameNotice: null };

/** Runs to its end though the screen closes: "Done" right after the link must not lose the name. */
async function findAndName(
  repository: MyVaduvodus,
  draft: VaduvoduDraft,
  ready: VaduvoduReady,
): Promise<Found> {
  const { title } = draft.latest();
  const saved = await findSavedVaduvodu(repository, ready);
  if (saved && !ready.id) draft.identifyReady(ready, saved.id);
  // Once it has had a name, one that is missing was removed on purpose.
  const hasHadName = ready.title !== undefined || Boolean(saved?.title);
  if (saved && hasHadName) draft.nameReady(saved.id, saved.title);
  const wanted = hasHadName ? null : title;
  if (!saved && ready.id) return UNKNOWN;
  if (!saved?.editable) return { ...UNKNOWN, nameNotice: wanted && VADUVODU_NAME_NOT_SAVED_MINE };

  if (wanted === null) return EDITABLE;
  const result = await saveVaduvoduName(repository, saved.id, wanted, ready.eventIds);
  if (result.outcome === 'refused')
    return {
      editable: true,
      nameNotice: VADUVODU_NAME_NOT_SAVED,
      termsRequired: result.termsRequired,
    };
  draft.nameReady(saved.id, wanted);
  return EDITABLE;
}

/** Knows the saved Vaduvodu behind the ready link. */
export function useSavedVaduvodu(repository: MyVaduvodus | null): SavedVaduvodu {
  const draft = useVaduvoduDraft();
  const { requireAcceptance } = useTerms();
  const { url, title } = draft?.ready ?? {};
  const [foundByUrl, setFoundByUrl] = useState<Readonly<Record<string, Found>>>({});
  const begun = useRef(new Map<string, MyVaduvodus>());
  const tellOnceClosed = useTellOnceClosed();

  function find(ready: VaduvoduReady) {
    if (!draft || !repository || begun.current.get(ready.url) === repository) return;
    begun.current.set(ready.url, repository);
    // A name that another screen is still saving would come back after it was cleared here.
    void draft
      .join(ready.url, () => findAndName(repository, draft, ready))
      .then((found) => {
        setFoundByUrl((all) => ({ ...all, [ready.url]: found }));
        if (found.nameNotice) tellOnceClosed(VADUVODU_NAME_NOT_SAVED_MINE);
      });
  }
  const findShown = useEffectEvent(() => draft?.ready && find(draft.ready));
  useEffect(() => {
    if (url && repository) findShown();
  }, [url, repository]);

  const found = (url && foundByUrl[url]) || UNKNOWN;
  const askForTerms = useEffectEvent(requireAcceptance);
  useEffect(() => {
    if (!found.termsRequired) return;
    let current = true;
    // An iPhone never shows what is asked for over its share sheet.
    void sheetClosed().then(() => current && askForTerms());
    return () => {
      current = false;
    };
  }, [found]);

  return { ...found, nameNotice: title === undefined ? found.nameNotice : null, find };
}
