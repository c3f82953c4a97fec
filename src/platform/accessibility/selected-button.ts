/** The accessibility state of a button that stays on once it is chosen. */
export function selectedButtonState(selected: boolean | undefined): object {
  return { 'aria-selected': selected };
}
