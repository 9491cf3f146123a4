/*
 * Serves three aids for the workshop's daily work: order templates, ready replies and the price
 * list of the work catalog. A template item holds at most a catalog id, a name and a quantity;
 * entryOf looks up the catalog entry at each use, so prices and availability follow the catalog of
 * the moment. applyTemplate is called from outside these routes with an order and writes to both
 * that order and the work items. Replies go through checkReply before they are stored, on creation
 * and on every edit.
 */
import { sumOf } from '../../src/core/utils/sumOf.ts';
import { api, body, type Call, can, data, member, ofOrder, orderOf, own, ownRecord, query, refuse } from '../api.ts';
import { amount, between, flag, id, listOf, oneOf, optional, text, textUpTo, wholeBetween } from '../fields.ts';
import type { OrderRow } from '../seeds/orders.ts';
import type { CatalogRow } from '../seeds/orderWork.ts';
import type { TemplateItem, TemplateRow } from '../seeds/workTools.ts';
import { find, nextId, remove } from '../world.ts';

const MOST_REPLIES = 10;
const KINDS = ['review_reply', 'quote_note', 'appointment_note'];

const TEMPLATE = {
  name: textUpTo(60),
  trade_key: optional(text),
  planned_work: optional(textUpTo(1000)),
  estimated_hours: optional(wholeBetween(1, 720)),
  items: listOf({
    work_catalog_item_id: optional(id),
    name: optional(textUpTo(120)),
    quantity: between(0.01, 9_999),
  }),
};
const REPLY = { kind: oneOf(KINDS), title: textUpTo(60), body: textUpTo(500) };

/**
 * A trade that is not listed here gets a null label in a template, while the price list leaves its
 * label out of the JSON.
 */
const tradeLabels: Record<string, string> = { mekanik: 'Mekanik', oto_elektrik: 'Oto elektrik' };

const entryOf = (c: Call, { work_catalog_item_id }: TemplateItem) =>
  find(c.var.world.workCatalog, work_catalog_item_id) as CatalogRow | undefined;

/**
 * An item without a catalog id is free text and is never gone. Only an id that no longer finds an
 * entry makes it so.
 */
const isGone = (c: Call, item: TemplateItem) => Boolean(item.work_catalog_item_id) && !entryOf(c, item);

/**
 * Takes the call first, so that the result can be handed straight to map. The available mark is
 * worked out for each answer and is not stored with the template.
 */
const showTemplate =
  (c: Call) =>
  ({ items, trade_key, ...template }: TemplateRow) => ({
    ...template,
    trade_key,
    trade_label: tradeLabels[trade_key ?? ''] ?? null,
    items: items.map((item) => ({ ...item, available: !isGone(c, item) })),
  });

const templateOf = (c: Call, templateId: unknown) =>
  ownRecord(c, c.var.world.orderTemplates, templateId, 'Şablon bulunamadı.') as TemplateRow;

/** Plans the work of a template for a new order, at the workshop's prices. Gives an account of it. */
export function applyTemplate(c: Call, order: OrderRow, templateId: number) {
  // Stands first, so that an unknown template is refused before the order or the work items are
  // touched.
  const template = templateOf(c, templateId);
  const { planned_work, estimated_hours, items } = template;
  // Counts plain hours from the intake, nights and weekends included: intake at 08:00 UTC with 24
  // hours gives 08:00 UTC on the next day. Without an estimate this is just the intake time, and
  // the next statement stores null instead of it.
  const inTime = Temporal.Instant.from(order.intake_at).add({ hours: estimated_hours ?? 0 });
  Object.assign(order, { planned_work, estimated_delivery_at: estimated_hours ? inTime.toString() : null });
  const planned = items.filter((item) => !isGone(c, item));
  const work = planned.map((item) => {
    const entry = entryOf(c, item);
    // Free text and entries without a price get null, not 0, and so does their total below. Work
    // that still has to be priced can thus be told from work that costs nothing.
    const unit_price = entry?.default_price ?? null;
    // The catalog's present name wins over the one saved in the template. The saved name serves
    // items of free text.
    return {
      id: nextId(),
      service_order_id: order.id,
      business_id: order.business_id,
      name: entry?.name ?? item.name,
      quantity: item.quantity,
      unit: null,
      unit_price,
      total: unit_price === null ? null : sumOf([unit_price * item.quantity]),
      status: 'planned',
      measurements: [],
    };
  });
  // The items are complete by now, each with its own id and the order's id and business, which is
  // how they belong to the order.
  c.var.world.workItems.push(...work);
  // An amount that was agreed on at the counter stays.
  order.labor_amount ||= sumOf(work.map(({ total }) => total ?? 0));
  // The two filters are opposites, so each template item is either created or listed as skipped:
  // of five items with one gone from the catalog, four are created and one is named here.
  return {
    id: template.id,
    name: template.name,
    items_created: planned.length,
    skipped: items.filter((item) => isGone(c, item)).map(({ name }) => ({ name, reason: 'kalem artık katalogda yok' })),
  };
}

/** Contact opens once the customer accepts the offer, not before. */
function checkReply({ kind, body }: { kind: string; body: string }): void {
  // Ten digits with at most one other character between neighbours count as a phone number, so
  // "0555 000 00 00" is refused while "1250 TL" passes. The other two kinds of reply may hold
  // contact details.
  if (kind === 'quote_note' && /@|https?:|(\d\D?){10}/.test(body)) {
    refuse(422, 'Teklif notunda telefon, e-posta ya da bağlantı olamaz.');
  }
}

/**
 * Renames default_price to price and drops vehicle_kinds from the answer. The workshop's own
 * minutes go before the platform's: null and 45 give 45.
 */
const showPrice = ({ default_price: price, vehicle_kinds: _, ...row }: CatalogRow) => ({
  ...row,
  price,
  trade_label: tradeLabels[row.trade_key],
  default_minutes: row.business_minutes ?? row.platform_minutes,
});

export const workTools = api()
  .get('/service-order-templates', member(), (c) => data(c, own(c, c.var.world.orderTemplates).map(showTemplate(c))))
  .post('/service-order-templates', member('workshop.manage'), async (c) => {
    // The id and the business are set after the spread, so they hold whatever the body contains.
    const template = { ...(await body(c, TEMPLATE)), id: nextId(), business_id: c.var.member.business.id };
    c.var.world.orderTemplates.push(template as unknown as TemplateRow);
    return data(c, { id: template.id }, 201);
  })
  .put('/service-order-templates/:id', member('workshop.manage'), async (c) => {
    const template = Object.assign(templateOf(c, c.req.param('id')), await body(c, TEMPLATE));
    return data(c, { id: template.id });
  })
  .delete('/service-order-templates/:id', member('workshop.manage'), (c) => {
    const { id } = templateOf(c, c.req.param('id'));
    remove(c.var.world, 'orderTemplates', id);
    return c.json({});
  })
  .post('/service-orders/:id/save-as-template', member('workshop.manage'), (c) => {
    // Stores nothing. The answer is a draft with id 0, which becomes a template only when it is
    // sent to the POST route for templates.
    const { planned_work, business_id } = orderOf(c);
    const items = ofOrder(c, c.var.world.workItems).map(({ name, quantity }) => {
      // A work item made by applyTemplate carries no catalog id, so the entry is found again by
      // its exact name. Without a match the id is null and the item goes on as free text.
      const entry = c.var.world.workCatalog.find((row) => row.name === name);
      return { work_catalog_item_id: entry?.id ?? null, name: String(name), quantity: Number(quantity) };
    });
    // 60 is the longest name that TEMPLATE accepts, so the draft can be posted back as it is. The
    // planned work itself is passed on uncut.
    const name = String(planned_work ?? '').slice(0, 60);
    return data(
      c,
      showTemplate(c)({
        id: 0,
        business_id,
        name,
        trade_key: null,
        planned_work: planned_work as string | null,
        estimated_hours: null,
        items,
      }),
    );
  })
  .get('/reply-templates', member(), (c) => {
    const { kind } = query(c, { kind: oneOf(KINDS) });
    const { replyTemplates, replyExamples } = c.var.world;
    return data(c, {
      items: own(c, replyTemplates).filter((row) => row.kind === kind),
      examples: replyExamples.filter((row) => row.kind === kind),
      max_per_kind: MOST_REPLIES,
      can_manage: can(c, 'workshop.manage'),
    });
  })
  .post('/reply-templates', member('workshop.manage'), async (c) => {
    const sent = await body(c, REPLY);
    checkReply(sent);
    const { replyTemplates } = c.var.world;
    // Counts the workshop's replies of the same kind only. With nine the tenth is still accepted;
    // with ten the next is refused.
    if (own(c, replyTemplates).filter(({ kind }) => kind === sent.kind).length >= MOST_REPLIES) {
      refuse(422, `Her türde en çok ${MOST_REPLIES} hazır cevap olabilir.`);
    }
    const template = { ...sent, id: nextId(), business_id: c.var.member.business.id };
    replyTemplates.push(template);
    return data(c, template, 201);
  })
  .put('/reply-templates/:id', member('workshop.manage'), async (c) => {
    const template = ownRecord(c, c.var.world.replyTemplates, c.req.param('id'), 'Hazır cevap bulunamadı.');
    const sent = await body(c, REPLY);
    // Repeated on an edit because the text or the kind may have changed: what was fine as a review
    // reply may not be as a quote note.
    checkReply(sent);
    return data(c, Object.assign(template, sent));
  })
  .delete('/reply-templates/:id', member('workshop.manage'), (c) => {
    const { id } = ownRecord(c, c.var.world.replyTemplates, c.req.param('id'), 'Hazır cevap bulunamadı.');
    remove(c.var.world, 'replyTemplates', id);
    return c.json({});
  })
  .get('/work-catalog/price-list', member(), (c) =>
    c.json({
      data: c.var.world.workCatalog.map(showPrice),
      meta: { can_see_prices: can(c, 'amounts.view'), can_edit: can(c, 'prices.edit') },
    }),
  )
  .put('/work-catalog/price-list', member('prices.edit'), async (c) => {
    // The right to edit prices is not enough alone; whoever sets them must also be allowed to see
    // amounts.
    if (!can(c, 'amounts.view')) refuse(403, 'Tutarları görme yetkiniz yok.');
    const { items } = await body(c, {
      items: listOf({
        id,
        price: optional(amount),
        default_minutes: optional(wholeBetween(1, 9_999)),
        is_hidden: optional(flag),
      }),
    });
    for (const sent of items) {
      const entry = find(c.var.world.workCatalog, sent.id) as CatalogRow | undefined;
      if (!entry) refuse(404, 'İş kalemi bulunamadı.');
      // Leaving the price out clears the workshop's own price.
      entry.business_price = sent.price ?? null;
      // Has to follow the line above, as it reads the new value. With a platform price of 500, a
      // sent 650 makes the default 650, and sending none brings it back to 500.
      entry.default_price = entry.business_price ?? entry.platform_price;
      entry.business_minutes = sent.default_minutes ?? null;
      // Unlike price and minutes, a missing mark keeps its old value instead of clearing it.
      entry.is_hidden = sent.is_hidden ?? entry.is_hidden;
    }
    return data(c, { saved: items.length });
  });
