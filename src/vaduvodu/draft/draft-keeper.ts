import { createListeners } from '@/common/listeners';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { type VaduvoduChanges } from '@/data/vaduvodus/vaduvodu-repository-type';
import { onAppActiveChange } from '@/platform/app-state';
import {
  belongsTo,
  type DraftMember,
  sameSet,
  titleFor,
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
  /** The member whose title it is; a visitor's is that of whoever signs in. */
  namedBy?: string;
  kind: VaduvoduKind | null;
  awaitingSignIn: boolean;
  signInRefused: boolean;
  /** Work on a link that outlives the screen that began it, by `workOf`. */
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
  /** The saved Vaduvodu has this name now. A new one is the draft's too while the link shows. */
  nameReady: (vaduvoduId: string, title: string | null) => void;
  /** Drops the member's link and record of that Vaduvodu: known by its id, or else by its events. */
  forgetSent: (eventIds: readonly string[], vaduvoduId?: string) => void;
  /**
   * Its owner has changed that Vaduvodu. With other events its link goes unless the draft holds the
   * same `now`; the record that one was made stays.
   */
  followEdit: (before: VaduvoduChanges & { id: string }, now: VaduvoduChanges) => void;
  /** Starts over with nothing. */
  finish: () => void;
  setTitle: (title: string | null) => void;
  setKind: (kind: VaduvoduKind | null) => void;
  markReadyHandedOff: (url: string) => void;
  setAwaitingSignIn: (awaiting: boolean) => void;
  /** Begins the work, or joins it if another screen has begun it. */
  join: <Result>(name: string, begin: () => Promise<Result>) => Promise<Result>;
  setLostLinkSince: (time: string | null) => void;
  /** For work that outlives the drawing it began with. */
  latest: () => Pick<
    DraftState,
    'eventIds' | 'ready' | 'sent' | 'title' | 'lostLinkSince' | 'madeIds'
  >;
}

/** The name of such work while a link is being made. */
export const LINK_MAKING = 'link';

export const workOf = (member: DraftMember, name: string) => `${member} ${name}`;

const NO_NAME = { title: null, namedBy: undefined };
const NOTHING_COLLECTED = { ...NO_NAME, eventIds: [], kind: null };
const NO_LINK = { ready: null, sent: null };
const STORED: readonly (keyof DraftState)[] = ['eventIds', 'sent', 'title', 'namedBy', 'kind'];

/** Holds the draft, tells of its changes and has them stored. */
export function createDraftKeeper() {
  let state: DraftState = {
    ...NOTHING_COLLECTED,
    ...NO_LINK,
    underWay: new Map(),
    lostLinkSince: null,
    madeIds: [],
    awaitingSignIn: false,
    signInRefused: false,
  };
  let member: DraftMember;
  let sends = 0;
  let saveSoon = () => {};
  const listeners = createListeners();

  function change(changes: Partial<DraftState>) {
    const next = { ...state, ...changes };
    if (next.title !== null) next.namedBy ??= member ?? undefined;
    const changed = (Object.keys(next) as (keyof DraftState)[]).filter(
      (name) => next[name] !== state[name],
    );
    if (changed.length === 0) return;
    state = next;
    if (changed.some((name) => STORED.includes(name))) saveSoon();
    listeners.notify();
  }

  /** What was done before the stored draft arrived is kept. */
  function merge(stored: StoredVaduvoduDraft) {
    const { title, namedBy } = state.title === null ? stored : state;
    change({
      eventIds: [...new Set([...stored.eventIds, ...state.eventIds])],
      sent: state.sent ?? stored.sent ?? null,
      title: title ?? null,
      namedBy,
      kind: state.kind ?? stored.kind ?? null,
    });
  }

  /** What another tab has stored since is the draft now, and a link shows while it is the last. */
  function takeOver(stored: StoredVaduvoduDraft) {
    const { eventIds, sent = null, title = null, namedBy, kind = null } = stored;
    const own = state.sent;
    const link =
      own?.sentAt === sent?.sentAt
        ? { sent: own && { ...own, ...sent, id: own.id ?? sent?.id } }
        : { ready: null, sent };
    state = { ...state, eventIds, title, namedBy, kind, ...link };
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

  type LinkRecord = VaduvoduReady | VaduvoduSent;

  /** The link and its record, where those that are meant now hold these events, or are dropped. */
  function linkWith(
    eventIds: readonly string[] | null,
    isMeant: (record: LinkRecord) => boolean,
  ): Pick<DraftState, 'ready' | 'sent'> {
    const change = <Link extends LinkRecord>(link: Link | null) =>
      link && isMeant(link) ? eventIds && { ...link, eventIds } : link;
    return { ready: change(state.ready), sent: change(state.sent) };
  }

  const isOf = (eventIds: readonly string[], id?: string) => (record: LinkRecord) =>
    belongsTo(record, member) &&
    (record.id && id ? record.id === id : sameSet(record.eventIds, eventIds));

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
    nameReady(id, title) {
      const { ready, eventIds } = state;
      if (ready?.id !== id || ready.title === title) return;
      const isShown = belongsTo(ready, member) && sameSet(ready.eventIds, eventIds);
      change({ ready: { ...ready, title }, ...(isShown && { title, namedBy: undefined }) });
    },
    forgetSent: (eventIds, id) => change(linkWith(null, isOf(eventIds, id))),
    followEdit({ id, title, eventIds }, now) {
      // One that never had a name may still get the draft's.
      if (title ?? now.title) operations.nameReady(id, now.title);
      if (sameSet(now.eventIds, eventIds)) return;
      const isIts = isOf(eventIds, id);
      if (sameSet(now.eventIds, state.eventIds)) change(linkWith(now.eventIds, isIts));
      else change({ ready: linkWith(null, isIts).ready });
    },
    setTitle(title) {
      // Clearing an empty field takes no name from a member who is away.
      if (title !== titleFor(member, state)) change({ title, namedBy: undefined });
    },
    setKind: (kind) => change({ kind }),
    markReadyHandedOff(url) {
      const { ready } = state;
      if (ready?.url === url && !ready.handedOff) change({ ready: { ...ready, handedOff: true } });
    },
    setAwaitingSignIn: (awaitingSignIn) =>
      change({ awaitingSignIn, signInRefused: awaitingSignIn && Boolean(member) }),
    join<Result>(name: string, begin: () => Promise<Result>) {
      const key = workOf(member, name);
      const running = state.underWay.get(key);
      if (running) return running as Promise<Result>;
      const work = begin().finally(() => {
        const others = new Map(state.underWay);
        others.delete(key);
        change({ underWay: others });
      });
      change({ underWay: new Map(state.underWay).set(key, work) });
      return work;
    },
    setLostLinkSince: (lostLinkSince) => change({ lostLinkSince }),
    latest: () => ({ ...state, title: titleFor(member, state) }),
  };

  return {
    operations,
    read: () => state,

    subscribe: listeners.subscribe,

    /**
     * A member who signs out leaves the events and the kind, but no link and no name. Both wait for
     * one whose sign-in has `expired`, and nobody else sees them.
     */
    followMember(next: DraftMember, expired?: string) {
      const before = member;
      if (before === next) return;
      member = next;
      change({ signInRefused: false });
      if (!before || before === expired) return;
      change({
        ...linkWith(null, (record) => record.memberId === before),
        ...(state.namedBy === before && NO_NAME),
        lostLinkSince: null,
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
