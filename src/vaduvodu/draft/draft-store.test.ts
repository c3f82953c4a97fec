/*
 * Checks what a stored draft becomes when it is read and when it is written. Text that isn't a
 * usable record gives null, while a record with some unusable fields loses just those. The parser
 * is called directly; saving goes through a store over mocked storage.
 */
import {
  createAsyncVaduvoduDraftStore,
  parseStoredVaduvoduDraft,
} from '@/vaduvodu/draft/draft-store';

const sent = { eventIds: ['a'], sentAt: '2026-03-06T18:00:00.000Z' };

it.each([null, '{', '[]', '3', '{"version":"2"}', '{"version":3}'])(
  'reads %j as no draft',
  (text) => expect(parseStoredVaduvoduDraft(text)).toBeNull(),
);

it.each([
  [{ eventIds: ['', ' ', 7, 'a', 'b', 'a'] }, { eventIds: ['a', 'b'] }],
  [{ title: ' Two  words ', kind: 'party' }, { title: 'Two words' }],
  [{ title: 'a'.repeat(61), kind: 'outing' }, { kind: 'outing' }],
  [{ title: 'Ours', namedBy: 'none' }, { title: 'Ours' }],
  [{ sent: { ...sent, id: 'none' } }, { sent }],
  [{ sent: { ...sent, sentAt: 'Room 5' } }, {}],
  [{ sent: { ...sent, eventIds: [] } }, {}],
  [{ version: 1, sent }, {}],
])('keeps what is sound of %j', (stored, draft) => {
  // The row is spread after the version, so the last row makes this a version 1 record, whose
  // `sent` is not read. `toEqual` passes over undefined keys, such as a refused `id`.
  expect(parseStoredVaduvoduDraft(JSON.stringify({ version: 2, ...stored }))).toEqual({
    eventIds: [],
    ...draft,
  });
});

it('writes neither what is absent nor what belongs to one run of the app', async () => {
  const storage = { getItem: jest.fn(), setItem: jest.fn(), removeItem: jest.fn() };
  await createAsyncVaduvoduDraftStore(storage).save({
    eventIds: ['a'],
    kind: 'outing',
    title: null,
    sent: { ...sent, send: 1 },
  });
  expect(storage.setItem).toHaveBeenCalledWith(
    'saltmere.vaduvodu-draft.v1',
    JSON.stringify({ version: 2, eventIds: ['a'], sent, kind: 'outing' }),
  );
});
