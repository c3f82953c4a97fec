import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { type ReactTestInstance } from 'react-test-renderer';

function takesTouch(view: ReactTestInstance): boolean {
  if (StyleSheet.flatten(view.props.style)?.pointerEvents === 'none') return false;
  return !view.parent || takesTouch(view.parent);
}

/** What has just come up takes no touch for a moment, and this lets that moment pass. */
export async function touchable(view: ReactTestInstance) {
  if (!takesTouch(view)) await waitFor(() => expect(takesTouch(view)).toBe(true));
  return view;
}

/** Each in turn, once it takes touch. */
export async function press(...testIDs: string[]) {
  for (const id of testIDs) {
    const button = await touchable(screen.getByTestId(id));
    await act(async () => void fireEvent.press(button));
  }
}
