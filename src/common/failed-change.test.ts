import { type FailedChange, failureToSay } from '@/common/failed-change';

it('says of a change that failed only what no reading has disproved since', () => {
  const failed: FailedChange<string> = {
    says: 'That didn’t save.',
    isMadeIn: (reading) => reading === 'saved',
  };
  expect(failureToSay(failed, undefined)).toBe('That didn’t save.');
  expect(failureToSay(failed, 'not saved')).toBe('That didn’t save.');
  expect(failureToSay(failed, 'saved')).toBeNull();
  // Taken back on another page: the change had arrived all the same.
  expect(failureToSay(failed, 'not saved')).toBeNull();
});
