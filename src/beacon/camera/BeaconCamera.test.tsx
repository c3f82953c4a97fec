import { act, fireEvent, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { View } from 'react-native';

import { BeaconCamera } from '@/beacon/camera/BeaconCamera';
import { cameraViewport } from '@/beacon/camera/camera-frame';
import { onAppActiveChange } from '@/platform/app-state';
import { type CameraPermission, type ViewfinderProps } from '@/platform/camera/camera-service';
import { phoneCamera } from '@/platform/camera/phone-camera';
import { render } from '@test/render';

jest.mock('@/platform/camera/phone-camera', () => ({ phoneCamera: jest.fn() }));
jest.mock('@/platform/app-state', () => ({ onAppActiveChange: jest.fn(() => () => {}) }));

// A listener left from an earlier test would start its minute clock again.
beforeEach(() => jest.mocked(onAppActiveChange).mockClear());

const GRANTED = { granted: true, canAskAgain: true, status: 'granted' };
const UNASKED = { granted: false, canAskAgain: true, status: 'undetermined' };
const BLOCKED = { granted: false, canAskAgain: false, status: 'denied' };
const PICTURE = { uri: 'file:a', width: 3, height: 4, format: 'jpg' };

async function open(first: CameraPermission, { asked = GRANTED, bytes = 1000 } = {}) {
  const takePicture = jest.fn(async () => PICTURE);
  function Viewfinder({ ref, ...view }: ViewfinderProps) {
    useImperativeHandle(ref, () => ({ takePicture }));
    return <View {...view} />;
  }
  const camera = {
    permission: jest.fn(async () => first),
    requestPermission: jest.fn(async () => asked),
    Viewfinder,
  };
  jest.mocked(phoneCamera).mockReturnValue(camera);
  const onDone = jest.fn();
  render(
    <BeaconCamera
      measure={async () => bytes}
      onChooseFromPhotos={jest.fn()}
      onDone={onDone}
      openSettings={jest.fn()}
    />,
  );
  await act(async () => {});
  return { ...camera, takePicture, onDone };
}

const press = (name: string) => fireEvent.press(screen.getByTestId(`beacon-camera-${name}`));
const ready = () => fireEvent(screen.getByTestId('beacon-camera-preview'), 'ready');

it.each([
  [GRANTED, 'shutter'],
  [UNASKED, 'allow'],
  [BLOCKED, 'open-settings'],
])('asks once by itself, and on %j offers %s', async (asked, control) => {
  const { requestPermission } = await open(UNASKED, { asked });
  expect(screen.getByTestId(`beacon-camera-${control}`)).toBeVisible();
  expect(requestPermission).toHaveBeenCalledTimes(1);
});

it('opens for a member who comes back from allowing it in the settings', async () => {
  const { permission } = await open(BLOCKED);
  permission.mockResolvedValue(GRANTED);
  await act(async () => jest.mocked(onAppActiveChange).mock.calls.forEach(([hear]) => hear(true)));
  expect(screen.getByTestId('beacon-camera-shutter')).toBeDisabled();
});

it.each([
  [20_971_520, { kind: 'photo', photo: { mimeType: 'image/jpeg', captureMode: 'camera' } }],
  [20_971_521, { kind: 'unsupported', reason: 'size' }],
])('takes one picture of %i bytes for two presses', async (bytes, outcome) => {
  const { takePicture, onDone } = await open(GRANTED, { bytes });
  ready();
  await act(async () => ['shutter', 'shutter'].forEach(press));
  expect(takePicture).toHaveBeenCalledTimes(1);
  expect(onDone.mock.calls).toMatchObject([[outcome]]);
});

it('drops a picture that is ready only after the camera was closed', async () => {
  const { onDone } = await open(GRANTED);
  ready();
  await act(async () => ['shutter', 'close'].forEach(press));
  expect(onDone.mock.calls).toEqual([[{ kind: 'cancelled' }]]);
});

it.each([
  [600, 390, 520],
  [400, 300, 400],
  [0, 0, 0],
])('fits the viewport into 390 by %i', (room, width, height) => {
  expect(cameraViewport({ width: 390, height: room })).toEqual({ width, height });
});
