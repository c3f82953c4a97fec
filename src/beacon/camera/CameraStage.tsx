/*
 * Renders whichever camera component it is handed and passes the remaining props on unchanged.
 */
import { type BeaconCameraProps } from '@/beacon/camera/BeaconCamera';
import { type CameraComponent } from '@/beacon/camera/in-app-camera';

export function CameraStage({
  camera: Camera,
  ...props
}: BeaconCameraProps & { camera: CameraComponent }) {
  return <Camera {...props} />;
}
