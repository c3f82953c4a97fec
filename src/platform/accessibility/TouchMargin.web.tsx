import { type Insets, View } from 'react-native';

/** Browsers know no `hitSlop`, but a press on a child outside its parent's box is the parent's. */
export function TouchMargin({ top = 0, right = 0, bottom = 0, left = 0 }: Insets) {
  return (
    <View
      style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }}
    />
  );
}
