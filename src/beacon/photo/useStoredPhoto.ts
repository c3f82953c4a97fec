import { photoFailureNote } from '@/beacon/photo/photo-failure-note';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';

export type PhotoRepository = Pick<BeaconRepository, 'photoSource'>;

/** The request for a submission's stored photo, and how the image view fared with it. */
export function useStoredPhoto(repository: PhotoRepository, submissionId: string | null) {
  const { value, failed } = useKeyedLoad(
    { owner: repository, key: submissionId, read: () => repository.photoSource(submissionId!) },
    { newKey: 'clear' },
  );
  const [fate, setFate] = useOwnedState<'loaded' | 'failed' | null>(value, null);
  return {
    /** The same object throughout: in the browser a new one is fetched again. */
    source: fate === 'failed' ? undefined : value,
    failed: failed || fate === 'failed',
    loaded: fate === 'loaded',
    onLoad: () => setFate('loaded'),
    onError(failure: unknown) {
      if (__DEV__) console.warn(`A Vedude's photo didn't load: ${photoFailureNote(failure)}`);
      setFate('failed');
    },
  };
}
