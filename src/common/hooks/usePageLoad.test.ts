import { act, renderHook } from '@testing-library/react-native';

import { usePageLoad } from '@/common/hooks/usePageLoad';

async function listedPage() {
  let pending: { resolve: (value: string) => void; reject: (error: Error) => void };
  const read = () => new Promise<string>((resolve, reject) => (pending = { resolve, reject }));
  const view = renderHook(
    (props: { key: string; refresh: number }) => usePageLoad({ ...props, read }),
    { initialProps: { key: 'a', refresh: 0 } },
  );
  const answer = (value: string) => act(async () => pending.resolve(value));
  await answer('first');
  return { ...view, answer, fail: () => act(async () => pending.reject(new Error('lost'))) };
}

describe('usePageLoad', () => {
  it('refreshes silently, and keeps the answer when that fails', async () => {
    const { result, rerender, answer, fail } = await listedPage();
    rerender({ key: 'a', refresh: 1 });
    expect(result.current).toMatchObject({ value: 'first', refreshing: false });
    await fail();
    expect(result.current).toMatchObject({ value: 'first', refreshing: false });
    rerender({ key: 'a', refresh: 2 });
    await answer('second');
    expect(result.current).toMatchObject({ value: 'second', refreshing: false });
  });

  it('shows a retry and its failure, which only another retry turns into loading', async () => {
    const { result, rerender, fail } = await listedPage();
    act(() => result.current.retry());
    expect(result.current).toMatchObject({ value: 'first', refreshing: true });
    await fail();
    expect(result.current.status).toBe('failed');
    rerender({ key: 'a', refresh: 1 });
    expect(result.current.status).toBe('failed');
    act(() => result.current.retry());
    expect(result.current.status).toBe('loading');
  });

  it('never shows the answer of another key', async () => {
    const { result, rerender, fail } = await listedPage();
    rerender({ key: 'b', refresh: 0 });
    expect(result.current.status).toBe('loading');
    await fail();
    expect(result.current.status).toBe('failed');
  });
});
