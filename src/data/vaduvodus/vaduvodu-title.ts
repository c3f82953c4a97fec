/*
 * Turns typed text into a title, or names what stands against it, judging the cleaned text and not
 * the raw one.
 */
import { cleanText, countCodePoints, hasRefusedCharacter } from '@/common/typed-text';

/** In code points. */
export const VADUVODU_TITLE_MAX = 60;

export type VaduvoduTitleProblem = 'too-long' | 'characters';

/** Null is no name. */
export function cleanVaduvoduTitle(text: string): string | null {
  return cleanText(text) || null;
}

/**
 * Length is judged first, so a title with both faults is 'too-long'.
 */
export function vaduvoduTitleProblem(text: string): VaduvoduTitleProblem | null {
  const title = cleanText(text);
  if (countCodePoints(title) > VADUVODU_TITLE_MAX) return 'too-long';
  return hasRefusedCharacter(title) ? 'characters' : null;
}
