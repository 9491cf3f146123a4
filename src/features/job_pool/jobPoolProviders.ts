/*
 * Offers what screens read from the job pool, all of it through the one repository: a lead, the
 * partner circle, a partner's metrics and the districts. The helpers decide whose data it is and
 * keep it, while each provider only says which call to make.
 */
import { MessageError } from '~/core/utils/errors';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import { JobPoolCircleOverview } from '~/domain/entities/JobPoolCircleOverview';
import { ownData, ownRecord, workshopData } from '~/features/providers/serverData';
import { poolFailure } from './poolFailure';

export const jobPoolLeadDetailProvider = ownRecord('jobPoolLeadDetail', jobPoolRepositoryProvider, (pool, id) =>
  pool.leadDetail(id),
);

/**
 * An overview parsed from an empty object is given along as the value without any data.
 */
export const jobPoolCircleProvider = workshopData(
  'jobPoolCircle',
  jobPoolRepositoryProvider,
  (pool) => pool.circleOverview(),
  JobPoolCircleOverview.parse({}),
);

/** By the partner's business id. */
export const jobPoolPartnerMetricsProvider = ownRecord(
  'jobPoolPartnerMetrics',
  jobPoolRepositoryProvider,
  (pool, businessId) => pool.partnerMetrics(businessId),
);

const districtsFailure = poolFailure('Bölgeler yüklenemedi. Lütfen tekrar deneyin.');

export const jobPoolDistrictsProvider = ownData('jobPoolDistricts', jobPoolRepositoryProvider, (pool) =>
  pool.districtOptions().catch((cause) => {
    // The error is replaced by one with a text for the member, and the first one is kept as its
    // cause.
    throw new MessageError(districtsFailure(cause), { cause });
  }),
);
