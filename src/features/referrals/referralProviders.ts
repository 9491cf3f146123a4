/*
 * Supplies the referral pages with their data from one repository: the rules, the workshop's
 * progress, its overview, its list of referrals and the summary for neighbours. The rules fall
 * back to built-in values, so the guide can always be drawn. The neighbour summary is fetched for
 * owners alone and is undefined for others.
 */
import { futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { attempt } from '~/core/utils/attempt';
import { referralRepositoryProvider } from '~/data/providers/referralRepositoryProvider';
import { ReferralRules } from '~/domain/entities/ReferralRules';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { ownData, workshopData } from '~/features/providers/serverData';

/** They hold for all workshops, and are known without the server. */
export const referralRulesProvider = futureProvider(
  async (ref) => {
    // A failed request ends here as a missing value instead of an error for the page.
    const rules = await attempt(() => ref.watch(referralRepositoryProvider).getRules(), 'Referral rules: ');
    return rules ?? ReferralRules.fromJson(undefined);
  },
  { name: 'referralRules' },
);

/**
 * How far the workshop is on its way to the next bonus.
 */
export const referralProgressProvider = ownData('referralProgress', referralRepositoryProvider, (referrals) =>
  referrals.getProgress(),
);

export const referralOverviewProvider = ownData('referralOverview', referralRepositoryProvider, (referrals) =>
  referrals.getOverview(),
);

export const referralsProvider = workshopData(
  'referrals',
  referralRepositoryProvider,
  (referrals) => referrals.getReferrals(),
  [],
);

/** For the owner only. */
export const vitrinReferralProvider = futureProvider(
  (ref) => {
    // The value is not used. Watching it makes the summary load again when the data version
    // changes.
    ref.watch(dataVersionProvider);
    // Holds the business itself or something falsy, not a plain true. Staff, a signed-out user and
    // an owner without a business get undefined, and no request is made.
    const isOwner = ref.watch(currentUserProvider)?.access.isOwner && ref.watch(currentBusinessProvider);
    return isOwner ? ref.watch(referralRepositoryProvider).getVitrinSummary() : undefined;
  },
  { name: 'vitrinReferral' },
);
