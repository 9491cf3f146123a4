/*
 * Puts parts of one supplier into the cart and orders them, or takes up a group that is still in
 * the cart. The ledger's expectation is made while the cart is filled, before anything is sent,
 * and is kept under the request object of that supplier. A later visit finds it through requestTo,
 * which has to return the same object again. Repeated and double presses thus share one
 * expectation.
 */
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { canOrderParts } from '~/features/parts_suppliers/canOrderParts';
import { groupSupplierCart, type SupplierCartGroup } from '~/features/parts_suppliers/groupSupplierCart';
import { SupplierCartLine } from '~/features/parts_suppliers/SupplierCartLine';
import type { SupplierRequest } from '~/features/parts_suppliers/SupplierRequest';
import { sendSupplierRequest } from '~/features/parts_suppliers/sendSupplierRequest';
import { supplierCartProvider } from '~/features/parts_suppliers/supplierCartProvider';
import { partsSearchProvider } from '~/features/parts_suppliers/supplierProviders';
import type { Errand } from '../Errand';
import type { Wanted } from '../Ledger';
import { GaveUp, type Page } from '../Page';

/** What is to come of the lines that the app holds for a supplier. */
const wishes = new WeakMap<SupplierRequest, Wanted>();

const cartOf = (page: Page) => page.read(supplierCartProvider.controller);

/** Some pieces of one part, of a supplier of whom nothing is wanted yet. */
async function fillCart(page: Page): Promise<SupplierCartGroup> {
  const { dice, ledger } = page.day;
  const parts = await page.load(partsSearchProvider(dice.pick(['fren', 'filtre', 'buji', 'amortisör'])));
  const cart = cartOf(page);
  // A supplier already in the cart has an expectation with a fixed total, which further pieces
  // would make wrong.
  const isNew = (id: number) => !cart.state.some(({ supplierId }) => supplierId === id);
  const offers = parts.flatMap((part) => part.offers).filter(({ supplierId, stock }) => stock > 0 && isNew(supplierId));
  if (offers.length === 0) throw new GaveUp();
  const offer = dice.pick(offers);
  for (let pieces = dice.between(1, 3); pieces > 0; pieces--) cart.add(SupplierCartLine.fromOffer(offer));

  // Grouped after the last piece is added, so that the expected total covers them all.
  const group = groupSupplierCart(cart.state).find(({ supplierId }) => supplierId === offer.supplierId)!;
  const request = cart.requestTo(group.supplierId);
  request.note.text = page.text('Parça');
  request.choosePayment('cash');
  const { supplierId: supplier_id, total: total_try } = group;
  wishes.set(
    request,
    ledger.want({ table: 'supplierOrders', fields: { note: request.note.text, supplier_id, total_try } }),
  );
  return group;
}

/** Orders parts, or goes on with an order of which nobody knows whether it has arrived. */
const errand: Errand = {
  path: '/parts-suppliers/cart',
  weight: 2,
  async play(page) {
    const { dice, ledger } = page.day;
    if (!canOrderParts(page.read(currentUserProvider))) throw new GaveUp();
    const left = groupSupplierCart(cartOf(page).state);
    // A group left in the cart is taken up four times in five; otherwise, and whenever the cart is
    // empty, another supplier is added.
    const group = left.length > 0 && dice.chance(0.8) ? dice.pick(left) : await fillCart(page);
    const wanted = wishes.get(cartOf(page).requestTo(group.supplierId))!;
    const press = async () => {
      if (await sendSupplierRequest(page.context, group)) ledger.told(wanted);
    };
    for (let tries = 1; tries <= 3 && !wanted.isTold; tries++) {
      page.day.note(`orders "${wanted.fields.note}"`);
      const sent = Promise.all(dice.chance(0.2) ? [press(), press()] : [press()]);
      // Leaves without waiting for the answer. A press may still tell the ledger afterwards, and a
      // group that stays in the cart can be taken up later with the same wish.
      if (dice.chance(0.25)) {
        await page.pause(0, 3);
        return page.leave();
      }
      await sent;
      await page.pause(1, 20);
      await page.goOn();
    }
  },
};
export default errand;
