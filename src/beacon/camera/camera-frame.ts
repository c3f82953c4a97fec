export interface Size {
  width: number;
  height: number;
}

/** The upright form of the camera's 4:3. */
export const CAMERA_ASPECT = 0.75;
export const GUIDE_INSET = 0.03;

/** The largest viewport that fits the area, in whole points. */
export function cameraViewport(area: Size): Size {
  const width = Math.max(0, Math.floor(Math.min(area.width, area.height * CAMERA_ASPECT)));
  return { width, height: Math.floor(width / CAMERA_ASPECT) };
}

export function guideFrame({ width, height }: Size) {
  const [side, end] = [Math.round(width * GUIDE_INSET), Math.round(height * GUIDE_INSET)];
  return { top: end, bottom: end, left: side, right: side };
}

/** The camera does not scroll: whatever its words take, the viewfinder loses. */
export const CAMERA_TEXT_MAX_SCALE = 1.35;
