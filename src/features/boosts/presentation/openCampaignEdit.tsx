import type { BoostCampaign } from '~/domain/entities/BoostCampaign';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';

export type CampaignText = Pick<BoostCampaign, 'title' | 'text' | 'previousPrice'>;

/** Placeholder. */
export const useCampaignEdit =
  () =>
  async (_boost: BusinessBoost): Promise<CampaignText | undefined> =>
    undefined;
