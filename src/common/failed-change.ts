/** A change that failed. Its answer may have been lost, and the change made all the same. */
export interface FailedChange<Reading> {
  says: string;
  /** Whether a reading shows it made. */
  isMadeIn?: (reading: Reading) => boolean;
}

/** What is left to say of it: nothing once a reading shows that it arrived. */
export function failureToSay<Reading>(
  failed: FailedChange<Reading> | null | undefined,
  reading: Reading | null | undefined,
): string | null {
  if (!failed) return null;
  const isMade = reading != null && failed.isMadeIn?.(reading) === true;
  return isMade ? null : failed.says;
}
