/** Phones tell nothing of a page that is behind another. Their animated events stay as they are. */
export const whileShown = <Listener>(listener: Listener): Listener => listener;
