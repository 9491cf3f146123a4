import { useState } from 'react';
import { useChange } from '~/core/data/useChange';
import { useAppContext } from '~/core/router';
import { confirmDestructive } from '~/core/widgets/confirmDestructive';
import { boostRepositoryProvider } from '~/data/providers/boostRepositoryProvider';
import type { BoostCampaign } from '~/domain/entities/BoostCampaign';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import type { BoostRepository } from '~/domain/repositories/BoostRepository';
import { boostStageOf } from '../boostStages';
import { campaignUpdatedText } from '../campaignUpdatedText';
import { cancelConfirmText, endingWords } from '../endingBoosts';
import { useCampaignEdit } from './openCampaignEdit';

export type BoostActions = ReturnType<typeof useBoostActions>;

/** Ends ads and corrects what they say, one at a time on the whole page. */
export function useBoostActions() {
  const context = useAppContext();
  const { saving, change } = useChange();
  const askCampaign = useCampaignEdit();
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
    const { id, metadata } = boost;
    if (saving || !metadata.campaign) return;
    const campaign = unsent.get(id) ?? metadata.campaign;
    const typed = await askCampaign({ ...boost, metadata: { campaign } });
    if (!typed || !context.mounted) return;
    const corrected = { ...campaign, previousPrice: undefined, ...typed };
    unsent.set(id, corrected);
    run(async (boosts) => {
      await boosts.updateCampaign(id, corrected);
      unsent.delete(id);
    }, campaignUpdatedText(boost));
  };

  return { busy: saving, cancel, editCampaign };
}
