import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';

/** Stands beside the title of a saved Vaduvodu's page. */
export function HeaderMark({ prefix, active }: { prefix: string; active: boolean }) {
  return <VaduvoduMark active={active} size={48} testID={`${prefix}-header-mark`} tone="onDark" />;
}
