/*
 * Drives the whole page of a received copy against fake answers and checks what the member sees.
 * openCopy builds the fakes, lets a test rearrange them before the first render, and returns them
 * with the page, so that later answers can be changed halfway through. One object stands in for
 * both the copy repository and the plan repository, so either side is reached through the same
 * handle. The groups cover opening and removing a copy, marking interest, and the plan with its
 * comments.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { type VaduvoduPlanRepository } from '@/data/vaduvodus/vaduvodu-plan-repository';
import { type ConfirmCopy } from '@/platform/dialogs/dialogs';
import { SharedVaduvoduScreen } from '@/vaduvodu/received/SharedVaduvoduScreen';
import { at } from '@test/sample-session';
import { answering, holdBack, press, renderVaduvoduPage, VADUVODU_ID } from '@test/vaduvodu-pages';

jest.mock('@/auth/useContributionCapabilities', () => ({
  useContributionCapabilities: () => ({ vaduvoduKinds: true, vaduvoduInterest: true }),
}));

const SUMMARY = {
  id: VADUVODU_ID,
  title: null,
  from: { handle: 'bob', displayName: 'Bo' },
  sharedAt: at('12:00', 5),
};
/**
 * Three ids make the subtitle read "3 events". Only b starts out marked, which leaves a to mark
 * and b to take back.
 */
const COPY = { title: null, expiresAt: null, eventIds: ['over', 'a', 'b'], myInterest: ['b'] };
/**
 * The participant with isMe puts the reader in the plan from the start. The tests that leave the
 * plan, or expect the removal to warn about comments, depend on it.
 */
const PLAN = {
  participants: [
    { name: 'Bo', handle: null, isOwner: true, isMe: false, ref: null },
    { name: null, handle: null, isOwner: false, isMe: true, ref: null },
  ],
  comments: [
    { id: 'c', authorName: 'Bo', body: 'Hi', isMine: false, byOwner: true, createdAt: at('09:00') },
  ],
};

/**
 * Built anew for each page, so an answer changed by one test does not reach the next.
 */
function fakeRepositories() {
  return {
    getSharedVaduvodu: answering('found', { vaduvodu: COPY }),
    listSharedWithMe: answering('listed', { vaduvodus: [SUMMARY] }),
    dismissSharedVaduvodu: answering('dismissed'),
    setVaduvoduInterest: answering('saved', { interested: true }),
    getPlan: answering('found', PLAN),
    joinPlan: answering('joined'),
    leavePlan: answering('left'),
    addComment: answering('added'),
    reportComment: answering('already-reported'),
    blockCommentAuthor: answering('not-available'),
  };
}

async function openCopy(
  arrange: (backend: ReturnType<typeof fakeRepositories>) => void = () => {},
) {
  const backend = fakeRepositories();
  // Has to run before the render, because the page's first reads start there. Answers changed
  // after openCopy returns affect later calls only.
  arrange(backend);
  // Agrees at once by calling go, so a press on remove runs straight on to the dismissal, while
  // the wording can still be read from the recorded call.
  const confirm = jest.fn((_copy: ConfirmCopy, go: () => void) => go());
  const view = await renderVaduvoduPage(
    <SharedVaduvoduScreen
      confirm={confirm}
      id={VADUVODU_ID}
      onBack={jest.fn()}
      onOpenEvent={jest.fn()}
      plan={backend as unknown as VaduvoduPlanRepository}
      repository={backend as unknown as SharedVaduvodusRepository}
    />,
  );
  return { ...backend, ...view, confirm };
}

/**
 * Returns null for a toggle that is not there, so that a test can tell a missing one from an
 * unselected one.
 */
const toggle = (eventId: string) => screen.queryByTestId(`vaduvodu-interest-${eventId}`);
const composer = () => screen.getByTestId('vaduvodu-plan-composer');
const planNote = () => screen.getByTestId('vaduvodu-plan-note');

async function post(text: string) {
  fireEvent.changeText(composer(), text);
  await press('vaduvodu-plan-post');
}

describe('the copy', () => {
  test('still opens when the list, and with it the sender, can’t be read', async () => {
    // Only the list is lost. The title falls back to the general one, and the count comes from the
    // copy's own event ids.
    await openCopy((backend) => backend.listSharedWithMe.mockRejectedValue(new Error('lost')));
    expect(screen.getByText('Shared Vaduvodu')).toBeTruthy();
    expect(screen.getByTestId('account-page-subtitle')).toHaveTextContent('3 events');
  });

  test('an expired one keeps its plan and can be removed, with a word about comments', async () => {
    const page = await openCopy((backend) =>
      backend.getSharedVaduvodu.mockResolvedValue({ outcome: 'expired' }),
    );
    expect(screen.getByTestId('account-page-subtitle')).toHaveTextContent(
      '@bob · Sent Mar 5 · Expired',
    );
    // Answers once only: the first press meets this failure, and the second gets the default
    // "dismissed".
    page.dismissSharedVaduvodu.mockResolvedValueOnce({ outcome: 'needs-account' });
    await press('shared-vaduvodu-remove');
    // Bo's name comes from the list's summary, and the sentence about comments is there because
    // the reader has joined the plan.
    expect(page.confirm.mock.lastCall![0].message).toMatch(/notify Bo,.*Your comments in its plan/);
    expect(screen.getByTestId('shared-vaduvodu-remove-problem')).toHaveTextContent(
      /^Sign in again/,
    );
    await press('shared-vaduvodu-remove');
    expect(screen.getByTestId('shared-vaduvodu-removed')).toBeTruthy();
    expect(screen.queryByTestId('vaduvodu-plan')).toBeNull();
  });
});

describe('interest', () => {
  test('flips at once, is sent once, and flips back when it fails', async () => {
    const page = await openCopy();
    expect(toggle('over')).toBeNull();
    // Holding the answer back makes the second press fall while the first is still out. That press
    // must neither send again nor turn the mark off.
    const answer = holdBack(page.setVaduvoduInterest);
    await press('vaduvodu-interest-a');
    await press('vaduvodu-interest-a');
    expect(toggle('a')).toBeSelected();
    await answer('failed');
    expect(toggle('a')).not.toBeSelected();
    expect(screen.getByTestId('vaduvodu-interest-problem-a')).toHaveTextContent(
      /^That didn't save/,
    );
    expect(page.setVaduvoduInterest).toHaveBeenCalledTimes(1);
  });

  test('needs the Terms to mark, but not to take a mark back', async () => {
    const page = await openCopy();
    // With the Terms not accepted, the press on a stops before the repository, while b is sent
    // with false. That leaves exactly one call.
    page.terms.ensureAccepted.mockReturnValue(false);
    await press('vaduvodu-interest-a');
    await press('vaduvodu-interest-b');
    expect(page.setVaduvoduInterest.mock.calls).toEqual([[VADUVODU_ID, 'b', false]]);
  });

  test('goes for good on a backend that lacks it', async () => {
    await openCopy((backend) =>
      backend.setVaduvoduInterest.mockResolvedValue({ outcome: 'not-available' }),
    );
    // One such answer takes away the toggles of the other events too, not only the one that was
    // pressed.
    await press('vaduvodu-interest-a');
    expect(screen.queryByTestId(/^vaduvodu-interest-/)).toBeNull();
  });

  test('is cleared by leaving the plan, but not by a failed read of it', async () => {
    const page = await openCopy();
    // The page has already read its plan once, so this failure meets the read that follows the
    // post. The retry then gets the default plan again.
    page.getPlan.mockResolvedValueOnce({ outcome: 'failed' });
    await post('Hello');
    await press('vaduvodu-plan-retry');
    expect(toggle('b')).toBeSelected();

    // The read after leaving says not-joined, which hides the toggles. Joining again brings them
    // back with b unmarked, although COPY still lists b in myInterest.
    page.getPlan.mockResolvedValueOnce({ outcome: 'not-joined' });
    await press('vaduvodu-plan-leave');
    expect(toggle('b')).toBeNull();
    await press('vaduvodu-plan-join');
    expect(toggle('b')).not.toBeSelected();
  });
});

describe('the plan', () => {
  test.each(['failed', 'not-available'])('stays out of sight after a first %s', async (outcome) => {
    await openCopy((backend) => backend.getPlan.mockResolvedValue({ outcome }));
    expect(screen.queryByTestId('vaduvodu-plan')).toBeNull();
  });

  test('keeps a comment that is refused, here or by the backend', async () => {
    const page = await openCopy();
    // These 501 characters are refused before anything is sent, hence no call to addComment.
    await post('x'.repeat(501));
    expect(planNote()).toHaveTextContent(/^Saltmere can't post that/);
    expect(page.addComment).not.toHaveBeenCalled();
    page.addComment.mockResolvedValueOnce({ outcome: 'terms-required' });
    await post('Hello');
    expect(planNote()).toHaveTextContent('Accept the Terms of Use, then try again.');
    expect(page.terms.requireAcceptance).toHaveBeenCalled();
    expect(composer().props.value).toBe('Hello');
  });

  test('keeps what was typed on during a post, and its comments during the next read', async () => {
    const page = await openCopy();
    const answer = holdBack(page.addComment);
    // This read is never answered, so Bo's comment, looked for at the end, can only come from the
    // read before it.
    holdBack(page.getPlan);
    await post('Hello.');
    fireEvent.changeText(composer(), 'Hello. And one more');
    await answer('added');
    // "Hello." was what went out. Once it is added, that part and the space after it are taken off
    // the longer draft, which leaves "And one more".
    expect(composer().props.value).toBe('And one more');
    expect(screen.getByText('Bo · sent it · Mar 6, 9:00 AM')).toBeTruthy();
  });

  test('lets a participant report and block, but not remove', async () => {
    const page = await openCopy();
    expect(screen.queryByTestId(/^vaduvodu-plan-(remove|delete)-/)).toBeNull();
    await press('vaduvodu-plan-report-c');
    await press('vaduvodu-plan-reason-privacy');
    expect(page.reportComment).toHaveBeenCalledWith('c', 'privacy');
    expect(planNote()).toHaveTextContent(/^You've already reported this/);
    expect(screen.queryByTestId('vaduvodu-plan-reasons-c')).toBeNull();
    await press('vaduvodu-plan-block-c');
    expect(planNote()).toHaveTextContent(/^Blocking from a plan isn't available yet/);
    // The one read is the page's first: neither a repeated report nor a block that isn't available
    // asks for the plan again.
    expect(page.getPlan).toHaveBeenCalledTimes(1);
  });
});
