/** No page can open the browser's settings. */
export async function openSystemSettings(): Promise<void> {}
