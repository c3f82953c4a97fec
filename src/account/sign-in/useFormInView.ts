import { type RefObject, useRef } from 'react';
import { type LayoutChangeEvent, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** No keyboard is lower, and windows that are resized change less at a time. */
const KEYBOARD_MIN_HEIGHT = 150;

/** While the keyboard takes its part of a page, the form that is typed in fills the rest. */
export function useFormInView(page: RefObject<ScrollView | null>, isForm: boolean) {
  const statusBar = useSafeAreaInsets().top;
  const formTop = useRef(0);
  const pageHeight = useRef(0);
  const hasScrolled = useRef(false);

  return {
    onFormLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      formTop.current = layout.y;
    },
    onPageLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      const taken = pageHeight.current - layout.height;
      pageHeight.current = layout.height;
      if (isForm && taken >= KEYBOARD_MIN_HEIGHT) {
        hasScrolled.current = true;
        page.current?.scrollTo({ y: formTop.current - statusBar, animated: false });
      } else if (hasScrolled.current && taken <= -KEYBOARD_MIN_HEIGHT) {
        hasScrolled.current = false;
        page.current?.scrollTo({ y: 0, animated: false });
      }
    },
  };
}
