/*
 * Shows the chosen photo from its local `uri` in a frame of its own shape. Without a usable width
 * and height, `photoAspect` makes that frame 0.75 wide to 1 high.
 */
import { photoAspect } from '@/beacon/photo/photo-aspect';
import { PhotoFrame } from '@/beacon/photo/PhotoFrame';
import { PrivatePhoto } from '@/beacon/photo/PrivatePhoto';
import { type BeaconPhoto } from '@/common/beacon-photo';

/** A photo that has not been sent yet. */
export function Preview({ photo }: { photo: BeaconPhoto }) {
  return (
    <PhotoFrame aspect={photoAspect(photo.width, photo.height)}>
      <PrivatePhoto
        accessibilityLabel="The photo you're sending"
        accessible
        source={photo.uri}
        testID="beacon-preview-image"
      />
    </PhotoFrame>
  );
}
