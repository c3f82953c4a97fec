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
  /** The name that the saved Vaduvodu is known to carry. */
  title: string | null;
  nameNotice: string | null;
  termsRequired?: boolean;
}

export interface SavedVaduvodu extends Found {
  /** Finds the one behind a link, once per link and sign-in, and gives it the draft's name. */
  find: (ready: VaduvoduReady) => void;
  /** The member saved a name in the panel, or cleared it. */
  onNamed: (title: string | null) => void;
}

const UNKNOWN: Found = { editable: false, title: null, nameNotice: null };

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
  if (saved?.title) draft.markReadyNamed(ready.url);
  const wanted = ready.named || saved?.title ? null : title;
  if (!saved && ready.id) return UNKNOWN;
  if (!saved?.editable) return { ...UNKNOWN, nameNotice: wanted && VADUVODU_NAME_NOT_SAVED_MINE };

  const found = { editable: true, title: wanted ?? saved.title, nameNotice: null };
  if (wanted === null) return found;
  const result = await saveVaduvoduName(repository, saved.id, wanted, ready.eventIds);
  if (result.outcome === 'refused')
    return {
      ...found,
      title: null,
      nameNotice: VADUVODU_NAME_NOT_SAVED,
      termsRequired: result.termsRequired,
    };
  draft.markReadyNamed(ready.url);
  return found;
}

/** Knows the saved Vaduvodu behind the ready link. */
export function useSavedVaduvodu(repository: MyVaduvodus | null): SavedVaduvodu {
  const draft = useVaduvoduDraft();
  const { requireAcceptance } = useTerms();
  const url = draft?.ready?.url;
  const [foundByUrl, setFoundByUrl] = useState<Readonly<Record<string, Found>>>({});
  const begun = useRef(new Map<string, MyVaduvodus>());
  const tellOnceClosed = useTellOnceClosed();
  const keep = (link: string, found: Found) => setFoundByUrl((all) => ({ ...all, [link]: found }));

  function find(ready: VaduvoduReady) {
    if (!draft || !repository || begun.current.get(ready.url) === repository) return;
    begun.current.set(ready.url, repository);
    // A name that another screen is still saving would come back after it was cleared here.
    void draft
      .join(ready.url, () => findAndName(repository, draft, ready))
      .then((found) => {
        keep(ready.url, found);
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

  return {
    ...found,
    find,
    onNamed(title) {
      if (!url) return;
      keep(url, { editable: true, title, nameNotice: null });
      draft?.setTitle(title);
      draft?.markReadyNamed(url);
    },
  };
}
