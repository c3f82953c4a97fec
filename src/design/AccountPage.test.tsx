/*
 * Renders the page with and without its optional parts, and checks the back link, the title and
 * the report of where the body begins.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { AccountPage } from '@/design/AccountPage';

describe('AccountPage', () => {
  it('goes back by a link that names where to', () => {
    const onBack = jest.fn();
    render(<AccountPage backLabel="Account" onBack={onBack} title="Going" />);

    const back = screen.getByRole('button', { name: 'Back to Account' });
    // The arrow is only for the eye; the accessible name says "Back to" instead.
    expect(back).toHaveTextContent('‹ Account');
    fireEvent.press(back);

    expect(onBack).toHaveBeenCalledTimes(1);
    // No `backTestID` was given, so this is the default one.
    expect(screen.getByTestId('account-page-back')).toBe(back);
  });

  it('leaves out what it was not given', () => {
    render(<AccountPage backLabel="Account" title="Going" />);

    expect(screen.getByRole('header')).toHaveTextContent('Going');
    // The label alone draws no link; that takes `onBack`.
    expect(screen.queryByRole('button')).toBeNull();
    expect(screen.queryByTestId('account-page-subtitle')).toBeNull();
  });

  it('tells where the body begins', () => {
    const onBodyLayout = jest.fn();
    render(
      <AccountPage backLabel="Account" onBodyLayout={onBodyLayout} title="Going">
        <Text>Body</Text>
      </AccountPage>,
    );

    // Nothing is laid out under test, so the event is sent by hand. Of its numbers only y is
    // passed on.
    fireEvent(screen.getByText('Body').parent!.parent!, 'layout', {
      nativeEvent: { layout: { x: 0, y: 148, width: 390, height: 20 } },
    });

    expect(onBodyLayout).toHaveBeenCalledWith(148);
  });
});
