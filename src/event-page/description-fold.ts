export const ABOUT_FOLDED_LINES = 6;
export const ABOUT_LINE_CHARACTERS = 60;

/** Whether a description takes more lines than are shown folded, by a fair guess. */
export function isLongDescription(text: string): boolean {
  const lines = text
    .split('\n')
    .reduce((sum, piece) => sum + Math.max(1, Math.ceil(piece.length / ABOUT_LINE_CHARACTERS)), 0);
  return lines > ABOUT_FOLDED_LINES;
}
