/*
 * Defines the intake questions and derives at most one filled-in checklist from each service
 * order. The answers follow from the order's id by remainders, so the same orders yield the same
 * checklists. Checklists refer to their template and its questions by text, so a label changed in
 * templates has to be changed in checklistOf too.
 */
import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';

type ChecklistRow = Row & { readonly service_order_id: number };

type Question = [label: string, field_type: string, is_required?: boolean, options?: string[]];

/**
 * Serves both as the choices of the fuel question and as the source of the seeded answer, so that
 * answer is always one of the choices.
 */
const FUEL = ['Boş', '1/4', '1/2', '3/4', 'Dolu'];

/**
 * The order of the keys matters: it gives the templates their ids 1 and 2, and checklistOf takes
 * the first key as the template it answers.
 */
const templates: Record<string, Question[]> = {
  'Araç kabul (standart)': [
    ['Kilometre', 'number', true],
    ['Yakıt seviyesi', 'select', true, FUEL],
    ['Ruhsat araçta', 'bool'],
    ['Yedek lastik var', 'bool'],
    ['Gösterge panelinde uyarı lambası', 'bool'],
    ['Araçta bırakılan eşyalar', 'text'],
  ],
  'Elektrik arızası kabulü': [
    ['Kilometre', 'number', true],
    ['Akü voltajı', 'number'],
    ['Arıza ne zaman oluyor?', 'select', true, ['Sürekli', 'Soğukken', 'Sıcakken', 'Arada bir']],
    ['Sonradan takılan cihaz var', 'bool'],
    ['Müşterinin anlattıkları', 'text', true],
  ],
};

/** Filled in for what was looked at, but for one vehicle in four. */
function checklistOf(order: OrderRow): ChecklistRow[] {
  if (order.status === 'received' || order.id % 4 === 0) return [];
  // Order 9 gets past the check above, as 9 % 4 is 1, and counts as damaged; it reads 46579 km and
  // FUEL[4], a full tank. Order 12 is a multiple of 3 as well but has already left as a multiple
  // of 4.
  const isDamaged = order.id % 3 === 0;
  // With one checklist per order at most, the order's id can serve as the checklist's id.
  return [
    {
      id: order.id,
      service_order_id: order.id,
      business_id: order.business_id,
      template_name: Object.keys(templates)[0],
      answers: [
        { label: 'Kilometre', value: String(40_000 + order.id * 731) },
        { label: 'Yakıt seviyesi', value: FUEL[order.id % FUEL.length] },
        { label: 'Ruhsat araçta', value: 'Evet' },
        { label: 'Yedek lastik var', value: isDamaged ? 'Hayır' : 'Evet' },
      ],
      damage_sketch: isDamaged ? [{ x: 0.82, y: 0.31, type: 'scratch', note: 'Ön tampon sağ köşe' }] : [],
      customer_signed: true,
      completed_at: order.intake_at,
    },
  ];
}

/** The demo workshop's questions at the door, and what was noted for its orders. */
export const intake = (serviceOrders: OrderRow[]) => ({
  intakeTemplates: Object.entries(templates).map(
    ([name, questions], i): Row => ({
      id: 1 + i,
      business_id: 1,
      name,
      items: questions.map(([label, field_type, is_required = false, options = []]) => ({
        label,
        field_type,
        is_required,
        options,
      })),
    }),
  ),
  intakeChecklists: serviceOrders.flatMap(checklistOf),
});
