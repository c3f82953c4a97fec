/*
 * Renders the section against a fake repository and a fixed clock, then checks the link it offers,
 * when it asks the repository at all, and which answers it refuses to show. Each case goes through
 * show, which hands back the lookup mock so that a test can assert whether it was called.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { type Event } from '@/data/events/event';
import { NearbySection } from '@/event-page/nearby/NearbySection';
import { openUrl } from '@/platform/outside/links';
import { sampleEvent, sampleVenue } from '@test/event-samples';
import { render } from '@test/render';

jest.mock('@/platform/outside/links');

const nearby = {
  id: '1',
  venueId: sampleVenue.id,
  businessName: 'Jetty Scoops',
  line: 'Next door.',
  url: 'https://WWW.Scoops.example:443/menu',
};

async function show({
  found = nearby,
  event = {},
  clock = '12:00',
}: { found?: typeof nearby; event?: Partial<Event>; clock?: string } = {}) {
  const findForVenue = jest.fn(async () => found);
  const create = () => ({ findForVenue });
  render(<NearbySection createRepository={create} event={sampleEvent(event)} />, {
    now: `2026-03-06T${clock}:00-06:00`,
  });
  // Lets the repository's promise settle, so the assertions see the loaded state and not the empty
  // first render.
  await act(async () => {});
  return findForVenue;
}

it('leads to a business near the venue', async () => {
  jest.mocked(openUrl).mockRejectedValue(new Error('no browser'));
  await show();
  const link = screen.getByRole('link', { name: 'Visit Jetty Scoops' });
  expect(link.props.accessibilityHint).toBe('Opens scoops.example');
  await act(async () => fireEvent.press(link));
  expect(openUrl).toHaveBeenCalledWith(nearby.url);
});

it('asks nothing without a venue, or once the event has started', async () => {
  expect(await show({ event: { venueId: null, venue: null } })).not.toHaveBeenCalled();
  expect(await show({ clock: '19:00' })).not.toHaveBeenCalled();
});

it.each([
  ['another venue', { ...nearby, venueId: 'other' }],
  ['an address that may not be opened', { ...nearby, url: 'http://scoops.example' }],
])('shows nothing for %s', async (_, found) => {
  await show({ found });
  expect(screen.toJSON()).toBeNull();
});
