export interface BeaconOpenRequest {
  submissionId: string;
  /** Names one request: the same submission can be asked for again under a new key. */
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
