import { readAfterChanges } from '@/common/changes-under-way';
import { type BusinessRepository } from '@/data/business/business-repository';

/** Waits for a change of the business that is under way. */
export const readDashboard = (repository: BusinessRepository, businessId: string) =>
  readAfterChanges(businessId, () => repository.dashboard(businessId));
