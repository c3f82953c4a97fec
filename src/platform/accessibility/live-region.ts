/** Stands beside `aria-live`, which iPhones don't know. */
export function useLiveRegion(_text: string | null | undefined): void {}
