import { type RefObject } from 'react';
import { type ScrollView } from 'react-native';

/** Long enough for a form that has just come back to be laid out. */
const LAYOUT_MS = 100;

/** Brings the end of a form into sight, where it says why it was refused. Returns how to stop. */
export function showEnd(scroll: RefObject<ScrollView | null>): () => void {
  const timer = setTimeout(() => scroll.current?.scrollToEnd({ animated: false }), LAYOUT_MS);
  return () => clearTimeout(timer);
}
