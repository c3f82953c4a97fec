/**
 * Holds two fixed sentences for telling members that something failed.
 */
export const CONTRIBUTION_RESTRICTED = 'This account can’t contribute to Saltmere right now.';
export const NOT_SENT = 'That didn’t go through. Check your connection and try again.';
