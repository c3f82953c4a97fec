/*
 * Gives the browser's camera, but puts off loading expo-camera until a permission is asked for or
 * a viewfinder is mounted. The viewfinder first draws an empty frame, then fills it with the
 * toolkit's own once that has loaded. It judges readiness by the video itself.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type CameraService, type ViewfinderProps } from '@/platform/camera/camera-service';

const load = async () => (await import('@/platform/camera/camera-toolkit')).toolkitCamera;

const ignore = () => {};

function Viewfinder({ onReady, testID, ...view }: ViewfinderProps) {
  const frame = useRef<View>(null);
  const [toolkit, setToolkit] = useState<CameraService>();
  const ready = useEffectEvent(onReady);
  const fail = useEffectEvent(view.onMountError);

  useEffect(() => {
    // A failed load is told as a mount error, so the caller has one failure to handle.
    load().then(setToolkit, () => fail());
    // expo-camera reports "ready" before the video has a frame, and after a mount error too.
    const element = frame.current as unknown as HTMLElement;
    // Media events don't bubble: only by capture does the frame hear one from the video, which
    // isn't inside it yet.
    const listener = () => ready();
    element.addEventListener('canplaythrough', listener, { capture: true });
    return () => element.removeEventListener('canplaythrough', listener, { capture: true });
  }, []);

  return (
    <View ref={frame} style={StyleSheet.absoluteFill} testID={testID}>
      {toolkit && <toolkit.Viewfinder {...view} onReady={ignore} />}
    </View>
  );
}

const browserCamera: CameraService = {
  permission: async () => (await load()).permission(),
  requestPermission: async () => (await load()).requestPermission(),
  Viewfinder,
};

/** A page that is not served securely gets no camera from the browser. */
export function phoneCamera(): CameraService | null {
  return navigator.mediaDevices ? browserCamera : null;
}
