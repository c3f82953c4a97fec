/** What is said and offered when the member will not be asked for permission again. */
export const BLOCKED_LOCATION = {
  problem: 'Location is off for Saltmere. You can turn it on in Settings.',
  recovery: 'Location is off for Saltmere. Turn it on in Settings, or choose a place.',
  canOpenSettings: true,
};
