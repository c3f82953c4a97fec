/** How far, in pixels, a list is pulled before letting go reads it again. */
const FINGER_PULL = 110;
const WHEEL_PULL = 320;
/** A wheel that has rested this long starts a movement of its own. */
const WHEEL_REST_MS = 150;

interface Pull {
  /** From 0, at rest, to 1, where letting go refreshes. */
  onPull: (share: number) => void;
  onRefresh: () => void;
}

/** Follows a finger or a wheel that goes on pulling a list that is at its top. */
export function followPull(scroller: HTMLElement, { onPull, onRefresh }: Pull): () => void {
  let share = 0;
  const pull = (next: number) => {
    share = Math.min(Math.max(next, 0), 1);
    onPull(share);
  };
  const letGo = () => {
    if (share === 1) onRefresh();
    if (share > 0) pull(0);
  };

  let startY: number | undefined;
  const touchStart = ({ touches }: TouchEvent) => {
    startY = scroller.scrollTop <= 0 && touches.length === 1 ? touches[0]?.clientY : undefined;
  };
  const touchMove = ({ touches }: TouchEvent) => {
    if (startY === undefined || !touches[0]) return;
    const distance = touches[0].clientY - startY;
    if (distance > 0 || share > 0) pull(distance / FINGER_PULL);
  };
  const touchCancel = () => pull(0);

  let wheelRest: ReturnType<typeof setTimeout> | undefined;
  let wheelBeganAtTop = false;
  const wheel = ({ deltaY }: WheelEvent) => {
    if (wheelRest === undefined) wheelBeganAtTop = scroller.scrollTop <= 0;
    clearTimeout(wheelRest);
    wheelRest = setTimeout(() => {
      wheelRest = undefined;
      letGo();
    }, WHEEL_REST_MS);
    if (wheelBeganAtTop && (deltaY < 0 || share > 0)) pull(share - deltaY / WHEEL_PULL);
  };

  const passive = { passive: true };
  scroller.addEventListener('touchstart', touchStart, passive);
  scroller.addEventListener('touchmove', touchMove, passive);
  scroller.addEventListener('touchend', letGo, passive);
  scroller.addEventListener('touchcancel', touchCancel, passive);
  scroller.addEventListener('wheel', wheel, passive);
  return () => {
    clearTimeout(wheelRest);
    scroller.removeEventListener('touchstart', touchStart);
    scroller.removeEventListener('touchmove', touchMove);
    scroller.removeEventListener('touchend', letGo);
    scroller.removeEventListener('touchcancel', touchCancel);
    scroller.removeEventListener('wheel', wheel);
  };
}
