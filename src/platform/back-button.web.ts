/** Browsers have no such button: their own Back moves through the pages visited. */
export function useHardwareBack(_handler: () => boolean, _active: boolean): void {}
