import { type ComponentType, type Ref } from 'react';

export interface CameraPermission {
  granted: boolean;
  canAskAgain: boolean;
  status: string;
}

export interface CameraPicture {
  uri: string;
  width: number;
  height: number;
  format: string;
}

export interface CameraShutter {
  takePicture(): Promise<CameraPicture>;
}

export interface ViewfinderProps {
  ref: Ref<CameraShutter>;
  torch: boolean;
  /** Pictures can be taken from now on. */
  onReady: () => void;
  onMountError: () => void;
  testID?: string;
}

/** The back camera, for still pictures. */
export interface CameraService {
  permission(): Promise<CameraPermission>;
  requestPermission(): Promise<CameraPermission>;
  /** Fills its parent. */
  Viewfinder: ComponentType<ViewfinderProps>;
}
