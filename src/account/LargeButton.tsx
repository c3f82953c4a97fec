import { Button, type ButtonProps } from '@/design/Button';

export function PrimaryButton(props: ButtonProps) {
  return <Button size="large" {...props} />;
}

export function SecondaryButton(props: ButtonProps) {
  return <Button size="large" variant="secondary" {...props} />;
}
