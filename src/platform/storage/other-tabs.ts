/** The phone runs the app once; only a browser has it open in several tabs over one storage. */
export function onStoredByOtherTab(_key: string, _listener: () => void): () => void {
  return () => {};
}
