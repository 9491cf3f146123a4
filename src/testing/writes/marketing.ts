import { ApiBoostRepository } from '~/data/api/ApiBoostRepository';
import { ApiCardRepository } from '~/data/api/ApiCardRepository';
import { ApiLoyaltyRepository } from '~/data/api/ApiLoyaltyRepository';
import { ApiRewardsRepository } from '~/data/api/ApiRewardsRepository';
import type { World } from '../../../backend/world';
import type { Writes } from './Writes';

const KEY = { idempotencyKey: 'k' };
/** Of a vehicle that is here for the fifth time. */
const DUE = '156';

const ads = new ApiBoostRepository();
const cards = new ApiCardRepository();
const loyalty = new ApiLoyaltyRepository();

const campaign = { title: 'Fren haftası', text: 'Balata bizden', moderationHidden: false };
const address = { name: 'Kemal Aydın', phone: '05321112233', address: 'Ümraniye' };
const cardOf = (vehicle: number, { cards: all }: World) =>
  `${all.find(({ vehicle_id }) => vehicle_id === vehicle)!.id}`;

function buyAd({ points }: World) {
  points[0] = { ...points[0]!, points: 5_000 };
  return ads.purchase({ packageCode: 'ana_sayfa_7', weeks: 1, ...KEY });
}

function endAd({ boosts }: World) {
  const [boost] = boosts;
  boost!.status = 'active';
  return ads.cancelBoost(`${boost!.id}`);
}

function startProgram({ loyaltyPrograms }: World) {
  const [first] = loyaltyPrograms;
  if (first) first.status = 'ended';
  const rule = { threshold: 3, rewardType: 'amount', rewardValue: 300, showOnProfile: false } as const;
  return loyalty.start('k', rule);
}

function takeBackReward({ loyaltyDiscounts }: World) {
  const given = { service_order_id: Number(DUE), vehicle_id: 1, program_id: 1, discount_try: 50, created_at: '' };
  loyaltyDiscounts.push({ ...given, id: 1, business_id: 1 });
  return loyalty.revert(DUE);
}

export const writes: Writes = {
  sets: {
    'BoostRepository.updateCampaign': () => ads.updateCampaign('1', campaign),
    'LoyaltyRepository.update': () => loyalty.update(1, { status: 'paused' }),
  },
  creates: {
    'BoostRepository.purchase': buyAd,
    'CardRepository.activate': () => cards.activate('RN-0001-0020', '20', KEY),
    'CardRepository.reissue': (world) => cards.reissue(cardOf(7, world), 'RN-0001-0020', KEY),
    'CardRepository.requestShipment': () => cards.requestShipment(25, address, KEY),
    'LoyaltyRepository.start': startProgram,
    'LoyaltyRepository.apply': () => loyalty.apply(DUE, 'k'),
    'RewardsRepository.createRedemption': () => new ApiRewardsRepository().createRedemption('4', {}, KEY),
  },
  takes: {
    'BoostRepository.startTrial': () => ads.startTrial(),
    'BoostRepository.cancelBoost': endAd,
    'CardRepository.revoke': (world) => cards.revoke('7', cardOf(7, world), 'lost'),
    'CardRepository.markReceived': () => cards.markReceived('2'),
    'LoyaltyRepository.end': () => loyalty.end(1),
    'LoyaltyRepository.revert': takeBackReward,
  },
};
