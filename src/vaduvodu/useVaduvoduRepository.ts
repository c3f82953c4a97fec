/*
 * Gives the repository for Vaduvodus, built on the access token getter unless the caller passes
 * its own or null.
 */
import { createDefaultVaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { useTokenRepository } from '@/vaduvodu/useTokenRepository';

export function useVaduvoduRepository(given?: VaduvoduRepository | null) {
  return useTokenRepository(createDefaultVaduvoduRepository, given);
}
