import { screen } from '@testing-library/react-native';

import { PublicVaduvoduScreen } from '@/vaduvodu/received/PublicVaduvoduScreen';
import { answering, press, renderVaduvoduPage } from '@test/vaduvodu-pages';

const WITH_A_GAP = { eventIds: ['a', 'b'], senderName: null, expiresAt: null, someGone: true };

const openLink = (getPublicVaduvodu: ReturnType<typeof answering>) =>
  renderVaduvoduPage(
    <PublicVaduvoduScreen
      onBack={jest.fn()}
      onOpenEvent={jest.fn()}
      repository={{ getPublicVaduvodu }}
      token="t"
    />,
  );

test('can be tried again after a failure', async () => {
  await openLink(
    answering('found', { vaduvodu: WITH_A_GAP }).mockRejectedValueOnce(new Error('lost')),
  );
  await press('public-vaduvodu-retry');
  expect(screen.getByText("You've been sent a Vaduvodu")).toBeTruthy();
  expect(screen.getByTestId('public-vaduvodu-some-gone')).toBeTruthy();
});

test('says once what is gone', async () => {
  await openLink(answering('found', { vaduvodu: { ...WITH_A_GAP, unavailableCount: 2 } }));
  expect(screen.getAllByText(/no longer available/)).toHaveLength(1);
  expect(screen.getByText('2 events are no longer available.')).toBeTruthy();
});
