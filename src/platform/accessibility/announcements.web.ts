let region: HTMLElement | undefined;
let speaking: ReturnType<typeof setTimeout> | undefined;

function liveRegion(): HTMLElement {
  if (region?.isConnected) return region;
  region = document.createElement('div');
  region.setAttribute('aria-live', 'polite');
  region.setAttribute('data-testid', 'announcements');
  region.style.cssText =
    'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';
  document.body.appendChild(region);
  return region;
}

/** Readers speak a change of text, so an equal one has to go away first. */
export function announce(text: string): void {
  const target = liveRegion();
  target.textContent = '';
  clearTimeout(speaking);
  speaking = setTimeout(() => {
    target.textContent = text;
  }, 50);
}

export function focusAndAnnounce(view: HTMLElement, text: string): void {
  view.tabIndex = -1;
  view.focus();
  announce(text);
}

/** A page can't know. */
export function useScreenReaderOn(): boolean {
  return false;
}
