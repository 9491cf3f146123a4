/*
 * Lists writes of the review and referral repositories by their kind. `createInvite` takes the
 * first delivered service order from the world and throws when there is none; the other entries do
 * not look at the world.
 */
import { ApiReferralRepository } from '~/data/api/ApiReferralRepository';
import { ApiReviewRepository } from '~/data/api/ApiReviewRepository';
import type { Writes } from './Writes';

const reviews = new ApiReviewRepository();

export const writes: Writes = {
  asks: {
    'ReviewRepository.rotateOpenLink': () => reviews.rotateOpenLink(),
    'ReviewRepository.createInvite': ({ serviceOrders }) =>
      reviews.createInvite(`${serviceOrders.find(({ status }) => status === 'delivered')!.id}`),
  },
  sets: {
    'ReviewRepository.reply': () => reviews.reply('1', 'Teşekkürler.'),
  },
  takes: {
    'ReviewRepository.report': () => reviews.report('1', 'fake', ''),
    'ReferralRepository.applyReferralCode': () => new ApiReferralRepository().applyReferralCode('YILDIZ34'),
  },
};
