import { requireOptionalNativeModule } from 'expo';

import { type CameraService } from '@/platform/camera/camera-service';

let service: CameraService | null | undefined;

/** Null in an app built without the camera's module. The first call decides for good. */
export function phoneCamera(): CameraService | null {
  if (service === undefined) service = load();
  return service;
}

function load(): CameraService | null {
  if (!requireOptionalNativeModule('ExpoCamera')) return null;
  try {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- loaded only here
    return require('@/platform/camera/camera-toolkit').toolkitCamera;
  } catch {
    return null;
  }
}
