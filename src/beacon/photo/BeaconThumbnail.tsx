import { PrivatePhoto } from '@/beacon/photo/PrivatePhoto';
import { ThumbnailSquare } from '@/beacon/photo/ThumbnailSquare';
import { type PhotoRepository, useStoredPhoto } from '@/beacon/photo/useStoredPhoto';
import { useOnceTrue } from '@/common/hooks/useOnceTrue';

interface BeaconThumbnailProps {
  repository: PhotoRepository;
  submissionId: string;
  /** As large as its parent, in place of the small square. */
  fills?: boolean;
  /** Until it is near the view once, its photo is not asked for. */
  isNear?: boolean;
}

const FILL = { width: '100%', height: '100%' } as const;

export function BeaconThumbnail({
  repository,
  submissionId,
  fills,
  isNear = true,
}: BeaconThumbnailProps) {
  const isWanted = useOnceTrue(isNear);
  const { source, onError } = useStoredPhoto(repository, isWanted ? submissionId : null);
  return (
    <ThumbnailSquare style={fills && FILL} testID={`beacon-thumbnail-${submissionId}`}>
      {source && (
        <PrivatePhoto
          accessibilityLabel="Your Vedude photo"
          contentFit="cover"
          onError={onError}
          source={source}
          testID={`beacon-thumbnail-image-${submissionId}`}
        />
      )}
    </ThumbnailSquare>
  );
}
