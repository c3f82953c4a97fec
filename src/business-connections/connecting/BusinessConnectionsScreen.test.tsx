/*
 * Drives the connections screen with a fake repository and an auth session that ends when the test
 * says so. The open helper renders the screen for a Page owner and returns steps by which a result
 * can arrive, either in the session's closing URL or through the returnResult prop. The tests
 * combine these arrivals in different orders, then go through failed requests, a change of member
 * and the loading of posts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { BusinessConnectionsScreen } from '@/business-connections/connecting/BusinessConnectionsScreen';
import { type AuthSessionOutcome } from '@/business-connections/connecting/facebook-window';
import {
  BUSINESS_CONNECTIONS_COPY as COPY,
  FAILURE_NOTICE,
  RESULT_NOTICE,
} from '@/business-connections/words/connections-words';
import { toObservation } from '@/data/business/connection-records';
import { failed, fakePages, ok, pageOwner, sampleConnection } from '@test/fake-pages';
import { render } from '@test/render';
import { settle } from '@test/sample-session';

/**
 * Its scheme is one that leads back to the app; with a web address in its place, connecting stops
 * at a notice.
 */
const RETURN = 'zoruderudavidu://business/facebook/done';
const PAGE = { pageId: 'p1', name: 'The Pier', category: null, canRead: true };

/**
 * The async act lets promise work set off by the press run before the test looks at the screen.
 */
const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));
/**
 * Gives null when there is no chooser, where a getBy query would throw, so its absence can be
 * tested.
 */
const chooser = () => screen.queryByTestId('business-connections-chooser');
const notice = () => screen.getByTestId('business-connections-notice');

/**
 * The answers a test passes in are spread last and so replace the defaults for start and pending.
 */
async function open(own: Parameters<typeof fakePages>[0] = {}, returnUrl = RETURN) {
  const repository = fakePages({
    start: async () => ok({ authorizeUrl: 'https://www.facebook.com/x' }),
    pending: async () => ok({ pages: [PAGE], expiresAt: 'soon' }),
    ...own,
  });
  // Assigned when the screen opens the auth session, so the session and closed steps work only
  // after Connect has been pressed.
  let end: (outcome: AuthSessionOutcome) => void;
  const props = {
    repository,
    announce: jest.fn(),
    onOpenPage: jest.fn(),
    // Reads the parameter of open, so a test can pose as a build with another return address.
    createReturnUrl: () => returnUrl,
    openAuthSession: jest.fn(() => new Promise<AuthSessionOutcome>((resolve) => (end = resolve))),
    showCandidatePreview: true,
  };
  const view = render(<BusinessConnectionsScreen {...props} />, { member: pageOwner() });
  await settle();
  const steps = {
    // Ends the session as a browser window would that was led back to the app, with the result in
    // its URL.
    session: (result: string) =>
      act(async () => end({ type: 'success', url: `${RETURN}?result=${result}` })),
    closed: () => act(async () => end({ type: 'cancel' })),
    // The prop is there for one settled render and then gone, so the screen has to take up the
    // result while it lasts. Dropping it also makes a second route step a fresh change.
    async route(result: string) {
      view.rerender(<BusinessConnectionsScreen {...props} returnResult={result} />);
      await settle();
      view.rerender(<BusinessConnectionsScreen {...props} />);
    },
  };
  return { ...view, ...props, steps };
}

// A story is a list of steps, played in order. Null stands for a chooser that is open at the end;
// a text stands for the notice that is shown with the chooser gone.
test.each([
  ['session choose, route choose', null],
  ['route choose, session choose', null],
  ['route choose, closed', null],
  ['closed, route choose', null],
  ['route maybe, session choose', null],
  ['session choose, route cancelled', RESULT_NOTICE.cancelled],
  ['route choose, session expired, route error', RESULT_NOTICE.error],
])('asks for the Pages once after: %s', async (story, says) => {
  const { repository, steps } = await open();
  await press('business-connections-connect');
  for (const step of story.split(', ')) {
    // "route choose" splits into the step and its result; "closed" has no second word and gets an
    // empty result, which it ignores.
    const [name, result = ''] = step.split(' ');
    await steps[name as keyof typeof steps](result);
  }
  // The same "choose" may arrive by the session and by the route, yet the Pages are asked for one
  // time.
  expect(repository.pending).toHaveBeenCalledTimes(1);
  expect(chooser() === null).toBe(says !== null);
  if (says) expect(notice()).toHaveTextContent(says);
});

// A web address has no scheme that leads back to the app, so the press ends in a notice and no
// request goes out.
test('sends nothing from a build that Facebook can’t come back to', async () => {
  const { repository } = await open({}, 'https://web.example/business/facebook/done');
  await press('business-connections-connect');
  expect(notice()).toHaveTextContent("This version of Saltmere can't connect a Facebook Page.");
  expect(repository.start).not.toHaveBeenCalled();
});

test('keeps the choice when connecting fails, and opens the one Page that comes of it', async () => {
  const { repository, steps, onOpenPage } = await open({
    selectPending: async () => ok([sampleConnection()]),
  });
  // Holds for one call: the first selection fails, and the second falls through to the success
  // given to open.
  repository.selectPending.mockResolvedValueOnce(failed('network'));
  await steps.route('choose');
  await press('business-connections-page-p1');
  await press('business-connections-connect-selected');
  expect(screen.getByText(FAILURE_NOTICE.network)).toBeVisible();
  // The Page is not pressed again, so this works only if the failed try left both the chooser and
  // the selection in place.
  await press('business-connections-connect-selected');
  expect(notice()).toHaveTextContent('Connected The Pier.');
  // One call, with the id of the connection and not the Page's "p1".
  expect(onOpenPage.mock.calls).toEqual([['c1']]);
});

// A failed answer does not prove that nothing was connected, so the list has to be fetched again
// after it.
test.each(['network', 'not_found'] as const)(
  'lists a Page that was connected though the answer was %s',
  async (failure) => {
    const { repository, steps } = await open({
      connections: async () => ok([]),
      selectPending: async () => failed(failure),
    });
    expect(screen.getByText(COPY.noConnections)).toBeVisible();
    await steps.route('choose');
    await press('business-connections-page-p1');
    // Set after the empty list has been shown, so the row for c1 can come only from a later fetch.
    repository.connections.mockResolvedValue(ok([sampleConnection()]));
    await press('business-connections-connect-selected');
    expect(screen.getByTestId('business-connection-status-c1')).toBeVisible();
    expect(screen.queryByText(COPY.noConnections)).toBeNull();
  },
);

// The member changes while the first one's Pages are still on offer, and the chooser has to go
// with them.
test('shows the next member nothing of the choice', async () => {
  const { steps, change } = await open();
  await steps.route('choose');
  change({ member: pageOwner('bob') });
  await settle();
  expect(chooser()).toBeNull();
});

// Three loads in turn: a first page, a second that repeats one of its posts, and a refusal.
test('adds following posts once, and tells the card when Facebook refuses', async () => {
  // The assertion at the end tells the compiler that this sample makes a valid observation;
  // further fields can be laid over the bare post.
  const post = (postId: string, more = {}) =>
    toObservation({
      provider: 'facebook',
      connectionId: 'c1',
      pageId: 'p1',
      postId,
      observedAt: '',
      ...more,
    })!;
  const page = (source: 'facebook' | 'fixture', ...posts: ReturnType<typeof post>[]) =>
    ok({ posts, source, next: 'more', observedAt: '' });
  // A script address as permalink, a message of five lines and an image over plain http. The post
  // is still listed with its message, an expand control and its attachment.
  const unsafe = {
    permalinkUrl: 'javascript:alert(1)',
    message: 'a\n'.repeat(5),
    attachments: [{ imageSrc: 'http://pier.example/a.png', title: 'Menu' }],
  };
  // Serves as the answer once the two queued pages are used up, so the third load is the one
  // refused.
  const { repository } = await open({ posts: async () => failed('needs_reconnect') });
  repository.posts
    .mockResolvedValueOnce(page('fixture', post('a', unsafe)))
    .mockResolvedValueOnce(page('facebook', post('a'), post('b')));

  await press('business-connection-preview-c1');
  await press('posts-load-more-c1');
  // Post a comes in both pages but is listed once, and it keeps the message that only its first
  // copy had. No other test id begins with "post-", so there is none for the permalink.
  expect(screen.getAllByTestId(/^post-/).map(({ props }) => props.testID)).toEqual(
    ['a', 'time-a', 'message-a', 'expand-a', 'attachment-a-0', 'b', 'time-b'].map(
      (id) => `post-${id}`,
    ),
  );
  // The first page came from a fixture, and its banner stays after a page from Facebook has been
  // added.
  expect(screen.getByTestId('posts-fixture-banner-c1')).toBeVisible();
  await press('candidates-toggle-c1');
  expect(screen.getByTestId('candidate-start-b')).toHaveTextContent('Start time: Unknown');

  // With the connections failing too, the card can't learn its new status from a fresh list and
  // has to take it from the refused posts.
  repository.connections.mockResolvedValue(failed('network'));
  await press('posts-load-more-c1');
  expect(screen.getByTestId('business-connection-status-c1')).toHaveTextContent(
    'Needs reconnecting',
  );
  // The refusal leaves the posts that were already loaded on the screen.
  expect(screen.getByTestId('post-b')).toBeVisible();
});
