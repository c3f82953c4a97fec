/*
 * Renders the screen of the member's Vaduvodus over a mocked repository. One test follows which
 * Vaduvodus are read in detail and how the result is spoken, the other takes a single view through
 * loading, failure, retry, refusal and signing out.
 */
import { screen } from '@testing-library/react-native';

import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { MyVaduvodusScreen } from '@/vaduvodu/lists/MyVaduvodusScreen';
import { settle } from '@test/sample-session';
import {
  answering,
  holdBack,
  press,
  renderVaduvoduPage,
  sampleSummary,
  sampleVaduvodu,
} from '@test/vaduvodu-pages';

// Interest has to be on, because the screen reads no details without it.
jest.mock('@/auth/useContributionCapabilities', () => ({
  useContributionCapabilities: () => ({ vaduvoduKinds: true, vaduvoduInterest: true }),
}));

/**
 * Details fail unless a test says otherwise, so a row gets interest only where it was set up.
 */
function myVaduvodus(vaduvodus = [sampleSummary()]) {
  const backend = {
    listMyVaduvodus: answering('listed', { vaduvodus }),
    getMyVaduvodu: answering('failed'),
  };
  const repository = backend as unknown as VaduvoduRepository;
  // A new token stands for a return to the screen and makes it read the list again.
  const page = (token: number) => <MyVaduvodusScreen reloadToken={token} repository={repository} />;
  return { ...backend, page };
}

test('reads what has happened in the first twelve active ones only', async () => {
  // The ids run from '0' to '12', one more than is read, with an expired one placed before them.
  const active = Array.from({ length: 13 }, (_, place) => sampleSummary({ id: String(place) }));
  const { page, getMyVaduvodu } = myVaduvodus([
    sampleSummary({ id: 'old', status: 'expired' }),
    ...active,
  ]);
  const interest = [{ eventId: 'a', members: [{ displayName: null }] }];
  // These answers are used up in order: the read of '0' is lost and that of '1' finds interest.
  // The label checked below therefore also shows that one lost read doesn't spoil the others.
  getMyVaduvodu.mockRejectedValueOnce(new Error('lost'));
  getMyVaduvodu.mockResolvedValueOnce({
    outcome: 'found',
    vaduvodu: sampleVaduvodu({ id: '1', interest }),
  });
  await renderVaduvoduPage(page(0));
  // Expects '0' to '11' in list order, so neither 'old' nor '12' was asked for.
  expect(getMyVaduvodu.mock.calls.flat()).toEqual(active.slice(0, 12).map(({ id }) => id));
  expect(
    screen.getByLabelText('Friday. 2 events · Link made Mar 5. Link ready. Interest in 1 event'),
  ).toBeTruthy();
});

test('reads again on a return, offers a retry only where it helps, and shows a visitor nothing', async () => {
  const { page, listMyVaduvodus } = myVaduvodus();
  const view = await renderVaduvoduPage(page(0));
  // Holds the second read open, so that the loading state can be seen before it fails.
  const answer = holdBack(listMyVaduvodus);
  view.rerender(page(1));
  expect(screen.getByTestId('my-vaduvodus-loading')).toBeTruthy();
  await answer('failed');
  listMyVaduvodus.mockResolvedValueOnce({ outcome: 'needs-account' });
  await press('my-vaduvodus-retry');
  expect(screen.getByTestId('my-vaduvodus-error')).toHaveTextContent(/^Sign in again/);
  expect(screen.queryByTestId('my-vaduvodus-retry')).toBeNull();

  view.rerender(page(2), { member: null });
  await settle();
  expect(screen.getByTestId('my-vaduvodus-signed-out')).toBeTruthy();
  // The first render, the return and the retry make three. The return without a member adds none.
  expect(listMyVaduvodus).toHaveBeenCalledTimes(3);
});
