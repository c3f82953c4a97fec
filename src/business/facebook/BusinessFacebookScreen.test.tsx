/*
 * Covers a link request that comes back as a network refusal, which may mean that the request was
 * lost or just its answer. The same refusal is played in both cases; what differs is what the
 * fakes say when the screen asks about the Page afterwards.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { BusinessFacebookScreen } from '@/business/facebook/BusinessFacebookScreen';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { fakeBusinesses, ok, refused } from '@test/fake-business';
import { failed, fakePages, pageOwner } from '@test/fake-pages';
import { render } from '@test/render';

let mockPages: jest.Mocked<BusinessConnectionsRepository>;
// The factory reads mockPages when the hook is called, not when the mock is set up, so each test
// can assign it before rendering.
jest.mock('@/auth/useConnectionsRepository', () => ({ useConnectionsRepository: () => mockPages }));

const go = () => {};
const actions = {
  ...{ onReview: go, onOpenBusiness: go, onEditBusiness: go, onViewPage: go, onImports: go },
  ...{ onBack: go, onConnectAnother: go, onNothingConnected: go, onSetUpMyself: go, onLinked: go },
};

test.each([
  ['never arrived leaves the Page there to try again', false],
  ['lost only its answer shows the Page as tied', true],
])('tying a Page to a business that %s', async (_, hasArrived) => {
  const businesses = fakeBusinesses();
  // At first the Page has no business, which is what makes the link button appear.
  businesses.forConnection = jest.fn(async () => ok(null));
  businesses.linkConnection = jest.fn(async () => refused('network'));
  mockPages = fakePages();
  render(<BusinessFacebookScreen {...actions} linkTo="shed" />, { member: pageOwner() });
  const link = await screen.findByTestId('business-facebook-link-c1');

  // Changed after the first load, so these answers serve the follow-up lookup and any reload.
  if (hasArrived) {
    const shed = { id: 'shed', name: 'The Shed', slug: 'the-shed', managedHere: true };
    businesses.forConnection.mockResolvedValue(ok(shed));
  } else {
    businesses.forConnection.mockResolvedValue(refused('network'));
    // A reload would now fail and take the cards away, so a link button that survives shows that
    // none took place.
    mockPages.connections.mockResolvedValue(failed('network'));
  }
  await act(async () => fireEvent.press(link));
  expect(screen.queryByTestId('business-facebook-problem') === null).toBe(hasArrived);
  expect(screen.queryByTestId('business-facebook-link-c1') === null).toBe(hasArrived);
  expect(screen.queryByTestId('business-facebook-dashboard-c1') !== null).toBe(hasArrived);
});
