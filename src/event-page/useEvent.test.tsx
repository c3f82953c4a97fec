/*
 * Checks what `useEvent` reports as answers and failures arrive in a chosen order. `setUp` renders
 * the hook with a repository whose reads hang until the test settles them by their place in
 * `asked`, so the state during a read can be examined as well as the one after it. Steps go
 * through `settle`, and `lookup` is called afresh afterwards, because a new render replaces the
 * result. Two tests move the clock to make an event old.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';

import { type Event } from '@/data/events/event';
import { announceListingChange } from '@/data/events/listing-changes';
import { type DiscoverySession, SessionContext } from '@/discovery/DiscoverySession';
import { useEvent } from '@/event-page/useEvent';
import { sampleEvent } from '@test/event-samples';

const listed = sampleEvent({ id: 'a', title: 'As listed' });
const fresh = sampleEvent({ id: 'a', title: 'As read' });

/** The backend answers when the test says so. */
function setUp(id: string | undefined, events: Event[] | null = null) {
  // One entry for each read, in the order asked and shared by all repositories: after
  // `changeRepository` the next read takes the next index.
  const asked: { id: string; answer: (event: Event | null) => void; fail: () => void }[] = [];
  const newRepository = () => ({
    getEvent: (wanted: string) =>
      new Promise<Event | null>((resolve, reject) => {
        asked.push({ id: wanted, answer: resolve, fail: () => reject(new Error('lost')) });
      }),
  });
  let session = { repository: newRepository(), events } as unknown as DiscoverySession;
  // Takes the variable `session` at each render, so a session replaced by `changeRepository`
  // reaches the hook with the next rerender.
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SessionContext value={session}>{children}</SessionContext>
  );
  const view = renderHook(({ token }: { token: number }) => useEvent(id, token), {
    wrapper,
    initialProps: { token: 0 },
  });
  // The async `act` also waits for the promise callbacks and effects that the step sets off;
  // without it `lookup` could still show the state before.
  const settle = (step: () => void) => act(async () => step());
  return {
    lookup: () => view.result.current,
    asked,
    settle,
    comeBack: (token: number) => view.rerender({ token }),
    changeRepository: () => {
      session = { ...session, repository: newRepository() as never };
      view.rerender({ token: 0 });
    },
  };
}

describe('useEvent', () => {
  afterEach(() => jest.useRealTimers());

  it('shows the list’s copy at once and the backend’s answer after it', async () => {
    // The spaces around the id are trimmed before the list is searched and the backend asked.
    const { lookup, asked, settle } = setUp(' a ', [listed]);
    expect(lookup()).toMatchObject({ status: 'found', event: listed, seeded: true });
    expect(asked.map(({ id }) => id)).toEqual(['a']);
    await settle(() => asked[0]!.answer(fresh));
    expect(lookup()).toMatchObject({ status: 'found', event: fresh });
    expect(lookup()).not.toHaveProperty('seeded');
  });

  // The list still holds the event, but its copy no longer counts once the backend has answered.
  it('takes a listed event off the page when the backend no longer has it', async () => {
    const { lookup, asked, settle } = setUp('a', [listed]);
    await settle(() => asked[0]!.answer(null));
    expect(lookup().status).toBe('not-found');
  });

  // A failure is no answer, so the list's copy stays in use; `retry` clears the failed outcome and
  // with it `readFailed`.
  it('keeps the list’s copy when the read fails, and says so until it is tried again', async () => {
    const { lookup, asked, settle } = setUp('a', [listed]);
    await settle(() => asked[0]!.fail());
    expect(lookup()).toMatchObject({ status: 'found', seeded: true, readFailed: true });
    await settle(() => lookup().retry());
    expect(lookup()).toMatchObject({ status: 'found', seeded: true, readFailed: false });
  });

  it('begins anew on retry, but keeps a found event through a refresh', async () => {
    const { lookup, asked, settle } = setUp('a');
    expect(lookup().status).toBe('loading');
    await settle(() => asked[0]!.fail());
    expect(lookup().status).toBe('error');
    await settle(() => lookup().retry());
    expect(lookup().status).toBe('loading');
    await settle(() => asked[1]!.answer(listed));
    await settle(() => lookup().refresh());
    expect(lookup()).toMatchObject({ status: 'found', event: listed });
    await settle(() => asked[2]!.answer(fresh));
    expect(lookup()).toMatchObject({ status: 'found', event: fresh });
  });

  it('keeps a found event when it can’t be read again, and says so', async () => {
    const { lookup, asked, settle, changeRepository } = setUp('a');
    await settle(() => asked[0]!.answer(listed));
    await settle(() => lookup().refresh());
    await settle(() => asked[1]!.fail());
    expect(lookup()).toMatchObject({ status: 'found', event: listed, readFailed: true });
    await settle(() => lookup().refresh());
    expect(lookup()).toMatchObject({ status: 'found', event: listed, readFailed: false });
    await settle(() => asked[2]!.answer(fresh));
    expect(lookup()).toMatchObject({ status: 'found', event: fresh, readFailed: false });
    // A new repository starts a read without clearing what is known, so a failure leaves the found
    // event with `readFailed` set.
    await settle(changeRepository);
    await settle(() => asked[3]!.fail());
    expect(lookup()).toMatchObject({ status: 'found', event: fresh, readFailed: true });

    // `retry` drops the found event, so the failure after it has nothing to fall back on.
    await settle(() => lookup().retry());
    await settle(() => asked[4]!.fail());
    expect(lookup().status).toBe('error');
  });

  it('reads again when an event goes live: it may be this one, corrected', async () => {
    const { lookup, asked, settle } = setUp('a');
    await settle(() => asked[0]!.answer(listed));
    await settle(announceListingChange);
    expect(lookup()).toMatchObject({ status: 'found', event: listed });
    await settle(() => asked[1]!.answer(fresh));
    expect(lookup()).toMatchObject({ status: 'found', event: fresh });
  });

  it('reads again for whoever comes back to it after a while', async () => {
    const { lookup, asked, settle, comeBack } = setUp('a');
    await settle(() => asked[0]!.answer(listed));
    await settle(() => comeBack(1));
    expect(asked).toHaveLength(1);

    // The first read was stamped a moment ago by the real clock; sixteen minutes on, it counts as
    // old.
    jest.useFakeTimers({ now: Date.now() + 16 * 60_000 });
    await settle(() => comeBack(2));
    expect(lookup()).toMatchObject({ status: 'found', event: listed });
    await settle(() => asked[1]!.answer(null));
    expect(lookup().status).toBe('not-found');
  });

  it('stays as it is for whoever comes back before the connection does, and is read next time', async () => {
    const { lookup, asked, settle, comeBack } = setUp('a');
    await settle(() => asked[0]!.answer(listed));
    jest.useFakeTimers({ now: Date.now() + 16 * 60_000 });
    await settle(() => comeBack(1));
    await settle(() => asked[1]!.fail());
    expect(lookup()).toMatchObject({ status: 'found', event: listed, readFailed: false });

    // The failed read set its time back to 0, so this return asks again although the clock has
    // hardly moved.
    await settle(() => comeBack(2));
    await settle(() => asked[2]!.answer(null));
    // The answer just received is new, so this return asks nothing and the count stays at three.
    await settle(() => comeBack(3));
    expect(asked).toHaveLength(3);
    jest.setSystemTime(Date.now() + 16 * 60_000);
    await settle(() => comeBack(4));
    expect(lookup().status).toBe('not-found');
    await settle(() => asked[3]!.fail());
    expect(lookup().status).toBe('not-found');

    // `refresh` keeps a found event but drops a 'not-found', so a failure now shows as an error,
    // whereas the quiet read before it left 'not-found' standing.
    await settle(() => lookup().refresh());
    await settle(() => asked[4]!.fail());
    expect(lookup().status).toBe('error');
  });

  it('reads again through a new repository and drops the answer of the old one', async () => {
    const { lookup, asked, settle, changeRepository } = setUp('a');
    await settle(changeRepository);
    await settle(() => asked[1]!.answer(fresh));
    // This read was given up when the repository changed; if its null still counted, the event
    // would turn into 'not-found'.
    await settle(() => asked[0]!.answer(null));
    expect(lookup()).toMatchObject({ status: 'found', event: fresh });
  });

  it.each([undefined, '', '  '])('finds nothing for the id %j, and asks nothing', (id) => {
    const { lookup, asked } = setUp(id);
    expect(lookup().status).toBe('not-found');
    expect(asked).toHaveLength(0);
  });
});
