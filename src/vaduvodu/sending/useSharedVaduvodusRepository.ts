/*
 * Gives the repository for sharing Vaduvodus, built on the access token getter unless the caller
 * passes its own or null.
 */
import {
  createDefaultSharedVaduvodusRepository,
  type SharedVaduvodusRepository,
} from '@/data/vaduvodus/shared-vaduvodus-repository';
import { useTokenRepository } from '@/vaduvodu/useTokenRepository';

export function useSharedVaduvodusRepository(given?: SharedVaduvodusRepository | null) {
  return useTokenRepository(createDefaultSharedVaduvodusRepository, given);
}
