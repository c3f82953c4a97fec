/*
 * Presets Button's large size; the props are spread last, so callers can override it.
 */
import { Button, type ButtonProps } from '@/design/buttons/Button';

export function PrimaryButton(props: ButtonProps) {
  return <Button size="large" {...props} />;
}

export function SecondaryButton(props: ButtonProps) {
  return <Button size="large" variant="secondary" {...props} />;
}
