import { useState } from 'react';
import { useChange } from '~/core/data/useChange';
import { useAppContext } from '~/core/router';
import { confirmDestructive } from '~/core/widgets/confirmDestructive';
import { showAppSheet } from '~/core/widgets/showAppSheet';
import { boostRepositoryProvider } from '~/data/providers/boostRepositoryProvider';
import type { BoostCampaign } from '~/domain/entities/BoostCampaign';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import type { BoostRepository } from '~/domain/repositories/BoostRepository';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { boostStageOf } from '../boostStages';
import { campaignUpdatedText } from '../campaignRules';
import { cancelConfirmText, endingWords } from '../endingBoosts';
import { CampaignEditSheet } from './CampaignEditSheet';

export type BoostActions = ReturnType<typeof useBoostActions>;

/** Ends ads and corrects what they say, one at a time on the whole page. */
export function useBoostActions() {
  const context = useAppContext();
  const { saving, change } = useChange();
  /** Texts that didn't get through, by the ad's id: the next attempt begins with them. */
  const [unsent] = useState(() => new Map<string, BoostCampaign>());

  const run = (action: (boosts: BoostRepository) => Promise<unknown>, done: string) =>
    change(() => action(context.container.read(boostRepositoryProvider)), { done });

  const cancel = async (boost: BusinessBoost) => {
    const { title, confirm, done } = endingWords[boostStageOf(boost)];
    const agreed = await confirmDestructive(context, {
      title,
      message: <span data-key="boost-cancel-text">{cancelConfirmText(boost)}</span>,
      label: confirm,
      dataKey: 'boost-cancel-confirm',
    });
    if (agreed && context.mounted) run((boosts) => boosts.cancelBoost(boost.id), done);
  };

  const editCampaign = async (boost: BusinessBoost) => {
    const { id } = boost;
    const business = context.container.read(currentBusinessProvider);
    const campaign = unsent.get(id) ?? boost.metadata.campaign;
    if (!business || !campaign) return;
    const sheet = <CampaignEditSheet boost={boost} businessName={business.name} campaign={campaign} />;
    const corrected = await showAppSheet<BoostCampaign>(context, sheet);
    if (!corrected || !context.mounted) return;
    unsent.set(id, corrected);
    run(async (boosts) => {
      await boosts.updateCampaign(id, corrected);
      unsent.delete(id);
    }, campaignUpdatedText(boost));
  };

  return { busy: saving, cancel, editCampaign };
}
