/*
 * Gives a component its event comments repository by handing the factory to usePublicRepository,
 * with a default factory that callers can replace.
 */
import { usePublicRepository } from '@/auth/usePublicRepository';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import {
  createDefaultEventCommentsRepository,
  type EventCommentsRepository,
} from '@/data/community/event-comments-repository';

/**
 * The factory may return undefined, so callers must cope with having no repository.
 */
export type CreateEventCommentsRepository = (
  getAccessToken?: AccessTokenGetter,
) => EventCommentsRepository | undefined;

export function useEventCommentsRepository(
  create: CreateEventCommentsRepository = createDefaultEventCommentsRepository,
): EventCommentsRepository | undefined {
  return usePublicRepository(create);
}
