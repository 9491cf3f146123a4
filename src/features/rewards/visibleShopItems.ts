import type { RewardShopItem } from '~/domain/entities/RewardShopItem';

const DIGITAL = ['paket', 'capacity'];

/** A plan or a capacity of the platform, which the app does not hand out. */
export const isDigitalShopItem = ({ giftPlan, category }: RewardShopItem): boolean =>
  giftPlan !== undefined || DIGITAL.includes(category);

export const visibleShopItems = (items: readonly RewardShopItem[]): RewardShopItem[] =>
  items.filter((item) => !isDigitalShopItem(item));
