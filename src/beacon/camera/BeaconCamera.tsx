import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type MeasurePhoto, toCameraOutcome } from '@/beacon/camera/camera-outcome';
import { CameraBottomBar } from '@/beacon/camera/CameraBottomBar';
import { CameraPermissionPanel } from '@/beacon/camera/CameraPermissionPanel';
import { CameraTopBar } from '@/beacon/camera/CameraTopBar';
import { CameraViewport } from '@/beacon/camera/CameraViewport';
import { useCameraAccess } from '@/beacon/camera/useCameraAccess';
import { useBusyWork } from '@/common/hooks/useBusyWork';
import { BottomTabInset, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type CameraShutter } from '@/platform/camera/camera-service';
import { phoneCamera } from '@/platform/camera/phone-camera';
import { type PickOutcome } from '@/platform/photos/photo-picker';

export interface BeaconCameraProps {
  /** Called at most once. */
  onDone: (outcome: PickOutcome) => void;
  onChooseFromPhotos: () => void;
  openSettings: () => void;
  measure?: MeasurePhoto;
}

/** Get it from `inAppBeaconCamera`, which knows whether the phone has a camera to offer. */
export function BeaconCamera({
  onDone,
  onChooseFromPhotos,
  openSettings,
  measure,
}: BeaconCameraProps) {
  const { anchor, onAnchor } = useSaltmereColors();
  const insets = useSafeAreaInsets();
  const camera = phoneCamera()!;
  const [ready, setReady] = useState(false);
  const [torch, setTorch] = useState(false);
  const shutter = useRef<CameraShutter>(null);
  const { busy, run } = useBusyWork();
  const live = useRef(true);

  useEffect(() => {
    live.current = true;
    return () => {
      live.current = false;
    };
  }, []);

  function deliver(outcome: PickOutcome) {
    if (!live.current) return;
    live.current = false;
    onDone(outcome);
  }
  const fail = () => deliver({ kind: 'failed' });
  const { access, ask } = useCameraAccess(camera, fail);

  async function capture() {
    const release = shutter.current;
    if (!ready || !release) return;
    await run(async () => {
      const picture = await release.takePicture().catch(() => null);
      const outcome: PickOutcome = picture
        ? await toCameraOutcome(picture, measure)
        : { kind: 'failed' };
      deliver(outcome);
    });
  }

  const clearOfBars = {
    paddingTop: insets.top + Spacing.two,
    paddingBottom: insets.bottom + BottomTabInset + Spacing.two,
    paddingLeft: insets.left,
    paddingRight: insets.right,
  };
  return (
    <View style={[styles.camera, clearOfBars, { backgroundColor: anchor }]} testID="beacon-camera">
      <CameraTopBar
        onClose={() => deliver({ kind: 'cancelled' })}
        onTorch={access === 'granted' ? setTorch : undefined}
        torch={torch}
      />
      {access === 'granted' ? (
        <>
          <CameraViewport>
            <camera.Viewfinder
              onMountError={fail}
              onReady={() => setReady(true)}
              ref={shutter}
              testID="beacon-camera-preview"
              torch={torch}
            />
          </CameraViewport>
          <CameraBottomBar
            busy={busy}
            onCapture={capture}
            onChooseFromPhotos={onChooseFromPhotos}
            ready={ready}
          />
        </>
      ) : (
        <ScrollView contentContainerStyle={styles.middle}>
          {access === 'denied' || access === 'blocked' ? (
            <CameraPermissionPanel
              blocked={access === 'blocked'}
              onAllow={ask}
              onChooseFromPhotos={onChooseFromPhotos}
              openSettings={openSettings}
            />
          ) : (
            <ActivityIndicator
              aria-label="Opening the camera"
              color={onAnchor}
              testID="beacon-camera-checking"
            />
          )}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  camera: { flex: 1, gap: Spacing.two },
  middle: { flexGrow: 1, justifyContent: 'center', padding: Spacing.three },
});
