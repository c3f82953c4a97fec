/*
 * Checks the queue and the overwrite guard of createStoredRecords over a storage held in a plain
 * object, where a test can make single calls slow or failing. The records there are numbers.
 */
import { createStoredRecords } from '@/platform/storage/stored-records';

function setUp(stored: Record<string, string> = {}) {
  const storage = {
    getItem: jest.fn(async (key: string) => stored[key] ?? null),
    setItem: jest.fn(async (key: string, text: string) => void (stored[key] = text)),
    removeItem: jest.fn(async (key: string) => void delete stored[key]),
  };
  const read = (value: unknown) => (typeof value === 'number' ? value : null);
  return { stored, storage, records: createStoredRecords({ read }, storage) };
}

// The first can't be parsed; the other two are valid JSON, but `read` refuses what is not a
// number.
test.each(['{', '"seven"', 'null'])('finds nothing in %s', async (text) => {
  expect(await setUp({ a: text }).records.load('a')).toBeNull();
});

test('keeps the order of calls behind a slow write and a failed one', async () => {
  const { stored, storage, records } = setUp();
  storage.setItem
    .mockRejectedValueOnce(new Error('full'))
    .mockImplementationOnce(async (key, text) => {
      // The write lands a timer later, so a load that did not wait for it would find nothing.
      await new Promise((resolve) => setTimeout(resolve));
      stored[key] = text;
    });
  // All four calls are made before any is awaited, so only the queue can keep them in order.
  const failed = records.save('a', 1);
  void records.save('a', 2);
  const loaded = records.load('a');
  const removed = records.remove('a');
  await expect(failed).rejects.toThrow('full');
  expect(await loaded).toBe(2);
  await removed;
  expect(stored).toEqual({});
});

test('saves nothing over a record that could not be read, until it has been', async () => {
  const { stored, storage, records } = setUp({ a: '1' });
  // Each load uses up one rejection, as this storage has no second try of its own. Both keys are
  // then marked as unread, but only "a" holds a record, so only its save is refused.
  storage.getItem.mockRejectedValueOnce(new Error('busy')).mockRejectedValueOnce(new Error('busy'));
  await expect(records.load('a')).rejects.toThrow('busy');
  await expect(records.load('b')).rejects.toThrow('busy');
  await expect(records.save('a', 2)).rejects.toThrow();
  await records.save('b', 2);
  expect(stored).toEqual({ a: '1', b: '2' });

  expect(await records.load('a')).toBe(1);
  await records.save('a', 3);
  expect(stored.a).toBe('3');
});
