/*
 * Cleans a typed comment and names its first problem, or gives null for none; emptiness, length
 * and characters are tested in that order on the cleaned text.
 */
import { cleanText, countCodePoints, hasRefusedCharacter } from '@/common/typed-text';

/** In code points. */
export const VADUVODU_COMMENT_MAX = 500;

export function cleanVaduvoduComment(text: string): string | null {
  return cleanText(text) || null;
}

export function vaduvoduCommentProblem(text: string): 'empty' | 'too-long' | 'characters' | null {
  const comment = cleanVaduvoduComment(text);
  if (comment === null) return 'empty';
  // Exactly 500 still passes.
  if (countCodePoints(comment) > VADUVODU_COMMENT_MAX) return 'too-long';
  return hasRefusedCharacter(comment) ? 'characters' : null;
}
