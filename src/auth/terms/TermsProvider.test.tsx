/*
 * Drives the provider, the sheet and the card together, with a repository whose answers the test
 * gives by hand. Each read or acceptance is put on a list and stays open until "answer" settles
 * it, so a test can choose what arrives late, in which order, or not at all. A small reader
 * component hands out the current context value, and the rest is done by pressing what is on the
 * screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Modal } from 'react-native';

import { AuthContext } from '@/auth/AuthProvider';
import { type TermsContextValue, useTerms } from '@/auth/terms/terms-context';
import { TermsProvider } from '@/auth/terms/TermsProvider';
import { TERMS_TIME_LIMIT_MS } from '@/auth/terms/useTermsGate';
import { TERMS_URL, TermsChangedError, type TermsStatus } from '@/data/members/terms-repository';

/**
 * A call that still waits for its answer, with the member whose repository made it. Only
 * acceptances carry a version.
 */
interface Request {
  member: string;
  version?: string;
  resolve: (status: TermsStatus) => void;
  reject: (failure: Error) => void;
}

const accepted = { currentVersion: '1', accepted: true };
const needed = { currentVersion: '1', accepted: false };

/**
 * The effect has no dependency list, so it runs after each of its renders and the test sees the
 * latest value rather than the first.
 */
function Reader({ onRead }: { onRead: (terms: TermsContextValue) => void }) {
  const terms = useTerms();
  useEffect(() => {
    onRead(terms);
  });
  return null;
}

function setUp(first: string | null = 'ana') {
  const reads: Request[] = [];
  const acceptances: Request[] = [];
  const openUrl = jest.fn(async () => {});
  let terms!: TermsContextValue;
  const ask = (list: Request[], member: string, version?: string) =>
    new Promise<TermsStatus>((resolve, reject) => list.push({ member, version, resolve, reject }));

  const tree = (member: string | null) => (
    <AuthContext
      value={{
        status: member ? 'signed-in' : 'signed-out',
        user: member ? { id: member } : undefined,
        getAccessToken: tokens[member ?? 'nobody'],
        signOut: async () => {},
      }}
    >
      <TermsProvider createRepository={createRepository} openUrl={openUrl}>
        <Reader onRead={(value) => (terms = value)} />
      </TermsProvider>
    </AuthContext>
  );
  // One getter for each member, the same at every render: the repository below is told apart by
  // it, and a fresh function would match nobody.
  const tokens: Record<string, () => Promise<string>> = {
    ana: async () => 'ana',
    ben: async () => 'ben',
  };
  // The provider passes only the getter, so the member is found by comparing functions: the getter
  // of "ana" gives the repository whose calls are listed under "ana".
  const createRepository = (getAccessToken: () => Promise<string | null | undefined>) => {
    const member = Object.keys(tokens).find((name) => tokens[name] === getAccessToken)!;
    return {
      readMyStatus: () => ask(reads, member),
      accept: (version: string) => ask(acceptances, member, version),
    };
  };

  const view = render(tree(first));
  return {
    reads,
    acceptances,
    openUrl,
    terms: () => terms,
    // Rerenders the same tree, so the provider stays mounted and what it holds of the member
    // before is still there.
    signIn: (member: string | null) => view.rerender(tree(member)),
    answer: (list: Request[], outcome: TermsStatus | Error) =>
      act(async () => {
        // The newest call is answered. To reach an earlier one, a test passes a shortened list.
        const request = list.at(-1)!;
        if (outcome instanceof Error) request.reject(outcome);
        else request.resolve(outcome);
      }),
  };
}

const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
const sheet = () => screen.queryByTestId('terms-sheet');

// The time limits run on these timers, so a check that gets no answer fails without a real wait.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('lets visitors pass: contribution screens deal with sign-in themselves', () => {
  const { terms, reads } = setUp(null);
  expect(terms().standing).toBe('not-needed');
  expect(terms().ensureAccepted()).toBe(true);
  expect(reads).toHaveLength(0);
});

it('asks for the Terms before a contribution, and lets the next ones pass', async () => {
  const { terms, reads, acceptances, answer, openUrl } = setUp();
  await answer(reads, needed);
  expect(sheet()).toBeNull();
  act(() => void expect(terms().ensureAccepted()).toBe(false));

  // Without the tick the button is disabled, so nothing is sent.
  press('terms-accept');
  expect(acceptances).toHaveLength(0);
  press('terms-read');
  expect(openUrl).toHaveBeenCalledWith(TERMS_URL);
  press('terms-agree');
  expect(screen.getByRole('checkbox')).toBeChecked();
  press('terms-accept');
  // The second press comes while the first acceptance is under way, and must not send another.
  press('terms-accept');
  expect(acceptances.map(({ version }) => version)).toEqual(['1']);
  expect(screen.getByText('Accepting…')).toBeVisible();

  await answer(acceptances, accepted);
  expect(sheet()).toBeNull();
  expect(terms().ensureAccepted()).toBe(true);
});

// The read is never answered here. The sheet is closed by its button, then by the modal's own
// request, and is asked for again each time; at last the time limit turns the check into a
// failure.
it('can be closed while the standing is checked, which ends by itself', async () => {
  const { terms } = setUp();
  act(() => void terms().ensureAccepted());
  expect(screen.getByTestId('terms-checking')).toBeVisible();
  press('terms-not-now');
  expect(sheet()).toBeNull();

  act(() => void terms().ensureAccepted());
  // Android's back button arrives this way.
  act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose());
  expect(sheet()).toBeNull();

  act(() => void terms().ensureAccepted());
  await act(() => jest.advanceTimersByTimeAsync(TERMS_TIME_LIMIT_MS));
  expect(screen.getByTestId('terms-failed')).toBeVisible();
});

it('reads again after a failure, when asked and before a contribution', async () => {
  const { terms, reads, answer } = setUp();
  await answer(reads, new Error('offline'));
  // The first read has failed, so asking also starts the second; the retry further down makes the
  // third.
  act(() => void expect(terms().ensureAccepted()).toBe(false));
  expect(reads).toHaveLength(2);
  await answer(reads, new Error('offline'));
  press('terms-retry');
  expect(reads).toHaveLength(3);
  await answer(reads, needed);
  expect(screen.getByTestId('terms-acceptance')).toBeVisible();
});

it('asks for the new version when the Terms change under way', async () => {
  const { terms, reads, acceptances, answer } = setUp();
  await answer(reads, needed);
  act(() => void terms().ensureAccepted());
  press('terms-agree');
  press('terms-accept');
  // This failure, unlike others, also starts a read, which the next answer settles with version 2.
  await answer(acceptances, new TermsChangedError());
  expect(screen.getByTestId('terms-problem')).toHaveTextContent(
    'The Terms of Use have just been updated. Read the new version, then accept it.',
  );
  await answer(reads, { currentVersion: '2', accepted: false });
  // The standing was "needed" throughout, so the card kept its tick and can be sent again right
  // away.
  press('terms-accept');
  expect(acceptances.at(-1)?.version).toBe('2');
  await answer(acceptances, new Error('offline'));
  expect(screen.getByTestId('terms-problem')).toHaveTextContent(
    'That didn’t go through. Check your connection and try again.',
  );
  expect(terms().standing).toBe('needed');
});

it('opens after a refused contribution only once the standing has been read anew', async () => {
  const { terms, reads, answer } = setUp();
  await answer(reads, accepted);
  // The backend has refused, yet the last answer still says "accepted". The sheet stays closed
  // until the new read says "needed", because it never opens on an accepted standing.
  act(() => terms().requireAcceptance());
  expect(terms().standing).toBe('accepted');
  expect(sheet()).toBeNull();
  await answer(reads, needed);
  expect(sheet()).toBeVisible();
});

describe('one member after another', () => {
  it('drops the late answer to the acceptance of the one before', async () => {
    const { terms, reads, acceptances, answer, signIn } = setUp();
    await answer(reads, needed);
    act(() => void terms().ensureAccepted());
    press('terms-agree');
    press('terms-accept');

    signIn('ben');
    // What is held belongs to the repository of "ana", so "ben" starts from nothing, although her
    // acceptance is still open.
    expect(terms()).toMatchObject({ standing: 'checking', accepting: false });
    expect(sheet()).toBeNull();
    await answer(reads, needed);
    act(() => void terms().ensureAccepted());
    // "ben" has sent nothing yet, so the newest acceptance is still the one from "ana". Her answer
    // must neither accept for him nor close his sheet.
    await answer(acceptances, accepted);
    expect(terms()).toMatchObject({ standing: 'needed', accepting: false });
    expect(sheet()).toBeVisible();

    press('terms-agree');
    press('terms-accept');
    // Her unfinished acceptance has not kept his from being sent.
    expect(acceptances.map(({ member }) => member)).toEqual(['ana', 'ben']);
  });

  it('drops the late answer about the standing of the one before', async () => {
    const { terms, reads, answer, signIn } = setUp();
    signIn('ben');
    // Two reads are open, and the shortened list picks the older one, from "ana".
    await answer(reads.slice(0, 1), accepted);
    expect(terms().standing).toBe('checking');
    signIn(null);
    expect(terms().standing).toBe('not-needed');
  });
});

it('believes an acceptance over a standing that was asked for before it', async () => {
  const { terms, reads, acceptances, answer } = setUp();
  await answer(reads, needed);
  act(() => void terms().ensureAccepted());
  press('terms-agree');
  press('terms-accept');
  // This read begins before the acceptance is answered, so its "needed" is out of date when it
  // comes last.
  act(() => terms().reload());
  await answer(acceptances, accepted);
  await answer(reads, needed);
  expect(terms().standing).toBe('accepted');
});
