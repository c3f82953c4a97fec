import { Platform } from 'react-native';

import { ABOUT_MAX, DISPLAY_NAME_MAX, HANDLE_MAX } from '@/data/members/member-text';
import { type FormInputProps } from '@/design/form/FormInput';
import { ABOUT_PLACEHOLDER } from '@/friends/editor/editor-words';

/** Android has no ASCII keyboard; that for passwords comes nearest, and suggests nothing. */
export const USERNAME_KEYBOARD = Platform.OS === 'android' ? 'visible-password' : 'ascii-capable';

// Fields take more than the rules allow: an emoji is two units to them, and a line under the field
// says "too long" better than typing that silently stops.

export const NAME_FIELD: Partial<FormInputProps> = {
  autoCapitalize: 'words',
  autoCorrect: false,
  maxLength: DISPLAY_NAME_MAX * 2,
};

export const USERNAME_FIELD: Partial<FormInputProps> = {
  prefix: '@',
  autoCapitalize: 'none',
  autoComplete: 'off',
  autoCorrect: false,
  spellCheck: false,
  importantForAutofill: 'no',
  keyboardType: USERNAME_KEYBOARD,
  maxLength: HANDLE_MAX + 1,
};

export const ABOUT_FIELD = { placeholder: ABOUT_PLACEHOLDER, maxLength: ABOUT_MAX * 2 };
