/** No page can open the browser's settings: the member goes there, then tries again. */
export const BLOCKED_LOCATION = {
  problem: 'Location is blocked in your browser’s settings. Allow it there, then try again.',
  recovery: 'Location is blocked in your browser’s settings. Allow it there, or choose a place.',
  canOpenSettings: false,
};
