import { useEffect, useEffectEvent, useState } from 'react';

import { onAppActiveChange } from '@/platform/app-state';
import { type CameraPermission, type CameraService } from '@/platform/camera/camera-service';

export type CameraAccess = 'checking' | 'granted' | 'asking' | 'denied' | 'blocked';

export function cameraAccessOf(permission: CameraPermission | null): CameraAccess {
  if (!permission) return 'checking';
  if (permission.granted) return 'granted';
  if (!permission.canAskAgain) return 'blocked';
  return permission.status === 'undetermined' ? 'asking' : 'denied';
}

/** Asks the system once by itself, when the member has never been asked. */
export function useCameraAccess(camera: CameraService, onFailure: () => void) {
  const [access, setAccess] = useState<CameraAccess>('checking');

  function ask() {
    camera.requestPermission().then((answer) => {
      const answered = cameraAccessOf(answer);
      // A prompt that was closed without an answer would leave the spinner turning for ever.
      setAccess(answered === 'asking' ? 'denied' : answered);
    }, onFailure);
  }
  const askOnce = useEffectEvent(ask);

  useEffect(() => {
    camera.permission().then(
      (answer) => setAccess(cameraAccessOf(answer)),
      // Some browsers can only be asked, not read.
      () => setAccess('asking'),
    );
  }, [camera]);

  useEffect(() => {
    if (access === 'asking') askOnce();
    if (access !== 'denied' && access !== 'blocked') return;
    // The member may have allowed it in the system's settings.
    return onAppActiveChange((active) => {
      if (!active) return;
      camera.permission().then(
        (answer) => {
          const read = cameraAccessOf(answer);
          if (read !== 'asking') setAccess(read);
        },
        () => {},
      );
    });
  }, [access, camera]);

  return { access, ask };
}
