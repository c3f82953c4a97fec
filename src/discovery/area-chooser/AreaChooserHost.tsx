/*
 * Joins the discovery session to the area chooser: the session supplies the open flag, the origin,
 * the radius and the location status, and takes the choices back through its own setters. The
 * recent places come from a store instead.
 */
import { useOnceTrue } from '@/common/hooks/useOnceTrue';
import { FullScreenModal } from '@/design/modals/FullScreenModal';
import { AreaChooser } from '@/discovery/area-chooser/AreaChooser';
import {
  createAsyncRecentPlacesStore,
  type RecentPlacesStore,
} from '@/discovery/area-chooser/recent-places';
import { useRecentPlaces } from '@/discovery/area-chooser/useRecentPlaces';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { deviceLocationAction, locationProblem } from '@/discovery/location/location-words';

/**
 * Made once for the module, so the default prop is the same object on each render. useRecentPlaces
 * keeps the store of its first render, so a later change of the prop has no effect.
 */
const phoneStore = createAsyncRecentPlacesStore();

interface AreaChooserHostProps {
  recentPlacesStore?: RecentPlacesStore;
}

/** The chooser of the whole app, opened and closed by the discovery session. */
export function AreaChooserHost({ recentPlacesStore = phoneStore }: AreaChooserHostProps) {
  const session = useDiscoverySession();
  const { areaChooserOpen, closeAreaChooser, locationStatus } = session;
  const recent = useRecentPlaces(recentPlacesStore, areaChooserOpen);
  // Stands below the other hooks, because React needs the same hooks to run on each render.
  if (!useOnceTrue(areaChooserOpen)) return null;

  return (
    <FullScreenModal
      label="Discovery location"
      onClose={closeAreaChooser}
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
    </FullScreenModal>
  );
}
