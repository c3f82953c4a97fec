import { trimmedText } from '@/data/backend/row-fields';

/** Leaves out the parts that are missing or blank. */
export function joined(parts: readonly (string | null | undefined | false)[], by = ', '): string {
  return parts.flatMap((part) => trimmedText(part) ?? []).join(by);
}
