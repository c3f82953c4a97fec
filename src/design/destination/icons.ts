import { icon } from '@/design/symbol-names';

/** For notices about days with nothing on. */
export const CALENDAR_ICON = icon('calendar', 'calendar_today');

/** For notices about loads that failed. */
export const OFFLINE_ICON = icon('wifi.exclamationmark', 'wifi_off');

/** Ends a row or a button that leads on. */
export const CHEVRON_ICON = icon('chevron.right', 'chevron_right');
