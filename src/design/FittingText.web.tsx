import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';

import { type FittingTextProps } from '@/design/FittingText';

const STEP = 0.05;

const WHOLE_LINE = {
  marginRight: '',
  overflow: '',
  textOverflow: '',
  transform: '',
  verticalAlign: '',
  width: '',
};

/** A line keeps its full length for the layout around it, or neighbours that share a row never rest. */
function fitLine(box: HTMLElement, letters: HTMLElement, minimum: number) {
  Object.assign(letters.style, WHOLE_LINE);
  // To the fraction of a pixel: else the box would move with each fitting, and be fitted again.
  const length = parseFloat(getComputedStyle(letters).width);
  const scale = box.clientWidth / length;
  if (scale < 1) letters.style.transform = `scale(${Math.max(scale, minimum)})`;
  if (scale >= minimum) return;
  const room = box.clientWidth / minimum;
  Object.assign(letters.style, {
    marginRight: `${length - room}px`,
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    verticalAlign: 'bottom',
    width: `${room}px`,
  });
}

/** Neither cuts off a line nor breaks a word. */
function fitLines(box: HTMLElement, letters: HTMLElement, minimum: number) {
  const overflows = () =>
    box.scrollWidth > box.clientWidth || box.scrollHeight > box.clientHeight + 1;
  letters.style.overflowWrap = 'normal';
  letters.style.fontSize = '';
  for (let scale = 1 - STEP; overflows() && scale >= minimum - STEP / 2; scale -= STEP) {
    letters.style.fontSize = `${100 * scale}%`;
  }
  letters.style.overflowWrap = '';
}

export function FittingText({ children, minimumFontScale, style, ...props }: FittingTextProps) {
  const outer = useRef<Text>(null);
  const inner = useRef<Text>(null);
  const isLine = props.numberOfLines === 1;

  useLayoutEffect(() => {
    const box = outer.current as unknown as HTMLElement;
    const letters = inner.current as unknown as HTMLElement;
    const fit = () => (isLine ? fitLine : fitLines)(box, letters, minimumFontScale);
    // It reports once before the next paint. Fitting here would force a layout for each text.
    const observer = new ResizeObserver(fit);
    observer.observe(box);
    return () => observer.disconnect();
  }, [children, isLine, minimumFontScale]);

  return (
    <Text {...props} ref={outer} style={[style, isLine && clipped]}>
      <Text ref={inner} style={isLine && line}>
        {children}
      </Text>
    </Text>
  );
}

// An ellipsis would stand for the whole line, which is one box.
const clipped = { textOverflow: 'clip' } as object;
const line = { display: 'inline-block', transformOrigin: 'left center' } as object;
