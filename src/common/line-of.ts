/** Those parts that are there, as one line. */
export function lineOf(...parts: (string | null | undefined | false)[]): string {
  return parts.filter(Boolean).join(' · ');
}
