import { act, renderHook } from '@testing-library/react-native';

import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';

type Props = { owner?: string; key: string | null; refresh?: number };
type Choices = Parameters<typeof useKeyedLoad>[1];

/** Every read waits until the test answers it. */
function setUp(initialProps: Props, choices?: Choices) {
  const asked: { key: string; resolve: (value: string) => void; reject: () => void }[] = [];
  const view = renderHook(
    (props: Props) =>
      useKeyedLoad<string>(
        {
          ...props,
          read: () =>
            new Promise((resolve, reject) => {
              asked.push({ key: props.key!, resolve, reject: () => reject(new Error('lost')) });
            }),
        },
        choices,
      ),
    { initialProps },
  );
  return { ...view, asked };
}

const answer = (request: { resolve: (value: string) => void } | undefined, value: string) =>
  act(async () => request!.resolve(value));

describe('useKeyedLoad', () => {
  it('lets only the newest request count, in whatever order the answers come', async () => {
    const { result, rerender, asked } = setUp({ key: 'friday' });
    expect(result.current).toMatchObject({ value: undefined, loading: true, failed: false });
    rerender({ key: 'saturday' });
    await answer(asked[1], 'saturday’s events');
    await answer(asked[0], 'friday’s events');
    expect(result.current).toMatchObject({ value: 'saturday’s events', loading: false });
  });

  it('drops the answer of an earlier attempt and keeps the old value until the new one', async () => {
    const { result, asked } = setUp({ key: 'a' });
    await answer(asked[0], 'first');
    act(() => result.current.reload());
    expect(result.current).toMatchObject({ value: 'first', loading: true });
    act(() => result.current.reload());
    await answer(asked[1], 'second');
    expect(result.current).toMatchObject({ value: 'first', loading: true });
    await answer(asked[2], 'third');
    expect(result.current).toMatchObject({ value: 'third', loading: false });
  });

  it.each([
    ['keep', 'a’s', 'a'],
    ['clear', undefined, null],
  ] as const)('under a new key: %s', async (newKey, value, valueKey) => {
    const { result, rerender, asked } = setUp({ key: 'a' }, { newKey });
    await answer(asked[0], 'a’s');
    rerender({ key: 'b' });
    expect(result.current).toMatchObject({ value, valueKey, loading: true });
  });

  it.each([
    ['keep', 'old'],
    ['clear', undefined],
  ] as const)('after a failure: %s', async (failure, value) => {
    const { result, rerender, asked } = setUp({ key: 'a', refresh: 0 }, { failure });
    await answer(asked[0], 'old');
    rerender({ key: 'a', refresh: 1 });
    await act(async () => asked[1]!.reject());
    expect(result.current).toMatchObject({ value, failed: true, loading: false });
    act(() => result.current.reload());
    expect(result.current).toMatchObject({ value, failed: true, loading: true });
    await answer(asked[2], 'new');
    expect(result.current).toMatchObject({ value: 'new', failed: false, loading: false });
  });

  it('never shows one owner what was read for another', async () => {
    const { result, rerender, asked } = setUp({ owner: 'ana', key: 'saved' });
    await answer(asked[0], 'ana’s list');
    rerender({ owner: 'ben', key: 'saved' });
    expect(result.current.value).toBeUndefined();
    await act(async () => asked[1]!.reject());
    expect(result.current).toMatchObject({ value: undefined, failed: true });
  });

  it('asks nothing without a key', () => {
    const { result, asked } = setUp({ key: null });
    expect(asked).toHaveLength(0);
    expect(result.current).toMatchObject({ value: undefined, loading: false, failed: false });
  });
});
