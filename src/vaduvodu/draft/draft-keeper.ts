import { createListeners } from '@/common/listeners';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { onAppActiveChange } from '@/platform/app-state';
import {
  belongsTo,
  type DraftMember,
  sameSet,
  VADUVODU_MOST_EVENTS,
  type VaduvoduChangeResult,
  type VaduvoduReady,
  type VaduvoduSent,
  withRestored,
} from '@/vaduvodu/draft/draft-rules';
import { type StoredVaduvoduDraft, type VaduvoduDraftStore } from '@/vaduvodu/draft/draft-store';

interface DraftState {
  eventIds: readonly string[];
  ready: VaduvoduReady | null;
  sent: VaduvoduSent | null;
  title: string | null;
  kind: VaduvoduKind | null;
  awaitingSignIn: boolean;
  signInRefused: boolean;
  /** Work on a link that outlives the screen that began it, by name. */
  underWay: ReadonlyMap<string, Promise<unknown>>;
  /** Since when a link may have been made whose answer was lost. */
  lostLinkSince: string | null;
  /** Of the saved Vaduvodus that are known to have come from the draft in this run of the app. */
  madeIds: readonly string[];
}

/** They keep their identity, and each acts on the latest draft, drawn yet or not. */
export interface DraftOperations {
  add: (eventId: string) => VaduvoduChangeResult;
  remove: (eventId: string) => void;
  toggle: (eventId: string) => VaduvoduChangeResult;
  removeMany: (eventIds: readonly string[]) => void;
  /** Undoes a removal, all or nothing. `ordering` is the draft's list before it. */
  restore: (eventIds: readonly string[], ordering: readonly string[]) => VaduvoduChangeResult;
  /** Keeps the ready link and the sent record. */
  clear: () => void;
  setReady: (link: VaduvoduReady | null) => void;
  identifyReady: (ready: VaduvoduReady, vaduvoduId: string) => void;
  /** Drops the member's link and record of that Vaduvodu: known by its id, or else by its events. */
  forgetSent: (eventIds: readonly string[], vaduvoduId?: string) => void;
  /** Starts over with nothing. */
  finish: () => void;
  setTitle: (title: string | null) => void;
  setKind: (kind: VaduvoduKind | null) => void;
  markReadyHandedOff: (url: string) => void;
  markReadyNamed: (url: string) => void;
  setAwaitingSignIn: (awaiting: boolean) => void;
  /** Begins the work, or joins it if another screen has begun it. */
  join: <Result>(name: string, begin: () => Promise<Result>) => Promise<Result>;
  setLostLinkSince: (time: string | null) => void;
  /** For work that outlives the drawing it began with. */
  latest: () => Pick<DraftState, 'ready' | 'sent' | 'title' | 'lostLinkSince' | 'madeIds'>;
}

/** The name of such work while a link is being made. */
export const LINK_MAKING = 'link';

const NOTHING_COLLECTED = { eventIds: [], title: null, kind: null };
const NO_LINK = { ready: null, sent: null };
const NOTHING_UNDER_WAY = { underWay: new Map<string, Promise<unknown>>(), lostLinkSince: null };
const STORED: readonly (keyof DraftState)[] = ['eventIds', 'sent', 'title', 'kind'];

/** Holds the draft, tells of its changes and has them stored. */
export function createDraftKeeper() {
  let state: DraftState = {
    ...NOTHING_COLLECTED,
    ...NO_LINK,
    ...NOTHING_UNDER_WAY,
    madeIds: [],
    awaitingSignIn: false,
    signInRefused: false,
  };
  let member: DraftMember;
  let sends = 0;
  let saveSoon = () => {};
  const listeners = createListeners();

  function change(changes: Partial<DraftState>) {
    const changed = (Object.keys(changes) as (keyof DraftState)[]).filter(
      (name) => changes[name] !== state[name],
    );
    if (changed.length === 0) return;
    state = { ...state, ...changes };
    if (changed.some((name) => STORED.includes(name))) saveSoon();
    listeners.notify();
  }

  /** What was done before the stored draft arrived is kept. */
  function merge(stored: StoredVaduvoduDraft) {
    change({
      eventIds: [...new Set([...stored.eventIds, ...state.eventIds])],
      sent: state.sent ?? stored.sent ?? null,
      title: state.title ?? stored.title ?? null,
      kind: state.kind ?? stored.kind ?? null,
    });
  }

  /** What another tab has stored since is the draft now, and a link shows while it is the last. */
  function takeOver({ eventIds, sent = null, title = null, kind = null }: StoredVaduvoduDraft) {
    const own = state.sent;
    const link =
      own?.sentAt === sent?.sentAt
        ? { sent: own && { ...own, id: own.id ?? sent?.id } }
        : { ready: null, sent };
    state = { ...state, eventIds, title, kind, ...link };
    listeners.notify();
  }

  const result = (outcome: VaduvoduChangeResult['outcome']) => ({
    outcome,
    count: state.eventIds.length,
  });

  function restore(ids: readonly string[], ordering: readonly string[]) {
    const absent = [...new Set(ids)].filter((id) => !state.eventIds.includes(id));
    if (absent.length === 0) return result('already');
    if (state.eventIds.length + absent.length > VADUVODU_MOST_EVENTS) return result('full');
    change({ eventIds: withRestored(state.eventIds, absent, ordering) });
    return result('added');
  }

  function removeMany(ids: readonly string[]) {
    const eventIds = state.eventIds.filter((id) => !ids.includes(id));
    if (eventIds.length < state.eventIds.length) change({ eventIds });
  }

  function dropLink(goes: (record: VaduvoduReady | VaduvoduSent) => boolean) {
    const { ready, sent } = state;
    return { ready: ready && goes(ready) ? null : ready, sent: sent && goes(sent) ? null : sent };
  }

  function markReady(url: string, mark: 'handedOff' | 'named') {
    const { ready } = state;
    if (ready?.url === url && !ready[mark]) change({ ready: { ...ready, [mark]: true } });
  }

  const add = (id: string) => restore([id], state.eventIds);

  const operations: DraftOperations = {
    add,
    restore,
    removeMany,
    remove: (id) => removeMany([id]),
    toggle(id) {
      if (!state.eventIds.includes(id)) return add(id);
      removeMany([id]);
      return result('removed');
    },
    clear: () => change(NOTHING_COLLECTED),
    finish: () => change({ ...NOTHING_COLLECTED, ...NO_LINK }),
    setReady(link) {
      if (!link) return change(NO_LINK);
      sends += 1;
      const made = { memberId: link.memberId ?? member ?? undefined, send: sends };
      const sentAt = link.sentAt ?? new Date().toISOString();
      change({
        ready: { ...link, ...made },
        sent: { eventIds: [...link.eventIds], sentAt, id: link.id, ...made },
        lostLinkSince: null,
      });
    },
    identifyReady({ send, url }, id) {
      if (send === undefined) return;
      const { ready, sent, madeIds } = state;
      change({
        madeIds: [...madeIds, id],
        ready: ready?.send === send && ready.url === url ? { ...ready, id } : ready,
        sent: sent?.send === send ? { ...sent, id } : sent,
      });
    },
    forgetSent: (eventIds, id) =>
      change(
        dropLink(
          (record) =>
            belongsTo(record, member) &&
            (record.id && id ? record.id === id : sameSet(record.eventIds, eventIds)),
        ),
      ),
    setTitle: (title) => change({ title }),
    setKind: (kind) => change({ kind }),
    markReadyHandedOff: (url) => markReady(url, 'handedOff'),
    markReadyNamed: (url) => markReady(url, 'named'),
    setAwaitingSignIn: (awaitingSignIn) =>
      change({ awaitingSignIn, signInRefused: awaitingSignIn && Boolean(member) }),
    join<Result>(name: string, begin: () => Promise<Result>) {
      const running = state.underWay.get(name);
      if (running) return running as Promise<Result>;
      const work = begin().finally(() => {
        // It may be the next member's by now.
        if (state.underWay.get(name) !== work) return;
        const others = new Map(state.underWay);
        others.delete(name);
        change({ underWay: others });
      });
      change({ underWay: new Map(state.underWay).set(name, work) });
      return work;
    },
    setLostLinkSince: (lostLinkSince) => change({ lostLinkSince }),
    latest: () => state,
  };

  return {
    operations,
    read: () => state,

    subscribe: listeners.subscribe,

    /** The link and the name go with the member who leaves; the events and the kind stay. */
    followMember(next: DraftMember) {
      const before = member;
      member = next;
      if (before && before !== next)
        change({
          ...dropLink((record) => record.memberId === before),
          ...NOTHING_UNDER_WAY,
          title: null,
          signInRefused: false,
        });
    },

    /** Loads from the store and saves to it, one step after another. Gives the way to stop. */
    keepIn(store: VaduvoduDraftStore): () => void {
      let open = true;
      let loaded = false;
      let unsaved = false;
      let saveFailed = false;

      async function load() {
        const stored = await store.load();
        loaded = true;
        if (stored && open) merge(stored);
      }

      async function save() {
        // Never write over a draft that could not be read.
        if (!loaded) await load().catch(() => {});
        unsaved = false;
        if (!loaded || !open) return;
        saveFailed = await store.save(state).then(
          () => false,
          () => true,
        );
      }

      async function follow() {
        const stored = await store.load();
        if (!stored || !open) return;
        if (unsaved || saveFailed || !loaded) merge(stored);
        else takeOver(stored);
      }

      let steps = load().catch(() => {});
      const stopFollowing = store.onSavedElsewhere?.(() => {
        steps = steps.then(follow).catch(() => {});
      });
      saveSoon = () => {
        if (unsaved) return;
        unsaved = true;
        steps = steps.then(save).catch(() => {});
      };
      // No further change may come before the app is ended.
      const stopRetrying = onAppActiveChange(() => {
        if (!loaded || saveFailed) saveSoon();
      });
      return () => {
        open = false;
        stopRetrying();
        stopFollowing?.();
      };
    },
  };
}
