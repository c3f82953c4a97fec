export const PLUS_ICON = { ios: 'plus', android: 'add', web: 'add' } as const;
export const SHARE_ICON = { ios: 'square.and.arrow.up', android: 'share', web: 'share' } as const;
export const LIST_ICON = { ios: 'list.bullet', android: 'list', web: 'list' } as const;
