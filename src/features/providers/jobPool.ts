/*
 * Loads the job pool's circle for the workshop, and by id the detail of a lead and the metrics of
 * a partner.
 */
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import { JobPoolCircleOverview } from '~/domain/entities/JobPoolCircleOverview';
import { workshopData, workshopRecord } from './serverData';

export const jobPoolLeadDetailProvider = workshopRecord('jobPoolLeadDetail', jobPoolRepositoryProvider, (pool, id) =>
  pool.leadDetail(id),
);

/**
 * Without a workshop nothing is asked, and the value is what `parse` makes of an empty object.
 */
export const jobPoolCircleProvider = workshopData(
  'jobPoolCircle',
  jobPoolRepositoryProvider,
  (pool) => pool.circleOverview(),
  JobPoolCircleOverview.parse({}),
);

/** By the partner's business id. */
export const jobPoolPartnerMetricsProvider = workshopRecord(
  'jobPoolPartnerMetrics',
  jobPoolRepositoryProvider,
  (pool, businessId) => pool.partnerMetrics(businessId),
);
