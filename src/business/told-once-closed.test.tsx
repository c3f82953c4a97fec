import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';

import { BusinessDashboardScreen } from '@/business/dashboard/BusinessDashboardScreen';
import { BusinessEditScreen } from '@/business/edit/BusinessEditScreen';
import { BusinessFacebookScreen } from '@/business/facebook/BusinessFacebookScreen';
import { BusinessSetupScreen } from '@/business/setup/BusinessSetupScreen';
import { BusinessConnectionsScreen } from '@/business-connections/connecting/BusinessConnectionsScreen';
import { NeedsDetailScreen } from '@/business-connections/detail/NeedsDetailScreen';
import { BusinessPageScreen } from '@/business-connections/page/BusinessPageScreen';
import { type BusinessRepository } from '@/data/business/business-repository';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { notify } from '@/platform/dialogs/dialogs';
import { dashboardEvent, fakeBusinesses, refused, sampleDashboard } from '@test/fake-business';
import {
  failed,
  fakePages,
  ok,
  pageOwner,
  sampleConnection,
  sampleItem,
  sampleOverview,
} from '@test/fake-pages';
import { render } from '@test/render';
import { touchable } from '@test/touchable';

jest.mock('@/platform/dialogs/dialogs');

let mockPages: BusinessConnectionsRepository;
jest.mock('@/auth/useConnectionsRepository', () => ({ useConnectionsRepository: () => mockPages }));

const go = () => {};
const page = { pageId: 'p1', name: 'The Pier', category: null, canRead: true };
const dashboardActions = {
  ...{ onBack: go, onViewPage: go, onEdit: go, onCreateEvent: go, onEditEvent: go },
  ...{ onOpenDraft: go, onOpenDiscussion: go, onFacebook: go, onConnectFacebook: go },
  ...{ onAddAnother: go, onFixItem: go },
};
const rowActions = {
  ...{ onReview: go, onOpenBusiness: go, onEditBusiness: go, onViewPage: go, onImports: go },
  ...{ onBack: go, onConnectAnother: go, onNothingConnected: go, onSetUpMyself: go },
};

type Change = keyof BusinessRepository | keyof BusinessConnectionsRepository;

/** Resolves to what has the change fail, and to the businesses as they are by then. */
async function leaveDuring(change: Change, open: () => ReactElement, presses: readonly string[]) {
  let fail = () => {};
  const pending = () =>
    new Promise<any>((end) => (fail = () => end({ ...refused('network'), ...failed('network') })));
  const businesses = fakeBusinesses(sampleDashboard({ events: [dashboardEvent()] }));
  businesses.forConnection = jest.fn(async () => ok(null));
  Object.assign(businesses, { [change]: pending });
  mockPages = fakePages({
    pending: async () => ok({ pages: [page], expiresAt: 'soon' }),
    imports: async () => ok(sampleOverview({ items: [sampleItem({ status: 'needs-detail' })] })),
    [change]: pending,
  });

  const { unmount } = render(open(), { member: pageOwner() });
  for (const id of presses) {
    const button = await touchable(await screen.findByTestId(id));
    await act(async () => void fireEvent.press(button));
  }
  jest.mocked(notify).mockClear();
  unmount();
  return { fail: () => act(async () => fail()), businesses };
}

const linking = () => <BusinessFacebookScreen {...rowActions} linkTo="shed" onLinked={go} />;

test.each<[Change, () => ReactElement, ...string[]]>([
  [
    'create',
    () => (
      <BusinessSetupScreen
        connectionId="c1"
        loadProfile={async () => ({ name: 'The Pier' })}
        onBack={go}
        onFinished={go}
      />
    ),
    'business-finish',
  ],
  ['update', () => <BusinessEditScreen businessId="shed" onDone={go} />, 'edit-save'],
  [
    'setEventStatus',
    () => <BusinessDashboardScreen {...dashboardActions} businessId="shed" reloadToken={0} />,
    'business-event-cancel-quiz',
  ],
  ['linkConnection', linking, 'business-facebook-link-c1'],
  ['disconnect', () => <BusinessPageScreen connectionId="c1" />, 'business-page-disconnect'],
  [
    'setPlace',
    () => <BusinessPageScreen connectionId="c1" />,
    'business-page-change-place',
    'business-place-organizer',
    'business-place-save',
  ],
  [
    'dismissItem',
    () => <NeedsDetailScreen connectionId="c1" itemId="i1" />,
    'business-detail-dismiss',
  ],
  [
    'selectPending',
    () => <BusinessConnectionsScreen returnResult="choose" />,
    'business-connections-page-p1',
    'business-connections-connect-selected',
  ],
])('%s that fails once its page has closed is told', async (change, open, ...presses) => {
  const { fail } = await leaveDuring(change, open, presses);
  await fail();
  // A setup asks twice.
  await fail();
  expect(jest.mocked(notify).mock.calls).toEqual([
    [{ title: "Couldn't reach Saltmere. Check your connection and try again." }],
  ]);
});

test.each<[Change, () => ReactElement, string]>([
  ['disconnect', () => <BusinessPageScreen connectionId="c1" />, 'business-page-disconnect'],
  ['linkConnection', linking, 'business-facebook-link-c1'],
])('%s that only lost its answer is not told as failed', async (change, open, button) => {
  const { fail, businesses } = await leaveDuring(change, open, [button]);
  mockPages.connections = async () => ok([sampleConnection({ status: 'disconnected' })]);
  businesses.forConnection.mockResolvedValue(ok({ id: 'shed', name: 'The Shed' }));
  await fail();
  expect(notify).not.toHaveBeenCalled();
});
