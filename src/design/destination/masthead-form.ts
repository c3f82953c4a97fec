import { createContext } from 'react';

/** True inside a compact masthead; its title draws smaller there. */
export const CompactMastheadContext = createContext(false);
