/*
 * Checks what a screen reader is told about a row that has a state and no onPress.
 */
import { render, screen } from '@testing-library/react-native';

import { AccountRow } from '@/account/AccountRow';

it('is announced with everything that waits behind it', () => {
  render(
    <AccountRow
      detail="Events you've shared with the community"
      hint="Opens the Beacons you've shared with the community"
      state={{ text: '2 ready to confirm · 1 being read', attention: true }}
      testID="row"
      title="My Beacons"
    />,
  );
  // The separator " · " is spoken as a comma, and the detail text is not part of the name.
  const row = screen.getByRole('button', {
    name: 'My Beacons, 2 ready to confirm, 1 being read',
  });
  // No onPress was given, so there is nothing to press.
  expect(row).toBeDisabled();
  expect(row).toHaveProp('accessibilityHint', "Opens the Beacons you've shared with the community");
});
