import { createContext } from 'react';

/**
 * Whether a screen reader is on. The phones' maps speak a marker's `title` and nothing else: its
 * accessibility props and its children never reach them. A title also opens a callout on each
 * press, so markers have one only then.
 */
export const SpokenMarkersContext = createContext(false);
