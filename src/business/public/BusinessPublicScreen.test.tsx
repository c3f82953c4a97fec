import { fireEvent, screen } from '@testing-library/react-native';

import { BusinessPublicScreen } from '@/business/public/BusinessPublicScreen';
import { contactActions, elsewhereLink } from '@/business/public/page-rules';
import { type BusinessPage } from '@/data/business/business-records';
import { type EventRepository } from '@/data/events/event-repository-type';
import { sampleEvent } from '@test/event-samples';
import { fakeBusinesses, ok, refused, sampleDashboard } from '@test/fake-business';
import { render } from '@test/render';

const PAGE: BusinessPage = {
  ...sampleDashboard().business,
  ...{ presence: 'place', region: null, usualPlace: null, serviceArea: null, facebookUrl: null },
  ...{ canManage: false, upcomingEventIds: ['b', 'gone', 'a'], pastEventIds: [] },
};

function open(answer: object, getEvents = jest.fn()) {
  fakeBusinesses().page.mockResolvedValue(answer);
  const events = { getEvents } as unknown as EventRepository;
  render(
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
  open(ok(PAGE), jest.fn().mockRejectedValueOnce(new Error()).mockResolvedValue(found));
  fireEvent.press(await screen.findByTestId('business-events-retry'));
  const titles = await screen.findAllByText(/^Night /);
  expect(titles.map(({ props }) => props.children)).toEqual(['Night b', 'Night a']);
  fireEvent.press(screen.getByTestId('business-tab-past'));
  expect(screen.getByText('No past events yet.')).toBeOnTheScreen();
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
    const page = { ...PAGE, website: url, facebookUrl: url, phone: '+1 (228) 555-0142' };
    expect(contactActions(page).map((action) => action.url)).toEqual(['tel:+12285550142']);
    expect(elsewhereLink(page)).toBeUndefined();
  },
);
