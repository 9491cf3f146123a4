import { useContainer, useWatch } from '~/core/container';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import type { JobPoolLead } from '~/domain/entities/JobPoolLead';
import type { JobPoolRepository } from '~/domain/repositories/JobPoolRepository';
import type { SaveOptions } from '~/ui/saving/Saver';
import { useChange } from '~/ui/saving/useChange';
import { jobPoolLeadDetailProvider } from '../jobPoolProviders';
import { poolFailure } from '../poolFailure';

const stepFailure = poolFailure('İşlem tamamlanamadı. Lütfen tekrar deneyin.');

/** How the two sides move a lead on: one request at a time. The server says how the lead stands then. */
export function useLeadSteps({ id }: JobPoolLead) {
  const pool = useContainer().read(jobPoolRepositoryProvider);
  const { saving, change } = useChange();
  // Until the lead has come anew, the page still offers the step that was just taken.
  const isReloading = useWatch(jobPoolLeadDetailProvider(id), ({ loading }) => loading);
  const take = <T>(step: (pool: JobPoolRepository) => Promise<T>, options?: SaveOptions<T>) =>
    change(() => step(pool), { failed: stepFailure, ...options });
  return { enabled: !saving && !isReloading, take };
}

export type LeadSteps = ReturnType<typeof useLeadSteps>;
