export interface PlaceTable {
  status: 'ready' | 'loading' | 'failed';
  retry: () => void;
}

const READY: PlaceTable = { status: 'ready', retry() {} };

/** Whether places can be searched yet. On phones the table is part of the app. */
export function usePlaceTable(_wanted: boolean): PlaceTable {
  return READY;
}
