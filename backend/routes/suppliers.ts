/*
 * Lets a business search the products of parts suppliers, compare their offers and send orders. A
 * product row belongs to one supplier; search gathers rows by part number into groups, while the
 * list of one supplier shows each product with the offers of the others beside it. An order starts
 * as submitted, with lines and total worked out here, and move takes it on to cancelled or
 * picked_up. All routes need the network capability, and those that write also need the right to
 * manage vehicles.
 */
import { sumOf } from '../../src/core/utils/sumOf.ts';
import { api, body, type Call, can, data, member, once, onlyIf, own, ownRecord, query, refuse } from '../api.ts';
import { id, listOf, oneOf, optional, textUpTo, wholeBetween } from '../fields.ts';
import { now } from '../figures.ts';
import {
  orderLine,
  type SupplierOrderLineRow,
  type SupplierOrderRow,
  type SupplierProductRow,
  type SupplierRow,
} from '../seeds/suppliers.ts';
import { nextId } from '../world.ts';

const PER_PAGE = 15;
const MOST_GROUPS = 20;
const MOST_LINES = 50;

/** By what the workshop may still do. */
const CANCELLABLE = ['submitted', 'accepted'];
/**
 * An order that is ready is in neither list: it still counts as open but can no longer be
 * cancelled.
 */
const OVER = ['rejected', 'picked_up', 'cancelled'];

/** Open to the workshops that take part. */
const network = onlyIf(
  (c) => Object(c.var.member.business.platform_capabilities).supplier_network,
  'Parçacı ağı işletmenizde açık değil.',
);

/** Letters and digits only, as in "fr1040": "FR-1040" and "fr 1040" are one part. */
const normalized = (text: string) =>
  text
    .toLocaleLowerCase('tr')
    .replaceAll('ı', 'i')
    .normalize('NFD')
    .replace(/[^a-z0-9]/g, '');

/** Each word is in there somewhere. */
function matches(product: SupplierProductRow, typed: string): boolean {
  const { part_number, name, brand, compatible_vehicles } = product;
  // The fields are joined before they are normalized, so the spaces between them vanish as well.
  // The dotless ı has to be replaced by hand because NFD does not split it, and it would otherwise
  // be stripped.
  const text = normalized([part_number, name, brand, compatible_vehicles].join(' '));
  // Words may come in any order: "fren FR-1040" looks for "fren" and for "fr1040". An empty query
  // splits into one empty word, which every text includes, so it lists everything.
  return typed.split(/\s+/).every((word) => text.includes(normalized(word)));
}

const proximity = (c: Call, { city, district }: SupplierRow): string => {
  const { business } = c.var.member;
  // The city is compared first, so a district of the same name in another city still gives nearby.
  if (city !== business.city) return 'nearby';
  return district === business.district ? 'same_district' : 'same_city';
};

const productsOf = (c: Call, supplier: SupplierRow): SupplierProductRow[] =>
  c.var.world.supplierProducts.filter(({ supplier_id }) => supplier_id === supplier.id);

const showSupplier = (c: Call, supplier: SupplierRow) => ({
  ...supplier,
  proximity: proximity(c, supplier),
  product_count: productsOf(c, supplier).length,
});

function supplierOf(c: Call, supplierId: unknown): SupplierRow {
  // The id comes as text from an address and as a number from a row or a body, hence the
  // comparison as strings.
  const found = c.var.world.suppliers.find((supplier) => String(supplier.id) === String(supplierId));
  return found ?? refuse(404, 'Parçacı bulunamadı.');
}

const byPrice = (a: { price_try: number }, b: { price_try: number }) => a.price_try - b.price_try;

/**
 * The id goes out as product_id, the name under which an order asks for it.
 */
function offer(c: Call, { id: product_id, ...product }: SupplierProductRow) {
  const supplier = supplierOf(c, product.supplier_id);
  return {
    ...product,
    product_id,
    supplier_name: supplier.name,
    distance_km: supplier.distance_km,
    proximity: proximity(c, supplier),
  };
}

function group(c: Call, products: readonly SupplierProductRow[]) {
  // Sorted by price, so the first offer gives the minimum and the last the maximum. Name and brand
  // come from the first product as passed in, which need not be the cheapest. Sorting touches only
  // the new array that map made.
  const offers = products.map((product) => offer(c, product)).sort(byPrice);
  const [first] = products;
  return {
    part_number: first?.part_number,
    part_number_normalized: normalized(first?.part_number ?? ''),
    name: first?.name,
    brand: first?.brand,
    offer_count: offers.length,
    min_price_try: offers[0]?.price_try,
    max_price_try: offers.at(-1)?.price_try,
    offers,
  };
}

function showProduct(c: Call, product: SupplierProductRow) {
  const { supplierProducts } = c.var.world;
  // Rivals are other suppliers with exactly the same part_number; unlike in search, the spelling
  // is not normalized here.
  const others = supplierProducts.filter(
    ({ part_number, supplier_id }) => part_number === product.part_number && supplier_id !== product.supplier_id,
  );
  return { ...product, comparisons: others.map((other) => offer(c, other)).sort(byPrice) };
}

function pageOf<T, Shown>(rows: readonly T[], page: number, show: (row: T) => Shown) {
  // With 31 rows there are 3 pages and the last holds one row. No rows still make one page, and a
  // page past the end gives empty data with the true total.
  const meta = { current_page: page, last_page: Math.max(1, Math.ceil(rows.length / PER_PAGE)), total: rows.length };
  return { data: rows.slice((page - 1) * PER_PAGE, page * PER_PAGE).map(show), meta };
}

const PAGE = optional(wholeBetween(1, 10_000));

/**
 * The two flags combine the caller's right with the status, so the same order can look different
 * to two members. Order 42 gets the reference PRC-000042.
 */
const showOrder = (c: Call) => (order: SupplierOrderRow) => ({
  ...order,
  reference: `PRC-${String(order.id).padStart(6, '0')}`,
  item_count: order.items.length,
  can_cancel: can(c, 'vehicles.manage') && CANCELLABLE.includes(order.status),
  can_mark_picked_up: can(c, 'vehicles.manage') && order.status === 'ready',
  supplier: supplierOf(c, order.supplier_id),
});

/**
 * The keys are also the values that the status parameter of the list accepts, so a new entry here
 * becomes a new filter.
 */
const isListed: Readonly<Record<string, (status: string) => boolean>> = {
  open: (status) => !OVER.includes(status),
  closed: (status) => OVER.includes(status),
  all: () => true,
};

const orderOf = (c: Call): SupplierOrderRow =>
  ownRecord(c, c.var.world.supplierOrders, c.req.param('id'), 'Parça talebi bulunamadı.');

function move(c: Call, to: 'cancelled' | 'picked_up', from: readonly string[], message: string, changes: object) {
  const order = orderOf(c);
  // The status is checked at the moment of the change. A second cancel gets a 409, because
  // cancelled is not among the states it may start from.
  if (!from.includes(order.status)) refuse(409, 'Talebin durumu değişti.');
  // The status is written after the other changes, so they cannot override it.
  Object.assign(order, changes, { status: to });
  return c.json({ message, data: showOrder(c)(order) });
}

/**
 * Finds ten or more digits, with or without spaces and hyphens between them, or a plate such as
 * "34 ABC 123" in capital letters.
 */
const PERSONAL = /(\d[\s-]*){10,}|\b\d{2}\s*[A-Z]{1,3}\s*\d{2,4}\b/;

/** The lines of an order at today's prices; whatever the supplier does not have is refused by name. */
function linesOf(c: Call, supplier: SupplierRow, wanted: readonly { product_id: number; quantity: number }[]) {
  const lines: SupplierOrderLineRow[] = [];
  // Problems are collected over all the lines, so one refusal names everything that has to be
  // corrected.
  const errors: string[] = [];
  for (const { product_id, quantity } of wanted) {
    // Looks only among this supplier's products, so an id that belongs to another supplier counts
    // as not listed.
    const product = productsOf(c, supplier).find((row) => row.id === product_id);
    if (!product) errors.push('Bir kalem artık bu parçacının listesinde değil.');
    else if (product.stock_qty < quantity) errors.push(`${product.name}: stokta ${product.stock_qty} adet var.`);
    else lines.push(orderLine(product, quantity));
  }
  if (errors.length > 0) refuse(422, 'Bazı kalemler hazırlanamıyor.', { errors: { items: errors } });
  return lines;
}

export const suppliers = api()
  .get('/parts-suppliers', member(), network, (c) => {
    const { city, district } = c.var.member.business;
    // toSorted makes a copy, which leaves the order of the suppliers in the world alone.
    const near = c.var.world.suppliers.toSorted((a, b) => a.distance_km - b.distance_km);
    const meta = { has_location: true, business_city: city, business_district: district };
    return c.json({ data: near.map((supplier) => showSupplier(c, supplier)), meta });
  })
  .get('/parts-suppliers/search', member(), network, (c) => {
    const { q } = query(c, { q: textUpTo(100) });
    const found = c.var.world.supplierProducts.filter((product) => matches(product, q.trim()));
    // The set keeps the numbers in the order they were found, and the first 20 become groups. The
    // limit is on groups; the offers within a group are not cut.
    const numbers = [...new Set(found.map(({ part_number }) => part_number))].slice(0, MOST_GROUPS);
    return data(
      c,
      numbers.map((number) =>
        group(
          c,
          found.filter(({ part_number }) => part_number === number),
        ),
      ),
    );
  })
  .get('/parts-suppliers/:id', member(), network, (c) => data(c, showSupplier(c, supplierOf(c, c.req.param('id')))))
  .get('/parts-suppliers/:id/products', member(), network, (c) => {
    const supplier = supplierOf(c, c.req.param('id'));
    const { q, page } = query(c, { q: optional(textUpTo(100)), page: PAGE });
    const found = productsOf(c, supplier).filter((product) => matches(product, (q ?? '').trim()));
    return c.json({
      ...pageOf(found, page ?? 1, (product) => showProduct(c, product)),
      supplier: showSupplier(c, supplier),
    });
  })
  .get('/supplier-orders', member(), network, (c) => {
    const { status, page } = query(c, { status: optional(oneOf(Object.keys(isListed))), page: PAGE });
    const listed = own(c, c.var.world.supplierOrders).filter((order) => isListed[status ?? 'all']?.(order.status));
    return c.json(pageOf(listed, page ?? 1, showOrder(c)));
  })
  .post('/supplier-orders', member('vehicles.manage'), network, once, async (c) => {
    const { supplier_id, items, note, payment_method } = await body(c, {
      supplier_id: id,
      payment_method: oneOf(['cash', 'card', 'transfer']),
      note: optional(textUpTo(500)),
      items: listOf({ product_id: id, quantity: wholeBetween(1, 999) }),
    });
    // Checked here rather than by the field rules, so that the answer carries its message under
    // items.
    if (items.length === 0 || items.length > MOST_LINES) {
      refuse(422, 'Talep gönderilemedi.', {
        errors: { items: [`Bir talepte 1 ile ${MOST_LINES} arasında kalem olur.`] },
      });
    }
    if (PERSONAL.test(note ?? '')) {
      refuse(422, 'Talep gönderilemedi.', { errors: { note: ['Nota plaka ya da telefon yazmayın.'] } });
    }
    // The body gives only products and quantities; prices come from the supplier's rows. Nothing
    // has been stored up to here, so any refusal above or in linesOf leaves no trace.
    const lines = linesOf(c, supplierOf(c, supplier_id), items);
    const order: SupplierOrderRow = {
      id: nextId(),
      business_id: c.var.member.business.id,
      supplier_id,
      status: 'submitted',
      payment_method,
      note: note ?? null,
      items: lines,
      total_try: sumOf(lines.map(({ line_total_try }) => line_total_try)),
      created_at: now(),
    };
    // Put at the front, so the list, which keeps this order, shows the newest first.
    c.var.world.supplierOrders.unshift(order);
    return c.json({ message: 'Talebiniz parçacıya gönderildi.', data: showOrder(c)(order) }, 201);
  })
  .get('/supplier-orders/:id', member(), network, (c) => data(c, showOrder(c)(orderOf(c))))
  .post('/supplier-orders/:id/cancel', member('vehicles.manage'), network, (c) =>
    move(c, 'cancelled', CANCELLABLE, 'Talep iptal edildi.', { cancelled_at: now(), cancelled_by: 'business' }),
  )
  .post('/supplier-orders/:id/picked-up', member('vehicles.manage'), network, (c) =>
    move(c, 'picked_up', ['ready'], 'Teslim alındı olarak işaretlendi.', { picked_up_at: now() }),
  );
