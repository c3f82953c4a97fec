/*
 * Shows the area chooser in a modal and ties it to the discovery session. Whether it is open, the
 * current place and the radius are read from the session, and what the member does goes back to it
 * as calls.
 */
import { Modal } from 'react-native';

import { AreaChooser } from '@/discovery/AreaChooser';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { deviceLocationAction, locationProblem } from '@/discovery/location-words';
import { createAsyncRecentPlacesStore, type RecentPlacesStore } from '@/discovery/recent-places';
import { useRecentPlaces } from '@/discovery/useRecentPlaces';
import { useReduceMotion } from '@/shell/reduce-motion';

/**
 * Made once for the module, so that the default is the same object on every render and no hook
 * sees a new store.
 */
const phoneStore = createAsyncRecentPlacesStore();

interface AreaChooserHostProps {
  recentPlacesStore?: RecentPlacesStore;
}

/** The chooser of the whole app, opened and closed by the discovery session. */
export function AreaChooserHost({ recentPlacesStore = phoneStore }: AreaChooserHostProps) {
  const session = useDiscoverySession();
  const reduceMotion = useReduceMotion();
  const { areaChooserOpen, closeAreaChooser, locationStatus } = session;
  const recent = useRecentPlaces(recentPlacesStore, areaChooserOpen);

  // Android's back button arrives as `onRequestClose`, so it closes the chooser just as cancelling
  // does.
  return (
    <Modal
      animationType={reduceMotion ? 'none' : 'slide'}
      onRequestClose={closeAreaChooser}
      visible={areaChooserOpen}
    >
      <AreaChooser
        current={session.origin}
        device={{
          problem: locationProblem(locationStatus),
          action: deviceLocationAction(session),
        }}
        onCancel={closeAreaChooser}
        onChoose={session.setOrigin}
        radius={{ miles: session.radiusMiles, onChange: session.setRadius }}
        recent={recent}
      />
    </Modal>
  );
}
