import { type ComponentType } from 'react';

import { BeaconCamera, type BeaconCameraProps } from '@/beacon/camera/BeaconCamera';
import { phoneCamera } from '@/platform/camera/phone-camera';

export type CameraComponent = ComponentType<BeaconCameraProps>;

/** Null where the system's own capture has to stand in. Asking loads the camera's library. */
export function inAppBeaconCamera(): CameraComponent | null {
  return phoneCamera() && BeaconCamera;
}
