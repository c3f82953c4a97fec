const SCROLL_KEYS = ['ArrowDown', 'ArrowUp', 'PageDown', 'PageUp', 'Home', 'End', ' ', 'Tab'];

/**
 * Tells when a person begins to scroll a list up or down, by whatever means. A phone says so by
 * itself; a browser only says that the list has moved.
 */
export function followScrollStart(scroller: HTMLElement, onStart: () => void): () => void {
  const listening = new AbortController();
  const on = <Type extends keyof HTMLElementEventMap>(
    type: Type,
    listener: (event: HTMLElementEventMap[Type]) => void,
  ) => scroller.addEventListener(type, listener, { passive: true, signal: listening.signal });

  let touched: Touch | undefined;
  on('touchstart', ({ touches }) => {
    touched = touches[0];
  });
  on('touchmove', ({ touches }) => {
    const finger = touches[0];
    if (!touched || !finger) return;
    const across = Math.abs(finger.clientX - touched.clientX);
    const along = Math.abs(finger.clientY - touched.clientY);
    touched = undefined;
    // Else it moves a row within the list.
    if (along > across) onStart();
  });
  on('wheel', ({ deltaX, deltaY }) => {
    if (Math.abs(deltaY) > Math.abs(deltaX)) onStart();
  });
  on('keydown', ({ key }) => {
    if (SCROLL_KEYS.includes(key)) onStart();
  });
  // Whatever else is pressed belongs to the list's content: this is its scroll bar.
  on('mousedown', ({ target }) => {
    if (target === scroller) onStart();
  });
  return () => listening.abort();
}
