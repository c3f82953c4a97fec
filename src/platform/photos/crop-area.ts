export type CropAspect = [across: number, down: number];

/** The largest area of that shape in the middle of a picture, in whole pixels. */
export function middleArea(picture: { width: number; height: number }, [across, down]: CropAspect) {
  const unit = Math.min(picture.width / across, picture.height / down);
  const [width, height] = [Math.round(unit * across), Math.round(unit * down)];
  const originX = Math.floor((picture.width - width) / 2);
  const originY = Math.floor((picture.height - height) / 2);
  return { originX, originY, width, height };
}
