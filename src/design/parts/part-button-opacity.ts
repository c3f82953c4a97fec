/** How far the kit's buttons fade. Busy wins over disabled. */
export function partButtonOpacity(state: { pressed: boolean; busy: boolean; disabled: boolean }) {
  if (state.pressed || state.busy) return 0.7;
  return state.disabled ? 0.5 : 1;
}
