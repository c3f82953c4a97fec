/** ARIA allows no `aria-selected` on a button, and screen readers in a browser ignore it there. */
export function selectedButtonState(selected: boolean | undefined): object {
  return { 'aria-pressed': selected };
}
