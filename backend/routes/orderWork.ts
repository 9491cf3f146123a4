import { sumOf } from '../../src/core/utils/sumOf.ts';
import {
  addToOrder,
  api,
  body,
  type Call,
  changes,
  data,
  member,
  ofOrder,
  orderOf,
  ownRecord,
  refuse,
} from '../api.ts';
import { amount, anything, between, flag, id, listOf, optional, text } from '../fields.ts';
import { paymentStatus, revenueOf, settle } from '../orderAmounts.ts';
import type { PartRow } from '../seeds/orderOps.ts';
import type { WorkItemRow } from '../seeds/orderWork.ts';
import { find } from '../world.ts';
import { among, changeStatus, isSold } from './orderOps.ts';

const WORK = { open: ['planned', 'in_progress'], closed: ['done', 'cancelled'] };
const labels: Record<string, string> = {
  planned: 'Planlandı',
  in_progress: 'Yapılıyor',
  done: 'Tamamlandı',
  cancelled: 'İptal edildi',
};

const showItem = (item: WorkItemRow) => ({ ...item, status_label: labels[item.status] });

function profitability(c: Call) {
  const parts = ofOrder(c, c.var.world.orderParts).filter(isSold);
  const totalOf = (price: 'purchase_price' | 'sale_price') =>
    sumOf(parts.map((part: PartRow) => (part[price] ?? 0) * part.quantity));
  const order_total = revenueOf(orderOf(c));
  const parts_purchase_total = totalOf('purchase_price');
  return {
    order_total,
    parts_purchase_total,
    parts_sale_total: totalOf('sale_price'),
    estimated_profit: sumOf([order_total, -parts_purchase_total]),
  };
}

export function deliveryReadiness(c: Call) {
  const { world, member } = c.var;
  const isOpen = ({ status }: { status: string }) =>
    !['done', 'cancelled', 'completed', 'installed', 'returned', 'canceled'].includes(status);
  const checks = [
    { label: 'Kabul formu dolduruldu', ok: ofOrder(c, world.intakeChecklists).length > 0, blocking: false },
    { label: 'İş kalemleri tamamlandı', ok: !ofOrder(c, world.workItems).some(isOpen), blocking: true },
    { label: 'Görevler kapandı', ok: !ofOrder(c, world.orderTasks).some(isOpen), blocking: true },
    { label: 'Parçalar takıldı', ok: !ofOrder(c, world.orderParts).some(isOpen), blocking: true },
    // Also for a canceled order: once the vehicle is delivered, it is an order again.
    { label: 'Ödeme alındı', ok: paymentStatus({ ...orderOf(c), status: 'delivered' }) === 'paid', blocking: false },
  ];
  const ready = checks.every(({ ok, blocking }) => ok || !blocking);
  return { checks, ready, strict_mode: member.business.strict_delivery === true };
}

export const orderWork = api()
  .get('/service-orders/:id/work-items', member(), (c) => data(c, ofOrder(c, c.var.world.workItems).map(showItem)))
  .post('/service-orders/:id/work-items', member('work_items.manage'), async (c) => {
    const { work_catalog_item_id, quantity, ...sent } = await body(c, {
      work_catalog_item_id: optional(id),
      name: optional(text),
      quantity: between(0.01, 9_999),
      unit_price: optional(amount),
    });
    const entry = find(c.var.world.workCatalog, work_catalog_item_id);
    const name = sent.name ?? entry?.name ?? refuse(422, 'Kalem adı yazın.');
    const unit_price = sent.unit_price ?? (entry?.default_price as number | null | undefined) ?? null;
    const total = unit_price === null ? null : sumOf([unit_price * quantity]);
    const fields = { name, quantity, unit: null, unit_price, total, status: 'planned', measurements: [] };
    return data(c, showItem(addToOrder(c, c.var.world.workItems, fields)), 201);
  })
  .put('/work-items/:id', member('work_items.manage'), async (c) => {
    const item = ownRecord(c, c.var.world.workItems, c.req.param('id'), 'İş kalemi bulunamadı.');
    const { status, measurements } = await changes(c, {
      status: among(WORK),
      measurements: listOf({ code: text, value: optional(anything), share: flag }),
    });
    if (status) changeStatus(item, status, WORK);
    if (measurements) item.measurements = measurements;
    return data(c, showItem(item));
  })
  .post('/service-orders/:id/apply-work-total', member('payments.edit'), (c) => {
    const items = ofOrder(c, c.var.world.workItems).filter(({ status }) => status !== 'cancelled');
    const labor_amount = sumOf(items.map(({ total }) => total ?? 0));
    settle(Object.assign(orderOf(c), { labor_amount }));
    return data(c, { labor_amount });
  })
  .get('/work-catalog', member(), (c) =>
    data(
      c,
      c.var.world.workCatalog.filter(({ is_hidden }) => !is_hidden),
    ),
  )
  .get('/service-orders/:id/profitability', member('amounts.view'), (c) => data(c, profitability(c)))
  .get('/service-orders/:id/delivery-readiness', member(), (c) => data(c, deliveryReadiness(c)));
