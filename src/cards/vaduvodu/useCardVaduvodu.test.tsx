/*
 * Checks that a card gets no toggle without a draft, and that a press renews the view of the
 * pressed card alone.
 */
import { act } from '@testing-library/react-native';

import { useCardViews } from '@/cards/useCardViews';
import { useCardVaduvodu } from '@/cards/vaduvodu/useCardVaduvodu';
import { renderHook } from '@test/render';
import { sampleDraft } from '@test/sample-draft';

it('gives no card a toggle where there is no draft', () => {
  expect(renderHook(useCardVaduvodu).result.current('a')).toBeUndefined();
});

it('changes the view of the pressed card only', async () => {
  const { result } = renderHook(() => useCardViews([], 0), {
    wrapper: sampleDraft().DraftProvider,
  });
  // Lets promises that are already pending settle, so that the views below are taken from the
  // state they lead to.
  await act(async () => {});
  const viewOf = (id: string) => result.current.viewsOf(id).vaduvodu!;
  const [pressed, other] = [viewOf('a'), viewOf('b')];
  await act(async () => pressed.onPress());
  expect(viewOf('a').selected).toBe(true);
  // toBe compares identity: an equal but new object would fail here.
  expect(viewOf('b')).toBe(other);
});
