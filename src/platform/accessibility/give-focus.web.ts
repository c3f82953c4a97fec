let isGiving = false;

export const isFocusGiven = () => isGiving;

/** To a control itself, or else to the first heading in sight of a part. Nothing scrolls. */
export function giveFocus(part: HTMLElement): void {
  isGiving = true;
  // In Firefox the document itself would take the focus and keep it.
  if (part !== document.documentElement) part.focus({ preventScroll: true });
  if (document.activeElement !== part) {
    const headings = Array.from(part.querySelectorAll('h1'));
    const heading = headings.find(({ offsetParent }) => offsetParent);
    heading?.setAttribute('tabindex', '-1');
    heading?.focus({ preventScroll: true });
  }
  isGiving = false;
}
