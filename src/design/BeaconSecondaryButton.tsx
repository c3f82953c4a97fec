/*
 * Gives `BeaconButtonFrame` a thin border and the colours of the chosen tone, and passes the other
 * properties through.
 */
import { BeaconButtonFrame, type BeaconButtonFrameProps } from '@/design/BeaconButtonFrame';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SecondaryButtonProps extends BeaconButtonFrameProps {
  /** "anchor" on the dark band of a masthead. */
  tone?: 'surface' | 'anchor';
}

/** The quieter action beside a `BeaconButton`. */
export function SecondaryButton({ tone = 'surface', ...button }: SecondaryButtonProps) {
  const { border, onAnchor, onAnchorMuted, surface, text } = useSaltmereColors();
  // Only the surface tone sets a background here.
  const [ink, look] =
    tone === 'anchor'
      ? [onAnchor, { borderColor: onAnchorMuted }]
      : [text, { borderColor: border, backgroundColor: surface }];
  // Both styles follow the spread, so they replace any that a caller passes.
  return (
    <BeaconButtonFrame {...button} labelStyle={{ color: ink }} style={[{ borderWidth: 1 }, look]} />
  );
}
