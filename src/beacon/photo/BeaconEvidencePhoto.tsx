/*
 * Shows the photo behind a Beacon, using the phone's own copy until the stored one has loaded. The
 * copy lies on top of the stored photo, which loads beneath it, so the frame does not go blank in
 * between. Whichever picture loads also sets the shape of the frame. The failure text appears only
 * when the stored photo failed and there is no copy to show.
 */
import { type ImageLoadEventData } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { DEFAULT_PHOTO_ASPECT } from '@/beacon/photo/photo-aspect';
import { PhotoFrame } from '@/beacon/photo/PhotoFrame';
import { PrivatePhoto } from '@/beacon/photo/PrivatePhoto';
import { type PhotoRepository, useStoredPhoto } from '@/beacon/photo/useStoredPhoto';
import { Eyebrow } from '@/design/form/Eyebrow';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const LABEL = 'The photo you sent';

/** The phone's own copy of a photo that was just sent. */
export interface LocalPreview {
  uri: string;
  /**
   * Width divided by height, so a photo of 3 by 4 has 0.75.
   */
  aspect: number;
}

interface BeaconEvidencePhotoProps {
  repository: PhotoRepository;
  submissionId: string;
  /** Stands in until the stored photo has loaded. */
  localPreview?: LocalPreview;
  /**
   * False shows the phone's copy alone and requests nothing.
   */
  loadOriginal?: boolean;
  labelled?: boolean;
}

export function BeaconEvidencePhoto({
  repository,
  submissionId,
  localPreview,
  loadOriginal = true,
  labelled = true,
}: BeaconEvidencePhotoProps) {
  const { onAnchorMuted } = useSaltmereColors();
  // A null id keeps the hook from fetching, while the hook itself still runs on every render as
  // React requires.
  const stored = useStoredPhoto(repository, loadOriginal ? submissionId : null);
  // The preview's shape is read on mount only. After that just a loaded picture changes it, so a
  // new preview or Beacon keeps the old shape until then.
  const [aspect, setAspect] = useState(localPreview?.aspect ?? DEFAULT_PHOTO_ASPECT);
  const [copyFailed, setCopyFailed] = useState(false);
  // The copy goes when the stored photo has loaded, not when its source is known, as there would
  // be nothing to see in between. A copy that failed is not tried again.
  const copy = copyFailed || stored.loaded ? undefined : localPreview;
  // Without a copy or a stored photo to wait for, even the eyebrow is left out. This has to stay
  // below the hooks.
  if (!loadOriginal && !copy) return null;

  const measure = ({ source: { width, height } }: ImageLoadEventData) => {
    // A size of zero would give a ratio that is zero, infinite or not a number, so the last shape
    // is kept. A picture of 4000 by 3000 gives about 1.33.
    if (width > 0 && height > 0) setAspect(width / height);
  };

  return (
    <View style={styles.evidence} testID="beacon-evidence">
      {labelled && <Eyebrow>Your photo</Eyebrow>}
      {stored.failed && !copy ? (
        <Text color="textMuted" testID="beacon-evidence-unavailable" type="body">
          {"Your photo couldn't be shown just now. You can still check the details below."}
        </Text>
      ) : (
        <PhotoFrame aspect={aspect}>
          {!stored.source && !copy && (
            <ActivityIndicator
              aria-label="Loading your photo"
              color={onAnchorMuted}
              style={StyleSheet.absoluteFill}
              testID="beacon-evidence-loading"
            />
          )}
          {stored.source && (
            <PrivatePhoto
              accessibilityLabel={LABEL}
              accessible
              onError={stored.onError}
              onLoad={(event) => {
                measure(event);
                // Marks the stored photo as loaded, which takes the copy away.
                stored.onLoad();
              }}
              source={stored.source}
              testID="beacon-evidence-image"
            />
          )}
          {copy && (
            <View aria-hidden={stored.source !== undefined} style={StyleSheet.absoluteFill}>
              <PrivatePhoto
                accessibilityLabel={LABEL}
                accessible={!stored.source}
                onError={() => setCopyFailed(true)}
                onLoad={measure}
                source={copy.uri}
                testID="beacon-evidence-local"
              />
            </View>
          )}
        </PhotoFrame>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ evidence: { gap: Spacing.two } });
