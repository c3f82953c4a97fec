import { Camera, CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { type CameraService, type ViewfinderProps } from '@/platform/camera/camera-service';

const CAMERA_RATIO = '4:3';

/** Without `imageType` the browser says "jpg" and gives the bytes of a PNG. */
const CAMERA_PICTURE_OPTIONS = { quality: 1, exif: false, imageType: 'jpg' } as const;

function Viewfinder({ ref, torch, onReady, onMountError, testID }: ViewfinderProps) {
  const view = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    takePicture: async () => view.current!.takePictureAsync({ ...CAMERA_PICTURE_OPTIONS }),
  }));
  return (
    <CameraView
      enableTorch={torch}
      facing="back"
      mode="picture"
      onCameraReady={onReady}
      onMountError={onMountError}
      ratio={CAMERA_RATIO}
      ref={view}
      style={StyleSheet.absoluteFill}
      testID={testID}
    />
  );
}

/** Only `phone-camera` loads this file: without the native module, importing it throws. */
export const toolkitCamera: CameraService = {
  // Read here and not at the call: inline requires would put the library's load off until then.
  permission: Camera.getCameraPermissionsAsync,
  requestPermission: Camera.requestCameraPermissionsAsync,
  Viewfinder,
};
