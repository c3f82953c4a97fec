import { type BusinessEditForm } from '@/business/edit/edit-form';

type Changes = Partial<BusinessEditForm>;

/** By business and field, the last Save that arrived. */
const arrived = new Map<string, number>();
let saves = 0;

/** A Save may wait for its pictures for minutes, and must not undo one that was pressed after it. */
export function beginSave(businessId: string) {
  const turn = (saves += 1);
  const nameOf = (field: string) => `${businessId} ${field}`;
  return {
    withoutOlder: (changes: Changes): Changes =>
      Object.fromEntries(
        Object.entries(changes).filter(([field]) => (arrived.get(nameOf(field)) ?? 0) < turn),
      ),
    noteArrival(changes: Changes) {
      for (const field of Object.keys(changes)) arrived.set(nameOf(field), turn);
    },
  };
}
