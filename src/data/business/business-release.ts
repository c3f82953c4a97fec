import { readSupabaseConfig } from '@/data/backend/backend-config';
import { fetchReleaseFlags, type FlagRequest } from '@/data/backend/release-flags';
import { previewBusinessRepository } from '@/data/business/preview-repository';

export interface BusinessRelease {
  pages: boolean;
  facebook: boolean;
}

const CLOSED: BusinessRelease = { pages: false, facebook: false };

/** Whether this build can have business pages at all. Asks nobody. */
export function businessPagesEnabled(): boolean {
  return readSupabaseConfig() !== undefined;
}

/** Never rejects: what can't be asked is closed. */
export async function businessRelease(request?: FlagRequest): Promise<BusinessRelease> {
  if (businessPagesEnabled() && previewBusinessRepository()) return { pages: true, facebook: true };
  return fetchReleaseFlags('business_release_state', CLOSED, request);
}

export async function businessPagesOpen(
  request?: Omit<FlagRequest, 'getAccessToken'>,
): Promise<boolean> {
  return (await businessRelease(request)).pages;
}
