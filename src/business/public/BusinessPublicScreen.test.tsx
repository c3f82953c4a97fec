/*
 * Tests the public page through the whole screen, and the rules for its links directly. The
 * repository and the event source are fakes handed in by open(), while the reading of engagement
 * is replaced for the module, so each test decides what arrives and when. The tests cover events
 * that fail and are asked for again, the one-by-one reading of engagement, refusals, and which
 * addresses and phone numbers become links.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { BusinessPublicScreen } from '@/business/public/BusinessPublicScreen';
import { contactActions, elsewhereLink } from '@/business/public/page-rules';
import { type BusinessPage } from '@/data/business/business-records';
import { type Engagement, readEngagement } from '@/data/business/event-engagement';
import { type EventRepository } from '@/data/events/event-repository-type';
import { sampleEvent } from '@test/event-samples';
import { fakeBusinesses, ok, refused, sampleDashboard } from '@test/fake-business';
import { render } from '@test/render';

jest.mock('@/data/backend/backend-config', () => ({
  ...jest.requireActual('@/data/backend/backend-config'),
  // An empty object is enough: EventEngagement only checks that there is a config before it asks
  // for a read.
  readSupabaseConfig: () => ({}),
}));
// By default a read stays pending, so tests about other things see no engagement line and get no
// late state change.
jest.mock('@/data/business/event-engagement', () => ({
  readEngagement: jest.fn(() => new Promise(() => {})),
}));

/**
 * The upcoming ids are out of alphabetical order and name one event, "gone", that the answers
 * leave out. The order of the page and the skipping of missing events both show in the first test.
 */
const PAGE: BusinessPage = {
  ...sampleDashboard().business,
  ...{ presence: 'place', region: null, usualPlace: null, serviceArea: null, facebookUrl: null },
  ...{ canManage: false, upcomingEventIds: ['b', 'gone', 'a'], pastEventIds: [] },
};

function open(answer: object, getEvents = jest.fn()) {
  fakeBusinesses().page.mockResolvedValue(answer);
  const events = { getEvents } as unknown as EventRepository;
  return render(
    <BusinessPublicScreen
      businessRef="the-shed"
      events={events}
      onBack={jest.fn()}
      onManage={jest.fn()}
      onOpenEvent={jest.fn()}
    />,
  );
}

test('events that failed are asked for again, and stand in the page’s order', async () => {
  const found = ['a', 'b'].map((id) => sampleEvent({ id, title: `Night ${id}` }));
  // The first request fails and brings up the retry button. The second answers a before b, so
  // "Night b" coming first can only be the page's own order.
  open(ok(PAGE), jest.fn().mockRejectedValueOnce(new Error()).mockResolvedValue(found));
  fireEvent.press(await screen.findByTestId('business-events-retry'));
  const titles = await screen.findAllByText(/^Night /);
  expect(titles.map(({ props }) => props.children)).toEqual(['Night b', 'Night a']);
  fireEvent.press(screen.getByTestId('business-tab-past'));
  expect(screen.getByText('No past events yet.')).toBeOnTheScreen();
});

test('how people take to its events is read one by one, as long as the page is open', async () => {
  // Parks each read with its two ends, so the test can answer or fail it at a chosen moment.
  const lines: { id: string; answer: (line: Engagement) => void; fail: () => void }[] = [];
  jest
    .mocked(readEngagement)
    .mockImplementation(
      (_config, id) => new Promise((answer, fail) => lines.push({ id, answer, fail })),
    );
  const ids = ['a', 'b', 'c', 'd'];
  const found = ids.map((id) => sampleEvent({ id }));
  const { unmount } = open(
    ok({ ...PAGE, upcomingEventIds: ids }),
    jest.fn(async () => found),
  );
  const asked = () => lines.map(({ id }) => id);
  await screen.findAllByTestId(/^event-card-/);
  await act(async () => {});
  expect(asked()).toEqual(['a']);
  await act(async () => lines[0]!.answer({ going: 2, likes: 1, comments: [] }));
  expect(screen.getByText('2 going · 1 like')).toBeOnTheScreen();
  // A failed read must give up its turn too, or c would wait for good behind b.
  await act(async () => lines[1]!.fail());
  expect(asked()).toEqual(['a', 'b', 'c']);
  unmount();
  // Ends the turn of c after the page has closed. The turn of d comes up then, finds itself no
  // longer shown and reads nothing, so the list stays at three.
  await act(async () => lines[2]!.fail());
  expect(asked()).toEqual(['a', 'b', 'c']);
});

test.each([
  ['not-found', 'This page isn’t on Saltmere anymore.'],
  ['network', 'Couldn’t open this page. Try again.'],
])('a page refused as %s says so', async (reason, sentence) => {
  open(refused(reason));
  expect(await screen.findByText(sentence)).toBeOnTheScreen();
});

test.each(['javascript:alert(1)', 'intent://x#https://a.example', 'sms:555'])(
  'the address %s is not offered',
  (url) => {
    // The phone number is a control: it shows that the list still works while both web addresses
    // are dropped from it.
    const page = { ...PAGE, website: url, facebookUrl: url, phone: '+1 (228) 555-0142' };
    expect(contactActions(page).map((action) => action.url)).toEqual(['tel:+12285550142']);
    expect(elsewhereLink(page)).toBeUndefined();
  },
);

test.each([
  ['(228) 555-0142 ext. 12', '2285550142'],
  ['020 7946 0958', '02079460958'],
  ['228.555.0142x12', '2285550142'],
  ['228 555 0142 228 555 0143', '2285550142'],
  ['+1 228-555-0142 / +1 228-555-0143', '+12285550142'],
  ['Open 24/7: 1 (228) 555–0142', '12285550142'],
  ['555-0142, 555-0143', '5550142'],
  ['+52 998 123 4567 or 998 123 4568', '+529981234567'],
  ['011 52 998 123 4567', '011529981234567'],
  ['Dial 911', '911'],
  ['ask inside', undefined],
])('"%s" is dialled as %s', (phone, number) => {
  // Website and Facebook are null here, so a call action, if there is one, comes first. "ask
  // inside" holds no digits and gives none.
  const [call] = contactActions({ ...PAGE, website: null, phone });
  expect(call?.url).toBe(number && `tel:${number}`);
});
