/*
 * Shows a workshop its points and lets its owner exchange them for gifts. No balance is stored:
 * account adds it up from the ledger each time, so a gift is paid for by putting a negative entry
 * there. Both routes for redemptions pass the owner check after the membership check.
 */
import { api, body, type Call, data, member, once, onlyIf, own, refuse } from '../api.ts';
import { id, phone, text } from '../fields.ts';
import { now, sum } from '../figures.ts';
import type { PointRow } from '../seeds/rewards.ts';
import { nextId } from '../world.ts';

const SHIPPING = { shipping_name: text, shipping_phone: phone, shipping_address: text };

/**
 * Null means that the points count at once; a time that has come no longer holds them back.
 */
const isWaiting = ({ available_at }: PointRow) => available_at !== null && available_at > now();

const total = (entries: PointRow[]) => sum(entries.map(({ points }) => points));

function account(c: Call) {
  const ledger = own(c, c.var.world.points);
  // Entries of 100 and 50 with the 50 still waiting give a balance of 100. Spending has no waiting
  // time, so it lowers the balance immediately.
  const pending_items = ledger.filter(isWaiting);
  return {
    balance: total(ledger) - total(pending_items),
    ledger,
    pending: total(pending_items),
    next_release_at: pending_items.map(({ available_at }) => available_at).sort()[0] ?? null,
    pending_items,
  };
}

const owner = onlyIf(
  (c) => c.var.member.membership.is_owner,
  'Hediye taleplerini yalnızca işletme sahibi yönetebilir.',
);

export const rewards = api()
  .get('/rewards/points', member(), (c) => data(c, account(c)))
  .get('/rewards/shop', member(), (c) => data(c, c.var.world.rewardShop))
  .get('/rewards/redemptions', member(), owner, (c) => data(c, own(c, c.var.world.redemptions)))
  .post('/rewards/redemptions', member(), owner, once, async (c) => {
    const { points, redemptions, rewardShop } = c.var.world;
    const { item_id } = await body(c, { item_id: id });
    const gift = rewardShop.find((item) => item.is_active && item.id === item_id);
    // An inactive gift is refused like an unknown one. The destructuring relies on refuse not
    // returning.
    const { name, points_cost, requires_shipping } = gift ?? refuse(422, 'Bu hediye şu an verilmiyor.');
    // The address is demanded only for gifts that are shipped; otherwise this is false, and
    // spreading it below adds nothing.
    const shipping = requires_shipping && (await body(c, SHIPPING));
    // Stands before both writes, so a refusal leaves no trace. A balance equal to the cost is
    // enough.
    if (account(c).balance < points_cost) refuse(422, 'Puanınız bu hediyeye yetmiyor.');
    // Shared by the ledger entry and the redemption, which thus carry the same id and time.
    const record = { id: nextId(), business_id: c.var.member.business.id, created_at: now() };
    points.unshift({
      ...record,
      points: -points_cost,
      reason: 'redemption_spend',
      description: name,
      available_at: null,
    });
    const redemption = { ...shipping, ...record, item_name: name, points_spent: points_cost, status: 'pending' };
    redemptions.unshift(redemption);
    return data(c, redemption, 201);
  });
