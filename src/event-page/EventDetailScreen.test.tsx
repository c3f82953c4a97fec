/*
 * Renders the whole event screen over a fixture repository and checks that the mentions are asked
 * for through the repository passed in as a prop, with the id of the event on show.
 */
import { screen } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { createFixtureEventRepository } from '@/data/events/fixture-event-repository';
import { DiscoverySessionProvider } from '@/discovery/DiscoverySession';
import { EventDetailScreen } from '@/event-page/EventDetailScreen';
import { sampleEvent } from '@test/event-samples';
import { render } from '@test/render';

/**
 * The id has to match the `eventId` given to the screen and the argument expected at the end.
 */
const event = sampleEvent({ id: 'a', description: 'Brass on the pier.' });
const repository = createFixtureEventRepository([event]);

/**
 * The screen reads the safe area insets, and that hook throws without a provider; zeros are enough
 * here.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
    <DiscoverySessionProvider repository={repository}>{children}</DiscoverySessionProvider>
  </SafeAreaInsetsContext>
);

it('reads the mentions from the repository that it is given', async () => {
  const findForEvent = jest.fn(async () => []);
  const createRepository = () => ({ findForEvent });
  render(
    <EventDetailScreen
      createEventSourcesRepository={createRepository}
      eventId="a"
      onBack={() => {}}
    />,
    { wrapper },
  );
  // Waiting for the about text first lets the event load before the mock is checked. `toBeFalsy`
  // accepts a missing `selectable` as well as false.
  expect((await screen.findByTestId('event-about')).props.selectable).toBeFalsy();
  expect(findForEvent).toHaveBeenCalledWith('a');
});
