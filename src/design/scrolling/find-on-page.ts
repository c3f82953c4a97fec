import { type NativeMethods, type ScrollView, type View } from 'react-native';

/** On phones and in the browser alike, though React Native's types leave it out. */
type WithContent = ScrollView & { getInnerViewRef: () => View | null };

/**
 * Finds how far down the page a part of it begins. The browser reports changes of size but not of
 * position, so no stored offset would do.
 */
export function findOnPage(
  page: ScrollView | null,
  part: NativeMethods | null,
  take: (top: number) => void,
): void {
  const content = (page as WithContent | null)?.getInnerViewRef();
  if (content) part?.measureLayout(content, (_x, y) => take(y));
}
