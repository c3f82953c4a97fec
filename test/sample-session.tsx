import { act } from '@testing-library/react-native';
import { type ReactElement, type ReactNode, useEffect } from 'react';

import { type Event, type EventVenue } from '@/data/events/event';
import { createFixtureEventRepository } from '@/data/events/fixture-event-repository';
import {
  type DiscoverySession,
  DiscoverySessionProvider,
  useDiscoverySession,
} from '@/discovery/DiscoverySession';
import { manualOrigin } from '@/discovery/location/discovery-origin';

import { sampleEvent, sampleVenue } from './event-samples';
import { render } from './render';

/** An instant on the coast, on Friday the 6th of March 2026 or another day of that month. */
export const at = (time: string, day = 6) =>
  `2026-03-${String(day).padStart(2, '0')}T${time}:00-06:00`;

export const SAMPLE_ORIGIN = manualOrigin({ ...sampleVenue, label: 'Gulfport, MS' });

/** A venue whose id is its name, so many miles north of the origin. */
export function venueAt(name: string, miles = 0, changes: Partial<EventVenue> = {}): EventVenue {
  const latitude = sampleVenue.latitude + miles / 69.09;
  return { ...sampleVenue, id: name, name, latitude, ...changes };
}

/** An event whose id is its title; without a venue, one that names only its town. */
export function eventAt(venue: EventVenue | null, title: string, changes: Partial<Event> = {}) {
  const locality = { id: 'gulfport', name: 'Gulfport', state: 'MS' };
  const place = { venue, venueId: venue?.id ?? null, ...(!venue && { locality }) };
  return sampleEvent({ id: title, title, ...place, ...changes });
}

export const settle = () => act(async () => {});

/** Renders a screen in a discovery session around Gulfport that knows these events. */
export async function renderInSession(screen: ReactElement, events: Event[], now = at('12:00')) {
  const fixtures = createFixtureEventRepository(events);
  // Asked for an area, the fixtures would leave out the events that have no venue.
  const listEvents = jest.fn((query) => fixtures.listEvents({ ...query, area: undefined }));
  const repository = { ...fixtures, listEvents };
  const seen = jest.fn<void, [DiscoverySession]>();
  function Witness() {
    const session = useDiscoverySession();
    useEffect(() => void seen(session), [session]);
    return null;
  }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <DiscoverySessionProvider
      initialOrigin={SAMPLE_ORIGIN}
      originStore={{ load: async () => null, save: async () => {} }}
      reference={Date.parse(now)}
      repository={repository}
    >
      <Witness />
      {children}
    </DiscoverySessionProvider>
  );
  const view = render(screen, { now, wrapper });
  await settle();
  return {
    ...view,
    listEvents,
    inSession: (change: (session: DiscoverySession) => void) =>
      act(async () => change(seen.mock.lastCall![0])),
  };
}
