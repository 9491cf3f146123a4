/*
 * Lists the hardware on sale and lets a workshop order it. Any member may see the products, while
 * devices and orders pass through the owner check as well. A new order goes into the same world
 * list that the orders route reads.
 */
import { api, body, data, member, once, onlyIf, own, refuse } from '../api.ts';
import { id, optional, phone, text, wholeBetween, words } from '../fields.ts';
import { now } from '../figures.ts';
import { find, nextId } from '../world.ts';

/** What stands in the workshop, and what it orders, is the owner's business alone. */
const owner = onlyIf((c) => c.var.member.membership.is_owner, 'Donanımı yalnızca işletme sahibi yönetebilir.');

/**
 * member() has to stand before owner, because the owner check reads c.var.member.
 */
export const hardware = api()
  .get('/hardware/products', member(), (c) => data(c, c.var.world.hardwareProducts))
  .get('/hardware/devices', member(), owner, (c) => data(c, own(c, c.var.world.devices)))
  .get('/hardware/orders', member(), owner, (c) => data(c, own(c, c.var.world.hardwareOrders)))
  .post('/hardware/orders', member(), owner, once, async (c) => {
    const { hardwareOrders, hardwareProducts } = c.var.world;
    const { product_id, quantity, ...shipping } = await body(c, {
      product_id: id,
      quantity: wholeBetween(1, 100),
      shipping_name: text,
      shipping_phone: phone,
      shipping_address: text,
      note: optional(words),
    });
    const product = find(hardwareProducts, product_id);
    // An unknown product and an inactive one get the same answer.
    if (!product?.is_active) refuse(422, 'Bu ürün şu an satışta değil.');
    // Name and total come from the stored product, not from the request: a price of 1250.50 and a
    // quantity of 2 give 2501.
    const order = {
      ...shipping,
      id: nextId(),
      business_id: c.var.member.business.id,
      product_name: product.name,
      quantity,
      status: 'pending',
      total_price_try: Number(product.price_try) * quantity,
      created_at: now(),
    };
    // Put in front, so a new order heads the list.
    hardwareOrders.unshift(order);
    return data(c, order, 201);
  });
