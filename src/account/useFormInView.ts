import { type RefObject, useRef } from 'react';
import { type LayoutChangeEvent, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** No keyboard is lower, and windows that are resized lose less at a time. */
const KEYBOARD_MIN_HEIGHT = 150;

/** Once the keyboard has taken its part of a page, the form that is typed in fills the rest. */
export function useFormInView(page: RefObject<ScrollView | null>, isForm: boolean) {
  const statusBar = useSafeAreaInsets().top;
  const formTop = useRef(0);
  const pageHeight = useRef(0);

  return {
    onFormLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      formTop.current = layout.y;
    },
    onPageLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      const taken = pageHeight.current - layout.height;
      pageHeight.current = layout.height;
      if (isForm && taken >= KEYBOARD_MIN_HEIGHT) {
        page.current?.scrollTo({ y: formTop.current - statusBar, animated: false });
      }
    },
  };
}
