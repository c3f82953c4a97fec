import { AppState } from 'react-native';

/** Whether the app is in the foreground. */
export function isAppActive(): boolean {
  return AppState.currentState === 'active';
}

/** Hears each change of the app's state. Gives the way to stop. */
export function onAppActiveChange(listener: (active: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'));
  return () => subscription.remove();
}

/** Resolves at once, unless the app is in the background: then when it is back. */
export function whenInForeground(): Promise<void> {
  if (AppState.currentState !== 'background') return Promise.resolve();
  return new Promise((resolve) => {
    const stopListening = onAppActiveChange((active) => {
      if (!active) return;
      stopListening();
      resolve();
    });
  });
}
