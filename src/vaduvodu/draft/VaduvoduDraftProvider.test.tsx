/*
 * Runs the draft provider with its keeper inside a rendered hook, to check what is stored, what
 * each member sees and what survives a change of member. `start` draws the hook under a sample's
 * provider; a test then acts through `inDraft`, switches the member through `become`, and compares
 * `draft()`, which is what the screen gets, with `store.saved`, which is what was written. The two
 * may differ on purpose, since a link or name can be stored for one member and hidden from
 * another.
 */
import { act } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { type StoredVaduvoduDraft } from '@/vaduvodu/draft/draft-store';
import { useVaduvoduSignInReturn } from '@/vaduvodu/entrances/useVaduvoduSignInReturn';
import { type Member, renderHook } from '@test/render';
import { manyIds, sampleDraft } from '@test/sample-draft';

/**
 * The events stand in the opposite order to the drafts below, so the link shows only if the two
 * lists are compared as sets.
 */
const LINK = { url: 'link', eventIds: ['b', 'a'] };

async function start(sample: ReturnType<typeof sampleDraft>, member: Member = 'ann') {
  const onReturn = jest.fn();
  const { change } = renderHook(() => useVaduvoduSignInReturn(onReturn), {
    member,
    wrapper: sample.DraftProvider,
  });
  // Lets the first load settle, so that a test does not start halfway through it.
  await act(async () => {});
  return {
    ...sample,
    onReturn,
    become: (next: Member) => act(async () => change({ member: next })),
  };
}

describe('storing', () => {
  it('puts what was done before the load behind the stored draft', async () => {
    const sample = sampleDraft();
    let arrive!: (stored: StoredVaduvoduDraft) => void;
    sample.store.load = () => new Promise((resolve) => (arrive = resolve));
    const { inDraft, store } = await start(sample);
    await inDraft((draft) => [draft.add('c'), draft.add('a'), draft.setTitle('Early')]);
    // The save waits behind the load that is still pending, so nothing has been written yet.
    expect(store.saved).toBeNull();
    await act(async () => arrive({ eventIds: ['a', 'b'], title: 'Stored', kind: 'outing' }));
    // Stored events come first and duplicates drop out: a, b merged with c, a gives a, b, c. The
    // early title wins, the kind is taken from the store as none was chosen here, and the name is
    // marked as that of the signed-in member.
    expect(store.saved).toEqual({
      eventIds: ['a', 'b', 'c'],
      title: 'Early',
      kind: 'outing',
      namedBy: 'ann',
    });
  });

  it('never writes over a draft that it could not read', async () => {
    const sample = sampleDraft({ eventIds: ['a'] });
    // The first rejection meets the load at the start, the second the new attempt that comes
    // before saving b. Only the save for c can read the stored draft, and it merges a with the
    // waiting b and c.
    jest
      .spyOn(sample.store, 'load')
      .mockRejectedValueOnce(new Error('busy'))
      .mockRejectedValueOnce(new Error('busy'));
    const { inDraft, store, draft } = await start(sample);
    await inDraft(({ add }) => add('b'));
    expect(store.saved).toEqual({ eventIds: ['a'] });
    await inDraft(({ add }) => add('c'));
    expect([store.saved?.eventIds, draft().eventIds]).toEqual(Array(2).fill(['a', 'b', 'c']));
  });

  it.each(['load', 'save'] as const)(
    'makes up for a failed %s when the app is left',
    async (step) => {
      const sample = sampleDraft({ eventIds: ['a'] });
      const failing = jest.spyOn(sample.store, step).mockRejectedValue(new Error('busy'));
      const { inDraft, store } = await start(sample);
      await inDraft(({ add }) => add('b'));
      // The store must work again before the app goes to the background, because that event
      // triggers just the one retry.
      failing.mockRestore();
      const listening = jest.mocked(AppState.addEventListener).mock.calls;
      await act(async () => listening.forEach(([, tell]) => tell('background')));
      expect(store.saved).toEqual({ eventIds: ['a', 'b'] });
    },
  );

  it('saves one change after another, also past a failure', async () => {
    const { inDraft, store } = await start(sampleDraft());
    let fail!: () => void;
    const save = jest
      .spyOn(store, 'save')
      .mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
    await inDraft(({ add }) => add('a'));
    await inDraft(({ add }) => add('b'));
    // The second change is queued behind the pending save. When that one fails, the next step
    // writes the whole current state, so a is not lost.
    expect(save).toHaveBeenCalledTimes(1);
    await act(async () => fail());
    expect(store.saved).toEqual({ eventIds: ['a', 'b'] });
  });
});

describe('another tab', () => {
  async function startBeside(stored: StoredVaduvoduDraft) {
    const sample = sampleDraft(stored);
    let tell!: () => void;
    // The listener has to be in place before `start`, as the keeper subscribes when the provider
    // mounts.
    Object.assign(sample.store, {
      onSavedElsewhere: (listener: () => void) => {
        tell = listener;
        return () => {};
      },
    });
    const started = await start(sample);
    const saveElsewhere = (saved: StoredVaduvoduDraft) =>
      act(async () => {
        // The signal carries no data: the keeper loads the draft again, so the new one must be in
        // the store first.
        sample.store.saved = saved;
        tell();
      });
    return { ...started, saveElsewhere };
  }

  it('adds, removes and names, and this one goes on from there', async () => {
    const { inDraft, draft, store, saveElsewhere } = await startBeside({ eventIds: ['a', 'b'] });
    await inDraft(({ setReady }) => setReady(LINK));
    // The copy has the same `sentAt`, which marks it as the same link, so `ready` stays although
    // it is never stored itself.
    await saveElsewhere({ ...store.saved!, title: 'Ours' });
    expect(draft()).toMatchObject({ ready: LINK, title: 'Ours' });
    // Without a sent record the other tab's draft no longer has this link, so the link goes along
    // with the title.
    await saveElsewhere({ eventIds: ['b', 'c', 'd'] });
    expect(draft()).toMatchObject({ ready: null, title: null, changedSinceShared: false });
    await inDraft(({ add }) => add('e'));
    expect(store.saved).toEqual({ eventIds: ['b', 'c', 'd', 'e'] });
  });

  it('finds the saved Vaduvodu behind the link, and this one keeps it found', async () => {
    const sent = { eventIds: ['a'], sentAt: '2026-03-06T12:00:00Z' };
    const { inDraft, store, saveElsewhere } = await startBeside({ eventIds: ['a'], sent });
    await saveElsewhere({ eventIds: ['a'], sent: { ...sent, id: 'v' } });
    await inDraft(({ add }) => add('b'));
    expect(store.saved!.sent).toMatchObject({ id: 'v' });
  });

  it('does not undo what this one could not save yet', async () => {
    const { inDraft, store, saveElsewhere } = await startBeside({ eventIds: ['a'] });
    // After a failed save the keeper merges instead of taking over: a, c from the store and a, b
    // from here give a, c, b.
    jest.spyOn(store, 'save').mockRejectedValueOnce(new Error('busy'));
    await inDraft(({ add }) => add('b'));
    await saveElsewhere({ eventIds: ['a', 'c'] });
    expect(store.saved).toEqual({ eventIds: ['a', 'c', 'b'] });
  });
});

it('holds a hundred events, and puts back all or nothing in their places', async () => {
  // The draft starts with 2 + 97 = 99 events, one short of full.
  const { inDraft, draft } = await start(sampleDraft({ eventIds: ['a', 'c', ...manyIds(97)] }));
  const results: unknown[] = [];
  // All five calls run before a redraw, so each must see the result of the one before. Putting
  // back b and x would make 101, so neither goes in; b alone makes 100 and lands between a and c.
  await inDraft(({ restore, add, toggle }) =>
    results.push(
      restore(['b', 'x'], ['a', 'b', 'c']),
      restore(['b'], ['a', 'b', 'c']),
      add('a'),
      toggle('x'),
      toggle('other-0'),
    ),
  );
  expect(results).toEqual([
    { outcome: 'full', count: 99 },
    { outcome: 'added', count: 100 },
    { outcome: 'already', count: 100 },
    { outcome: 'full', count: 100 },
    { outcome: 'removed', count: 99 },
  ]);
  expect(draft().eventIds.slice(0, 4)).toEqual(['a', 'b', 'c', 'other-1']);
});

describe('the link', () => {
  it('hides while the events differ, and goes with its maker', async () => {
    const { inDraft, draft, store, become } = await start(
      sampleDraft({ eventIds: ['a', 'b'], title: 'Ours', kind: 'outing' }),
    );
    await inDraft(({ setReady, add }) => [setReady(LINK), add('c')]);
    expect(draft()).toMatchObject({ ready: null, sent: null, changedSinceShared: true });
    await inDraft(({ remove }) => remove('c'));
    expect(draft()).toMatchObject({
      ready: LINK,
      sent: { memberId: 'ann' },
      changedSinceShared: false,
    });
    // A direct change of member drops the link and the name of the one who left. They are not just
    // hidden, so they stay away when ann returns.
    await become('bob');
    expect(store.saved).toEqual({ eventIds: ['a', 'b'], kind: 'outing' });
    await become('ann');
    expect(draft().ready).toBeNull();
  });

  it('of another member stays stored, unseen and untouched', async () => {
    const sent = { eventIds: ['a'], sentAt: '2026-03-06T18:00:00Z', memberId: 'bob' };
    const { inDraft, draft, store } = await start(sampleDraft({ eventIds: ['a'], sent }));
    await inDraft(({ forgetSent }) => forgetSent(['a']));
    expect(draft()).toMatchObject({ sent: null, changedSinceShared: false });
    expect(store.saved?.sent).toEqual(sent);
  });

  it('takes an id only from its own send, and is forgotten by that id', async () => {
    const { inDraft, draft } = await start(sampleDraft({ eventIds: ['a', 'b'] }));
    await inDraft(({ setReady }) => setReady(LINK));
    const earlier = draft().ready!;
    // The late answer belongs to the first send, so its id must not stick to the second. The
    // record has no id yet, so `forgetSent` compares events, and the empty list matches nothing.
    await inDraft(({ setReady, identifyReady, forgetSent }) => [
      setReady(LINK),
      identifyReady(earlier, 'old'),
      forgetSent([], 'old'),
    ]);
    await inDraft(({ ready, identifyReady, forgetSent }) => [
      identifyReady(ready!, 'new'),
      forgetSent(['a', 'b'], 'old'),
    ]);
    expect(draft()).toMatchObject({ ready: { id: 'new' }, sent: { id: 'new' } });
    await inDraft(({ forgetSent }) => forgetSent([], 'new'));
    expect(draft()).toMatchObject({ ready: null, sent: null, changedSinceShared: false });
  });
});

describe('a member’s link and name', () => {
  const THEIRS = { ready: LINK, title: 'Ours' };
  const NOTHING = { ready: null, sent: null, title: null, changedSinceShared: false };
  const EXPIRED = { expiredMember: 'ann' };

  async function leave(way: Member) {
    // The name is given by a visitor. It becomes ann's at her sign-in, which is why it leaves with
    // her.
    const started = await start(sampleDraft({ eventIds: ['a', 'b'] }), null);
    await started.inDraft(({ setTitle }) => setTitle('Ours'));
    await started.become('ann');
    await started.inDraft(({ setReady }) => setReady(LINK));
    expect(started.draft()).toMatchObject(THEIRS);
    await started.become(way);
    return started;
  }

  it('are gone once they sign out', async () => {
    const { draft, become } = await leave(null);
    await become('ann');
    expect(draft()).toMatchObject(NOTHING);
  });

  it('wait for them alone when their sign-in runs out, whoever collects meanwhile', async () => {
    const { draft, inDraft, become } = await leave(EXPIRED);
    // The visitor sees no title, so clearing it changes nothing and ann's name is kept.
    await inDraft(({ add, setTitle }) => [add('c'), setTitle(null)]);
    await become('bob');
    expect(draft()).toMatchObject(NOTHING);
    expect(draft().latest().title).toBeNull();
    // Signing out drops only what belongs to bob, so the waiting link and name of ann remain.
    await become(null);
    await become('ann');
    expect(draft()).toMatchObject({ ready: null, title: 'Ours', changedSinceShared: true });
    await inDraft(({ remove }) => remove('c'));
    expect(draft()).toMatchObject(THEIRS);
  });

  it('wait for them also when the app starts anew', async () => {
    const { store } = await leave(EXPIRED);
    const { draft, become } = await start(sampleDraft(store.saved), 'bob');
    expect(draft()).toMatchObject(NOTHING);
    await become('ann');
    // `ready` is not among the stored fields, so after a new start only the sent record and the
    // name can return.
    expect(draft()).toMatchObject({ sent: { memberId: 'ann' }, title: 'Ours' });
  });
});

it.each([
  ['leaves its record behind', [], { ready: null, sent: { id: 'v' } }],
  ['stays if the draft has it too', ['c'], { ready: { url: 'link', title: 'New' } }],
])('a link whose Vaduvodu gets another event %s', async (_, collected, link) => {
  const { draft, inDraft } = await start(sampleDraft({ eventIds: ['a', 'b'] }));
  // With a and b in the draft the edited list differs, so the link goes and the record stays. With
  // c collected first the lists agree, and both move on to a, b, c.
  await inDraft(({ setReady, add, followEdit }) => [
    setReady({ ...LINK, id: 'v' }),
    ...collected.map(add),
    followEdit(
      { id: 'v', title: 'Old', eventIds: ['a', 'b'] },
      { title: 'New', eventIds: ['a', 'b', 'c'] },
    ),
  ]);
  expect(draft()).toMatchObject({ ...link, changedSinceShared: false });
});

it('keeps a name that its Vaduvodu never got when that is changed', async () => {
  const { draft, inDraft } = await start(sampleDraft({ eventIds: ['a', 'b'], title: 'Ours' }));
  // Neither the old nor the new version has a title, so the name is not passed on. Passing null on
  // would clear the draft's own.
  await inDraft(({ setReady, followEdit }) => [
    setReady({ ...LINK, id: 'v' }),
    followEdit(
      { id: 'v', title: null, eventIds: ['a', 'b'] },
      { title: null, eventIds: ['a', 'b', 'c'] },
    ),
  ]);
  expect(draft().title).toBe('Ours');
});

it('keeps a name given to it since when that of its Vaduvodu is read again', async () => {
  const { draft, inDraft } = await start(sampleDraft({ eventIds: ['a', 'b'], title: 'Ours' }));
  await inDraft(({ setReady, nameReady, setTitle }) => [
    setReady({ ...LINK, id: 'v' }),
    nameReady('v', 'Ours'),
    setTitle('The next one'),
    nameReady('v', 'Ours'),
  ]);
  expect(draft().title).toBe('The next one');
});

it.each([null, 'ann'])('takes %s back only after a new sign-in', async (member) => {
  const { inDraft, become, onReturn } = await start(sampleDraft(), member);
  // For ann this also sets `signInRefused`: being signed in already does not count as a return, so
  // she must go through null first.
  await inDraft(({ setAwaitingSignIn }) => setAwaitingSignIn(true));
  await become(null);
  expect(onReturn).not.toHaveBeenCalled();
  await become('ann');
  expect(onReturn).toHaveBeenCalledTimes(1);
});
