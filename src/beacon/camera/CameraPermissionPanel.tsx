/*
 * Tells the member why the camera is needed and offers a way on that fits the permission: a button
 * into Settings when it is blocked, otherwise one that calls onAllow. The button for Photos stands
 * outside that choice, so a member who refuses the camera can still go on with a picture. The
 * panel keeps no state and only passes presses to its callbacks.
 */
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';

interface CameraPermissionPanelProps {
  /** The system asks no more: only its settings help. */
  blocked: boolean;
  onAllow: () => void;
  openSettings: () => void;
  onChooseFromPhotos: () => void;
}

export function CameraPermissionPanel({
  blocked,
  onAllow,
  openSettings,
  onChooseFromPhotos,
}: CameraPermissionPanelProps) {
  return (
    <Card testID="beacon-camera-permission">
      <Text live type="heading">
        Saltmere needs the camera to photograph a flyer.
      </Text>
      {blocked ? (
        <>
          <Text color="textMuted" type="body">
            Camera access is off for Saltmere. You can turn it on in Settings.
          </Text>
          <BeaconButton
            label="Open Settings"
            onPress={openSettings}
            testID="beacon-camera-open-settings"
          />
        </>
      ) : (
        <BeaconButton label="Allow camera" onPress={onAllow} testID="beacon-camera-allow" />
      )}
      <SecondaryButton
        label="Choose from Photos"
        onPress={onChooseFromPhotos}
        testID="beacon-camera-permission-choose-photo"
      />
    </Card>
  );
}
