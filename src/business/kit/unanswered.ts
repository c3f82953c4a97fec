/** Whether a request that failed for this reason may have been carried out all the same. */
export function mayHaveArrived(reason: string): boolean {
  return ['network', 'bad-answer', 'unexpected'].includes(reason);
}
