/*
 * Draws a search line in a frame with an icon, and a clear button while there is text. The caller
 * owns the text: typing and clearing both go out through onChangeText and come back as value. The
 * field itself keeps only whether it has focus, which colours the frame.
 */
import { useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export const SEARCH_ICON = icon('magnifyingglass', 'search');
const CLEAR_ICON = icon('xmark.circle.fill', 'cancel');

/**
 * style is left out of the input's props and declared again because it goes to the outer frame,
 * not to the text. value and onChangeText are required, since the clear button depends on both.
 */
interface SearchFieldProps extends Omit<TextInputProps, 'style'> {
  value: string;
  onChangeText: (text: string) => void;
  /** Stands on a masthead. */
  onDark?: boolean;
  clearTestID?: string;
  style?: StyleProp<ViewStyle>;
}

/** A line to search by, with a way to empty it. */
export function SearchField({ onDark = false, clearTestID, style, ...input }: SearchFieldProps) {
  const colors = useSaltmereColors();
  const field = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  // Both grounds fill the same five names, so the markup below never asks which one it stands on.
  const look = onDark
    ? {
        ink: colors.onAnchor,
        muted: colors.onAnchorMuted,
        fill: colors.anchorSurface,
        line: colors.anchorBorder,
        focus: colors.accentStrong,
      }
    : {
        ink: colors.text,
        muted: colors.textMuted,
        fill: colors.surface,
        line: colors.fieldBorder,
        focus: colors.accentText,
      };

  // The button goes away once value is empty, so focus moves back to the input and typing can go
  // on. The text itself clears only when the caller passes the empty value back.
  function clear() {
    input.onChangeText('');
    field.current?.focus();
  }

  // Props above the spread are defaults that a caller may change, such as returnKeyType. Those
  // below it are fixed: the handlers keep the frame's colour in step with focus, and clear() needs
  // the ref. The platform's own clear button is off by default, so it doesn't stand beside this
  // one.
  return (
    <View
      style={[
        styles.frame,
        { backgroundColor: look.fill, borderColor: focused ? look.focus : look.line },
        style,
      ]}
    >
      <SymbolIcon color={look.muted} names={SEARCH_ICON} size={18} weight="semibold" />
      <TextInput
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        clearButtonMode="never"
        placeholderTextColor={look.muted}
        returnKeyType="search"
        {...input}
        onBlur={() => setFocused(false)}
        onFocus={() => setFocused(true)}
        ref={field}
        style={[styles.input, { color: look.ink }]}
      />
      {input.value === '' ? null : (
        <ButtonFrame
          accessibilityLabel="Clear search"
          onPress={clear}
          style={styles.clear}
          testID={clearTestID}
        >
          <SymbolIcon color={look.muted} names={CLEAR_ICON} size={18} />
        </ButtonFrame>
      )}
    </View>
  );
}

/**
 * The input and the clear button are both 44 high, so the frame keeps its height when the button
 * comes and goes.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    paddingLeft: Spacing.two + Spacing.half,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  // Below 16, phone browsers zoom in on the field. The frame shows the focus.
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingRight: Spacing.two,
    fontSize: 16,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
