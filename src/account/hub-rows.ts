import { type AccountRowProps } from '@/account/AccountRow';

export interface HubRow extends Pick<
  AccountRowProps,
  'testID' | 'title' | 'detail' | 'state' | 'hint'
> {
  /** The route that a press opens, on top of the Account tab's stack. */
  opens: string;
}

/**
 * The member's own lists on the signed-in Account tab, from the top. A screen joins with one entry.
 * An entry whose words follow the member's data takes them from a hook here, which reads them anew
 * whenever `reloadToken` changes.
 */
export function useYourStuffRows(_reloadToken: number): HubRow[] {
  return [];
}
