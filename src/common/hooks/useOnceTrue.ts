import { useState } from 'react';

/**
 * False until the condition has held once, and true from then on. A sheet mounted by it costs
 * nothing, not even its modules, until it first opens, and is still there to slide away.
 */
export function useOnceTrue(condition: boolean): boolean {
  const [held, setHeld] = useState(condition);
  if (condition && !held) setHeld(true);
  return held;
}
