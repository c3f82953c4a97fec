/*
 * Checks that a view keeps its identity while what it shows is unchanged, and that its handlers
 * still follow the latest render.
 */
import { renderHook } from '@testing-library/react-native';

import { useStableCardViews } from '@/cards/useStableCardViews';

it('keeps a view that shows the same, and acts as the newest would', () => {
  const pressed: string[] = [];
  // Builds a new object at each call, so a repeated identity can come only from the hook.
  const viewsOf = (member: string, counts: Record<string, number>) => (id: string) =>
    id in counts
      ? { count: counts[id], onPress: () => pressed.push(`${member} ${id}`) }
      : undefined;
  const { result, rerender } = renderHook(
    ({ of }: { of: ReturnType<typeof viewsOf> }) => {
      const viewOf = useStableCardViews(of);
      return [viewOf('a'), viewOf('b')];
    },
    { initialProps: { of: viewsOf('ana', { a: 1, b: 1 }) } },
  );
  const [a, b] = result.current;
  rerender({ of: viewsOf('ben', { a: 1, b: 2 }) });
  expect(result.current[0]).toBe(a);
  expect(result.current[1]).not.toBe(b);
  expect(result.current[1]?.count).toBe(2);
  // This view was handed out under ana, but its press has to act for ben.
  a!.onPress();
  expect(pressed).toEqual(['ben a']);
  rerender({ of: viewsOf('ben', { b: 2 }) });
  expect(result.current[0]).toBeUndefined();
});
