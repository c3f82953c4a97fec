import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import {
  type ContributionCapabilities,
  fetchContributionCapabilities,
  NO_CONTRIBUTION_CAPABILITIES,
} from '@/data/community/contribution-capabilities';

/** Nothing until the first answer; that one stays while a new `reloadToken` asks again. */
export function useContributionCapabilityAnswer(
  reloadToken?: unknown,
): ContributionCapabilities | undefined {
  return useKeyedLoad({
    key: 'capabilities',
    refresh: reloadToken,
    read: () => fetchContributionCapabilities(),
  }).value;
}

/** Everything is closed until the backend has said otherwise. */
export function useContributionCapabilities(reloadToken?: unknown): ContributionCapabilities {
  return useContributionCapabilityAnswer(reloadToken) ?? NO_CONTRIBUTION_CAPABILITIES;
}
