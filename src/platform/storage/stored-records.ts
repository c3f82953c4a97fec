import { phoneStorage, type PhoneStorage } from '@/platform/storage/storage';

/** Records of one kind, kept on the phone as JSON. Each operation rejects when the phone fails. */
interface RecordAccess<Value> {
  /** Null when nothing usable is there, which is not the same as a failed read. */
  load(key: string): Promise<Value | null>;
  /** After a failed `load` of this key, it refuses to write over a record that nobody has seen. */
  save(key: string, value: Value): Promise<void>;
  /** Writes whatever is there. */
  replace(key: string, value: Value): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface StoredRecords<Value> extends RecordAccess<Value> {
  /** Several steps with nothing between them, through the access that is handed in. */
  inOneTurn<Result>(steps: (records: RecordAccess<Value>) => Promise<Result>): Promise<Result>;
}

interface RecordForm<Value> {
  /** Checks whatever JSON was found: null for what can't be used. */
  read(stored: unknown): Value | null;
  /** The stored form, where it is not the value itself. */
  write?(value: Value): unknown;
}

/** Operations run one after another, in the order of their calls; a failure stops no later one. */
export function createStoredRecords<Value>(
  form: RecordForm<Value>,
  storage: PhoneStorage = phoneStorage,
): StoredRecords<Value> {
  const records = createAccess(form, storage);
  let last: Promise<unknown> = Promise.resolve();

  function inOneTurn<Result>(steps: (records: RecordAccess<Value>) => Promise<Result>) {
    const result = last.then(() => steps(records));
    last = result.catch(() => {});
    return result;
  }

  return {
    inOneTurn,
    load: (key) => inOneTurn(() => records.load(key)),
    save: (key, value) => inOneTurn(() => records.save(key, value)),
    replace: (key, value) => inOneTurn(() => records.replace(key, value)),
    remove: (key) => inOneTurn(() => records.remove(key)),
  };
}

function createAccess<Value>(
  { read, write = (value) => value }: RecordForm<Value>,
  storage: PhoneStorage,
): RecordAccess<Value> {
  const unread = new Set<string>();

  async function find(key: string) {
    const text = await storage.getItem(key);
    try {
      return text === null ? null : read(JSON.parse(text));
    } catch {
      return null;
    }
  }

  async function replace(key: string, value: Value) {
    await storage.setItem(key, JSON.stringify(write(value)));
    unread.delete(key);
  }

  return {
    async load(key) {
      unread.add(key);
      const value = await find(key);
      unread.delete(key);
      return value;
    },
    async save(key, value) {
      if (unread.has(key) && (await find(key)) !== null) {
        throw new Error('The stored record has not been loaded.');
      }
      await replace(key, value);
    },
    replace,
    async remove(key) {
      await storage.removeItem(key);
      unread.delete(key);
    },
  };
}
