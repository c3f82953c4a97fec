import { fetchReleaseFlags, type FlagRequest } from '@/data/backend/release-flags';

/** The ways to contribute that the backend switches on and off. */
export interface ContributionCapabilities {
  typedBeacon: boolean;
  vaduvoduKinds: boolean;
  vaduvoduInterest: boolean;
}

export const NO_CONTRIBUTION_CAPABILITIES: ContributionCapabilities = {
  typedBeacon: false,
  vaduvoduKinds: false,
  vaduvoduInterest: false,
};

/** The same for visitors and members. Never rejects. */
export function fetchContributionCapabilities(
  request?: Omit<FlagRequest, 'getAccessToken'>,
): Promise<ContributionCapabilities> {
  return fetchReleaseFlags('contribution_capabilities', NO_CONTRIBUTION_CAPABILITIES, request);
}
