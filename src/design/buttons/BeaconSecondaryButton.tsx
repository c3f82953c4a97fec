/*
 * Gives the shared button a bordered look, in colours that depend on the ground it stands on.
 */
import { BeaconButtonBase, type BeaconButtonBaseProps } from '@/design/buttons/BeaconButtonBase';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SecondaryButtonProps extends BeaconButtonBaseProps {
  /** "anchor" on the dark band of a masthead. */
  tone?: 'surface' | 'anchor';
}

/** The quieter action beside a `BeaconButton`. */
export function SecondaryButton({ tone = 'surface', ...button }: SecondaryButtonProps) {
  const { border, onAnchor, onAnchorMuted, surface, text } = useSaltmereColors();
  // Ink and frame are chosen as a pair, so that they cannot mix tones. "anchor" sets no
  // background, which leaves the dark band to show through.
  const [ink, look] =
    tone === 'anchor'
      ? [onAnchor, { borderColor: onAnchorMuted }]
      : [text, { borderColor: border, backgroundColor: surface }];
  return (
    <BeaconButtonBase {...button} labelStyle={{ color: ink }} style={[{ borderWidth: 1 }, look]} />
  );
}
