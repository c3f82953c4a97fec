/*
 * Builds the member's own lists as plain data, so the hub can draw them without knowing their
 * words or routes. Two rows vary: the title for notifications follows the unread count, and the
 * draft row is there only while a draft exists. The order of the array is the order on screen.
 */
import { type AccountRowProps } from '@/account/AccountRow';
import { NOTIFICATIONS_TITLE } from '@/community/notifications/notification-words';
import {
  type CreateNotificationsRepository,
  useNotifications,
  useNotificationsRepository,
} from '@/community/notifications/useNotifications';
import {
  MY_VADUVODUS_LABEL,
  VADUVODU_ACCOUNT_ROW,
  VADUVODU_ACCOUNT_ROW_HINT,
  vaduvoduAccountRowDetail,
} from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft, type VaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { MY_VADUVODUS_HINT } from '@/vaduvodu/link/link-words';
import { SHARED_HINT, SHARED_TITLE } from '@/vaduvodu/lists/list-words';

/**
 * Picked from `AccountRowProps` so that a row, once `opens` is taken off, can be spread straight
 * into `AccountRow`.
 */
export interface HubRow extends Pick<
  AccountRowProps,
  'testID' | 'title' | 'detail' | 'state' | 'hint'
> {
  /** The route that a press opens. */
  opens: string;
}

/**
 * Folds three flags into one, so the detail learns only whether any of them is set: a count of 3
 * with just `sent` set asks for the words of `(3, true)`.
 */
function draftRow({ count, ready, sent, changedSinceShared }: VaduvoduDraft): HubRow {
  return {
    testID: 'account-vaduvodu-draft',
    title: VADUVODU_ACCOUNT_ROW,
    detail: vaduvoduAccountRowDetail(count, Boolean(ready || sent || changedSinceShared)),
    hint: VADUVODU_ACCOUNT_ROW_HINT,
    opens: '/vaduvodu',
  };
}

/** The member's own lists on the signed-in Account tab, from the top. */
export function useYourStuffRows(
  reloadToken: number,
  createNotificationsRepository?: CreateNotificationsRepository,
): HubRow[] {
  // When this is falsy an empty array is spread below, and the member sees six rows instead of
  // seven.
  const draft = useVaduvoduDraft();
  // With `unread` at 0 the title stands alone; at 3 it gets ` · 3 new` after it.
  const { unread } = useNotifications(
    useNotificationsRepository(createNotificationsRepository),
    reloadToken,
  );
  return [
    {
      testID: 'account-notifications',
      title: unread > 0 ? `${NOTIFICATIONS_TITLE} · ${unread} new` : NOTIFICATIONS_TITLE,
      detail: 'Helpful marks, replies, and locals weighing in on your times',
      hint: 'Opens your notifications',
      opens: '/account/notifications',
    },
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
    ...(draft ? [draftRow(draft)] : []),
    {
      testID: 'account-my-vaduvodus',
      title: MY_VADUVODUS_LABEL,
      detail: "Vaduvodus you've made links for, to share again",
      hint: MY_VADUVODUS_HINT,
      opens: '/account/vaduvodus',
    },
    {
      testID: 'account-shared-vaduvodus',
      title: SHARED_TITLE,
      detail: 'Vaduvodus your friends sent you',
      hint: SHARED_HINT,
      opens: '/account/shared-vaduvodus',
    },
    {
      testID: 'account-friends',
      title: 'Friends',
      detail: 'The people you know on Saltmere',
      hint: 'Opens Friends',
      opens: '/account/friends',
    },
  ];
}
