/*
 * Keeps a draft as JSON in the phone's storage and reads it back. Both directions end in
 * `storedForm`, which narrows a draft to the fields that are kept. Reading first checks each field
 * by itself, so one that fails is dropped without costing the rest; null is given just for text
 * that isn't a record of a known version. The in-memory store narrows in the same way, but without
 * JSON.
 */
import { isUuid } from '@/common/uuid';
import { isRow, nonBlank, timeText } from '@/data/backend/row-fields';
import { type VaduvoduKind, vaduvoduKindOf } from '@/data/vaduvodus/vaduvodu-records';
import { cleanVaduvoduTitle, vaduvoduTitleProblem } from '@/data/vaduvodus/vaduvodu-title';
import { onStoredByOtherTab } from '@/platform/storage/other-tabs';
import { phoneStorage, type PhoneStorage } from '@/platform/storage/storage';
import { type VaduvoduSent } from '@/vaduvodu/draft/draft-rules';

export const VADUVODU_DRAFT_STORAGE_KEY = 'saltmere.vaduvodu-draft.v1';
/**
 * Written into each record and separate from the `v1` in the key. A changed key would leave the
 * drafts already stored unread.
 */
export const VADUVODU_DRAFT_VERSION = 2;

export interface StoredVaduvoduDraft {
  eventIds: readonly string[];
  sent?: VaduvoduSent | null;
  title?: string | null;
  kind?: VaduvoduKind | null;
  /** The member whose title it is. */
  namedBy?: string;
}

export interface VaduvoduDraftStore {
  /** Null when nothing usable is there. A failed read rejects: the draft may well be there. */
  load(): Promise<StoredVaduvoduDraft | null>;
  save(draft: StoredVaduvoduDraft): Promise<void>;
  /** Another tab of the browser has saved. Gives the way to stop hearing of it. */
  onSavedElsewhere?(listener: () => void): () => void;
}

/**
 * `flatMap` drops whatever `nonBlank` refuses, and the Set keeps the first of each repeat in its
 * place: ['', 7, 'a', 'b', 'a'] becomes ['a', 'b'].
 */
function readIds(value: unknown): string[] {
  return Array.isArray(value) ? [...new Set(value.flatMap((id) => nonBlank(id) ?? []))] : [];
}

const uuid = (id: unknown) => (isUuid(id) ? (id as string) : undefined);

/**
 * Without ids or a readable time the whole record is dropped, but a bad `id` or `memberId` is just
 * left undefined.
 */
function readSent(value: unknown): VaduvoduSent | null {
  if (!isRow(value)) return null;
  const eventIds = readIds(value.eventIds);
  const sentAt = timeText(value.sentAt);
  if (eventIds.length === 0 || sentAt === null) return null;
  return { eventIds, sentAt, id: uuid(value.id), memberId: uuid(value.memberId) };
}

function readTitle(value: unknown): string | null {
  return typeof value === 'string' && !vaduvoduTitleProblem(value)
    ? cleanVaduvoduTitle(value)
    : null;
}

/**
 * Leaves out `send`, which means something in one run of the app alone, and lets `namedBy` go
 * whenever there is no title.
 */
function storedForm(draft: StoredVaduvoduDraft): StoredVaduvoduDraft {
  const { eventIds, sent, title, kind, namedBy } = draft;
  return {
    eventIds,
    ...(sent && {
      sent: { eventIds: sent.eventIds, sentAt: sent.sentAt, id: sent.id, memberId: sent.memberId },
    }),
    ...(title != null && { title }),
    ...(kind && { kind }),
    ...(title != null && namedBy && { namedBy }),
  };
}

/** Keeps whatever can still be read. */
export function parseStoredVaduvoduDraft(text: string | null): StoredVaduvoduDraft | null {
  let stored: unknown;
  try {
    // Absent text parses as null and then fails the row check below.
    stored = JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
  if (!isRow(stored) || (stored.version !== 1 && stored.version !== VADUVODU_DRAFT_VERSION))
    return null;
  return storedForm({
    eventIds: readIds(stored.eventIds),
    sent: stored.version === 1 ? null : readSent(stored.sent),
    title: readTitle(stored.title),
    kind: vaduvoduKindOf(stored.kind),
    namedBy: uuid(stored.namedBy),
  });
}

export function createAsyncVaduvoduDraftStore(
  storage: PhoneStorage = phoneStorage,
): VaduvoduDraftStore {
  return {
    load: async () => parseStoredVaduvoduDraft(await storage.getItem(VADUVODU_DRAFT_STORAGE_KEY)),
    save: (draft) =>
      storage.setItem(
        VADUVODU_DRAFT_STORAGE_KEY,
        JSON.stringify({ version: VADUVODU_DRAFT_VERSION, ...storedForm(draft) }),
      ),
    onSavedElsewhere: (listener) => onStoredByOtherTab(VADUVODU_DRAFT_STORAGE_KEY, listener),
  };
}

export function createMemoryVaduvoduDraftStore(saved: StoredVaduvoduDraft | null = null) {
  const store = {
    saved,
    load: async () => store.saved,
    async save(draft: StoredVaduvoduDraft) {
      store.saved = storedForm(draft);
    },
  };
  return store;
}
