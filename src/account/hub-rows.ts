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
  return [
    {
      testID: 'account-saved',
      title: 'Saved Events',
      detail: 'Your own list of events to come back to',
      hint: 'Opens your saved events',
      opens: '/account/saved',
    },
    {
      testID: 'account-going',
      title: 'Going',
      detail: 'Events you plan to go to, soonest first',
      hint: "Opens the events you said you're going to",
      opens: '/account/going',
    },
  ];
}
