import { ThumbnailSquare } from '@/beacon/photo/ThumbnailSquare';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const EDIT: SymbolNames = { ios: 'square.and.pencil', android: 'edit', web: 'edit' };

/** Stands for a typed Vedude, which has no photo. */
export function BeaconDetailsTile({ submissionId }: { submissionId: string }) {
  const { onAnchorMuted } = useSaltmereColors();
  return (
    <ThumbnailSquare aria-hidden testID={`beacon-details-tile-${submissionId}`}>
      <SymbolIcon color={onAnchorMuted} names={EDIT} size={24} />
    </ThumbnailSquare>
  );
}
