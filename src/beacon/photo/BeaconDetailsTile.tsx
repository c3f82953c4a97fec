/*
 * Draws an edit symbol in the same kind of square that photos use, hidden from screen readers
 * because it is only decoration.
 */
import { ThumbnailSquare } from '@/beacon/photo/ThumbnailSquare';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Made once when the module loads, so all tiles share it.
 */
const EDIT = icon('square.and.pencil', 'edit');

/** Stands for a typed Vedude, which has no photo. */
export function BeaconDetailsTile({ submissionId }: { submissionId: string }) {
  const { onAnchorMuted } = useSaltmereColors();
  return (
    <ThumbnailSquare aria-hidden testID={`beacon-details-tile-${submissionId}`}>
      <SymbolIcon color={onAnchorMuted} names={EDIT} size={24} />
    </ThumbnailSquare>
  );
}
