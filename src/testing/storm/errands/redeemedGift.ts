import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { rewardPointsProvider, rewardShopProvider } from '~/features/providers/rewards';
import { giftRequestsProvider, giveUpGift, requestGift } from '~/features/rewards/giftRequestsProvider';
import { visibleShopItems } from '~/features/rewards/visibleShopItems';
import type { Day } from '../Day';
import type { Errand } from '../Errand';
import { GaveUp, type Page } from '../Page';
import { perDay } from '../perDay';

/** One gift that the owner wants, however often it has to be asked for. */
interface Wish {
  readonly itemName: string;
  /** What was typed at each attempt: no two of the day are the same. */
  readonly recipients: string[];
  isTold: boolean;
}

/** The first errand of the day finds enough points for all of them. */
const wishesOf = perDay(({ world: { points } }): Wish[] => {
  points.unshift({ ...points[0]!, id: -1, points: 50_000, available_at: null });
  return [];
});

/** The one that the app goes on with, or that the member has not heard about; else another. */
function wishFor(page: Page, itemId: string, itemName: string): Wish {
  const { day } = page;
  const wishes = wishesOf(day);
  const begun = page.read(giftRequestsProvider).find((request) => request.itemId === itemId);
  const open = wishes.filter((wish) => wish.itemName === itemName && !wish.isTold);
  const known = open.find(({ recipients }) => recipients.includes(begun?.shipping.shippingName ?? ''));
  if (open[0]) return known ?? open[0];
  const wish: Wish = { itemName, recipients: [], isTold: false };
  wishes.push(wish);
  return wish;
}

const madeOf = (day: Day, { recipients }: Wish) =>
  day.world.redemptions.filter((row) => recipients.includes(String(row.shipping_name)));

function check(day: Day): void {
  for (const wish of wishesOf(day)) {
    const { itemName, recipients, isTold } = wish;
    const made = madeOf(day, wish);
    const gift = `${itemName} for ${recipients.join(', ')}`;
    if (made.length > 1) day.ledger.report('doubled', `${gift} is there ${made.length} times`);
    if (isTold && made.length === 0) day.ledger.report('lost', `${gift} was announced, and is not there`);
  }
}

/** Spends the workshop's points, or goes on with a gift of which nobody knows whether it was asked for. */
const errand: Errand = {
  path: '/rewards/shop',
  weight: 2,
  async play(page) {
    const { day, context } = page;
    if (!page.read(currentUserProvider)?.access.isOwner) throw new GaveUp();
    const item = day.dice.pick(
      visibleShopItems(await page.load(rewardShopProvider)).filter((gift) => gift.requiresShipping),
    );
    await page.load(rewardPointsProvider);
    const requests = page.read(giftRequestsProvider.controller);
    await requests.loaded;
    // Until then the page takes no taps.
    while (requests.state.some(({ sending }) => sending)) await page.pause(1, 5);
    await page.goOn();
    const find = () => requests.state.find(({ itemId }) => itemId === item.id);
    await page.save(async () => {
      const begun = find();
      if (begun?.isUnanswered && day.dice.chance(0.5)) {
        day.note(`gives up ${item.name}`);
        await giveUpGift(context, begun);
        // It is on its way.
        if (!find()) return;
      }
      const shippingName = page.text('Alıcı');
      // An earlier attempt may have turned out to be on its way: then this is another gift.
      const wish = wishFor(page, item.id, item.name);
      wish.recipients.push(shippingName);
      day.note(`wants ${item.name} for ${shippingName}`);
      await requestGift(context, item, { shippingName, shippingPhone: '05321112233', shippingAddress: 'Dudullu' });
    });
  },
  reads(words, day) {
    const untold = wishesOf(day).filter(({ isTold }) => !isTold);
    const made = untold.findLast(({ itemName }) => words.startsWith(`${itemName} talebi oluşturuldu`));
    if (made) made.isTold = true;
    // The list of gifts then shows which of them are there.
    if (words.includes('az önce istenmiş olabilir')) {
      for (const wish of untold) wish.isTold = madeOf(day, wish).length > 0;
    }
    check(day);
  },
  async finish(_, day) {
    check(day);
  },
};
export default errand;
