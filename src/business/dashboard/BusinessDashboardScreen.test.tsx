import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { BusinessDashboardScreen } from '@/business/dashboard/BusinessDashboardScreen';
import { dashboardEvent, fakeBusinesses, refused, sampleDashboard } from '@test/fake-business';
import { render } from '@test/render';

const go = jest.fn();
const dashboard = (reloadToken = 0) => (
  <BusinessDashboardScreen
    {...{
      onBack: go,
      onViewPage: go,
      onEdit: go,
      onCreateEvent: go,
      onEditEvent: go,
      onOpenDraft: go,
    }}
    {...{
      onOpenDiscussion: go,
      onFacebook: go,
      onConnectFacebook: go,
      onAddAnother: go,
      onFixItem: go,
    }}
    businessId="shed"
    reloadToken={reloadToken}
  />
);

test('why a change failed outlasts the reload, and the dashboard a failed one', async () => {
  const repository = fakeBusinesses(
    sampleDashboard({ events: [dashboardEvent({ fromFacebook: true })] }),
  );
  repository.setEventStatus.mockResolvedValue(refused('not-found'));
  const alert = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, buttons) => buttons![1]!.onPress!());
  const { rerender, change } = render(dashboard(), { member: 'ann' });
  await screen.findByText('Sat, Mar 7 · The Shed · From Facebook');

  await act(async () => fireEvent.press(screen.getByLabelText('Remove: Quiz')));
  expect(alert.mock.lastCall).toMatchObject([
    expect.any(String),
    expect.stringContaining('Facebook Page'),
    [{ text: 'Keep it' }, { text: 'Remove' }],
    {},
  ]);
  expect(repository.dashboard).toHaveBeenCalledTimes(2);
  expect(screen.getByTestId('business-dashboard-problem')).toHaveTextContent(/isn’t available/);

  repository.dashboard.mockResolvedValue(refused('network'));
  rerender(dashboard(1));
  await screen.findByText(/Couldn't reach/);
  expect(screen.getByText('Quiz')).toBeOnTheScreen();

  await act(async () => change({ member: 'bob' }));
  expect(screen.queryByText('Quiz')).toBeNull();
});

test('a Facebook Page shows its worst news, and what it needs', async () => {
  fakeBusinesses(
    sampleDashboard({
      facebook: {
        connectionId: 'page',
        pageName: 'Shed',
        needsReconnect: true,
        paused: true,
        importsOn: true,
      },
      attention: [
        { itemId: 'post', connectionId: 'page', title: null, missing: ['place', 'date'] },
      ],
    }),
  );
  render(dashboard(), { member: 'ann' });
  expect(await screen.findByTestId('business-facebook-state')).toHaveTextContent(
    'Needs reconnecting',
  );
  fireEvent.press(
    screen.getByLabelText('Add a date and a place: An announcement with no name yet'),
  );
  expect(go).toHaveBeenLastCalledWith('page', 'post');
});
