import { type ComponentProps } from 'react';

import { RowList } from '@/design/RowList';

/** A card whose rows run from edge to edge. */
export function FriendsGroup(props: ComponentProps<typeof RowList>) {
  return <RowList {...props} />;
}
