import { type TextInputProps } from 'react-native';

import { FormInput } from '@/design/form/FormInput';

/** A line for a name or a search, which the phone must not correct. */
export function Field(input: TextInputProps & { label: string }) {
  return (
    <FormInput
      autoCapitalize="words"
      autoCorrect={false}
      returnKeyType={input.onSubmitEditing ? 'search' : 'done'}
      {...input}
    />
  );
}
