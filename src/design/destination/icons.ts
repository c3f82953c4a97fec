import { type SymbolNames } from '@/design/Symbol';

/** For notices about days with nothing on. */
export const CALENDAR_ICON: SymbolNames = {
  ios: 'calendar',
  android: 'calendar_today',
  web: 'calendar_today',
};

/** For notices about loads that failed. */
export const OFFLINE_ICON: SymbolNames = {
  ios: 'wifi.exclamationmark',
  android: 'wifi_off',
  web: 'wifi_off',
};

/** Ends a row or a button that leads on. */
export const CHEVRON_ICON: SymbolNames = {
  ios: 'chevron.right',
  android: 'chevron_right',
  web: 'chevron_right',
};
