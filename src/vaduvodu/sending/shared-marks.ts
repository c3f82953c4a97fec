import { isUuid } from '@/common/uuid';
import { createStoredRecords } from '@/platform/storage/stored-records';

/** The Vaduvodus that this phone has sent to a friend, newest first. */
const KEY = 'saltmere.vaduvodu-shared-marks.v1';
const MOST_MARKS = 200;

const stored = createStoredRecords<string[]>({
  read: (marks) => (Array.isArray(marks) ? marks.filter(isUuid) : null),
});

/** Never rejects: without its mark a Vaduvodu only reads "Link ready". */
export function markVaduvoduShared(vaduvoduId: string): Promise<void> {
  return stored
    .inOneTurn(async ({ load, save }) => {
      const marks = (await load(KEY)) ?? [];
      if (!marks.includes(vaduvoduId)) await save(KEY, [vaduvoduId, ...marks].slice(0, MOST_MARKS));
    })
    .catch(() => {});
}

export async function readVaduvoduSharedMarks(): Promise<Set<string>> {
  return new Set(await stored.load(KEY).catch(() => null));
}
