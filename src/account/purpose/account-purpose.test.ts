/*
 * Starts from a member who is asked and changes one field per row, so each refusal has a single
 * cause.
 */
import { rememberAccountPurpose, shouldAskAccountPurpose } from '@/account/purpose/account-purpose';

jest.mock('@/data/business/business-release', () => ({
  businessPagesEnabled: () => true,
  businessPagesOpen: async () => true,
}));

const NOW = new Date('2026-03-11T18:00:00Z');
/**
 * 29 minutes old at NOW. The row with 17:30 is exactly 30 minutes old, which is already too old.
 */
const ANN = { id: 'ann', provider: 'email', createdAt: '2026-03-11T17:31:00Z' };

// Has to be stored before the rows run, or 'bob' would be asked like 'ann'.
beforeAll(() => rememberAccountPurpose('bob', 'skipped'));

test.each([
  [{}, true],
  [{ createdAt: '2026-03-11T17:30:00Z' }, false],
  [{ createdAt: '2026-03-11T18:00:01Z' }, false],
  [{ createdAt: undefined }, false],
  [{ provider: 'anonymous' }, false],
  [{ id: 'bob' }, false],
])('a member with %j is asked: %s', async (changes, asked) => {
  expect(await shouldAskAccountPurpose({ ...ANN, ...changes }, NOW)).toBe(asked);
});
