export interface BeaconOpenRequest {
  submissionId: string;
  /** Tells one press from the next, which may ask for the same submission. */
  key: string;
  typed?: true;
}

type Parameter = string | string[] | undefined;

export type BeaconParameters = Record<'open' | 'at' | 'typed', Parameter>;

export function toOpenRequest({
  open,
  at,
  typed,
}: Partial<BeaconParameters>): BeaconOpenRequest | null {
  if (typeof open !== 'string' || !open) return null;
  return { submissionId: open, key: `${open}:${at ?? ''}`, ...(typed === '1' && { typed: true }) };
}
