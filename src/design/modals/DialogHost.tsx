/** Phones draw their own dialogs. */
export function DialogHost() {
  return null;
}
