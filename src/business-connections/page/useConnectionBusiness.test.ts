/*
 * Drives the hook through six lookups whose answers the test releases by hand, in an order it
 * chooses. It checks that failures and late answers leave the last known business in place, and
 * that only a successful null sets `hasNone`.
 */
import { useConnectionBusiness } from '@/business-connections/page/useConnectionBusiness';
import { renderHook } from '@test/render';
import { settle } from '@test/sample-session';

const mockRepository = { forConnection: jest.fn() };
// Jest hoists these mocks above the imports; the `mock` prefix lets the factory name the variable,
// and the inner arrow reads it only once the hook runs.
jest.mock('@/auth/useBusinessRepository', () => ({ useBusinessRepository: () => mockRepository }));
jest.mock('@/data/business/business-release', () => ({ businessPagesEnabled: () => true }));

test('takes only an answer’s word that a Page has no business, and no late one', async () => {
  // Resolvers in call order, so the index matches the reload token that caused the lookup.
  const answers: ((answer: unknown) => void)[] = [];
  mockRepository.forConnection.mockImplementation(() => new Promise((give) => answers.push(give)));
  const { result, rerender } = renderHook(
    (token: number) => useConnectionBusiness('c1', 'new', token),
    {
      initialProps: 0,
    },
  );
  async function after(turn: number, answer: unknown) {
    answers[turn]!(answer);
    await settle();
    return result.current;
  }
  const refused = { ok: false, reason: 'network' };

  expect(await after(0, refused)).toEqual({ ownId: 'new', hasNone: false });
  // Leaves lookups 1 and 2 both open. The second is answered first, and the null that then arrives
  // for the first must not undo it.
  rerender(1);
  rerender(2);
  const own = { ownId: 'b1', hasNone: false };
  expect(await after(2, { ok: true, value: { id: 'b1' } })).toEqual(own);
  expect(await after(1, { ok: true, value: null })).toEqual(own);
  rerender(3);
  expect(await after(3, refused)).toEqual(own);
  rerender(4);
  // A business managed elsewhere gives no `ownId`, yet the Page does have one. `toEqual` overlooks
  // the undefined `ownId`.
  expect(await after(4, { ok: true, value: { id: 'b1', managedHere: false } })).toEqual({
    hasNone: false,
  });
  rerender(5);
  expect(await after(5, { ok: true, value: null })).toEqual({ hasNone: true });
});
