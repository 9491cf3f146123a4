/*
 * Gives a page the two things a member can do to an existing ad: end it or correct its campaign
 * text. Both ask the member first and then go through `run`, which writes to the repository and
 * puts the returned ad into the cached list, so the page shows the new state without loading the
 * list again. They share one `useChange`, whose saving state is passed out as `busy`.
 */
import { useAppContext } from '~/core/router';
import { AppClock } from '~/core/utils/AppClock';
import { boostRepositoryProvider } from '~/data/providers/boostRepositoryProvider';
import type { BoostCampaign } from '~/domain/entities/BoostCampaign';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { MyBoosts } from '~/domain/entities/MyBoosts';
import type { BoostRepository } from '~/domain/repositories/BoostRepository';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { useChange } from '~/ui/saving/useChange';
import { showAppSheet } from '~/ui/showAppSheet';
import { myBoostsProvider } from '../boostProviders';
import { boostStageOf } from '../boostStages';
import { campaignUpdatedText } from '../campaignRules';
import { cancelConfirmText, endingWords } from '../endingBoosts';
import { CampaignEditSheet } from './CampaignEditSheet';

export type BoostActions = ReturnType<typeof useBoostActions>;

/** Ends ads and corrects what they say, one at a time on the whole page. */
export function useBoostActions() {
  const context = useAppContext();
  const { container } = context;
  const { saving, change } = useChange();

  const run = (action: (boosts: BoostRepository) => Promise<BusinessBoost>, done: string) => {
    const write = async () => {
      const boost = await action(container.read(boostRepositoryProvider));
      // Read after the request has finished, so the ad is merged into the list as it is by then
      // and not into an older copy. If the list has not been loaded there is nothing to merge
      // into, and the answer is left out of the cache.
      const { value: known } = container.read(myBoostsProvider);
      if (known) container.answer(myBoostsProvider, MyBoosts.withBoost(known, boost));
    };
    return change(write, { done });
  };

  const cancel = async (boost: BusinessBoost) => {
    // The words depend on the ad's stage now, before the question is put. The closing message
    // therefore matches what the member agreed to, even if the ad moves on to another stage
    // meanwhile.
    const { title, confirm, done } = endingWords[boostStageOf(boost, AppClock.now())];
    const agreed = await confirmDestructive(context, {
      title,
      message: <span data-key="boost-cancel-text">{cancelConfirmText(boost, AppClock.now())}</span>,
      label: confirm,
      dataKey: 'boost-cancel-confirm',
    });
    // The question may stay open for long; if the page has gone by the time it is answered,
    // nothing is cancelled.
    if (!agreed || !context.mounted) return;
    run((boosts) => boosts.cancelBoost(boost.id), done);
  };

  const editCampaign = async (boost: BusinessBoost) => {
    const business = container.read(currentBusinessProvider);
    const { campaign } = boost.metadata;
    if (!business || !campaign) return;
    const sheet = <CampaignEditSheet boost={boost} businessName={business.name} campaign={campaign} />;
    // The sheet receives the saving step as a callback, and the result of `run` is returned to it.
    // In `cancel`, by contrast, the question is already closed when saving starts.
    await showAppSheet<BoostCampaign>(context, sheet, (corrected) =>
      run((boosts) => boosts.updateCampaign(boost.id, corrected), campaignUpdatedText(boost, AppClock.now())),
    );
  };

  return { busy: saving, cancel, editCampaign };
}
