import { today } from '../figures.ts';
import type { Row } from '../world.ts';
import { customers } from './customers.ts';
import { vehicles } from './vehicles.ts';

export type OrderRow = Row & {
  readonly business_id: number;
  readonly vehicle_id: number;
  customer_id: number | null;
  status: string;
  intake_at: string;
  estimated_delivery_at: string | null;
  labor_amount: number;
  parts_amount: number;
  discount_amount: number;
  paid_amount: number;
  payment_status: string;
  payment_method: string | null;
  /** When the order entered each status. */
  stages: { status: string; at: string }[];
};

/** In the order in which they come. */
const FLOW = [
  'received',
  'inspection',
  'waiting_customer_approval',
  'waiting_parts',
  'in_progress',
  'ready',
  'delivered',
];

export const ORDER_STATUSES: readonly string[] = [...FLOW, 'canceled'];

const jobs = [
  {
    complaint: 'Periyodik bakım zamanı geldi',
    found: 'Yağ kararmış, hava filtresi tıkalı.',
    work: 'Yağ, filtre ve buji değişimi',
    parts: 'Motor yağı, yağ filtresi, hava filtresi, buji takımı',
    amounts: [1500, 2800],
  },
  {
    complaint: 'Frenden ses geliyor',
    found: 'Ön balatalar bitmiş, diskler çizilmiş.',
    work: 'Ön disk ve balata değişimi',
    parts: 'Ön fren diski (2), ön balata takımı',
    amounts: [1200, 3400],
  },
  {
    complaint: 'Sabahları marş basmıyor',
    found: 'Akü 9,8 volta düşüyor, şarj dinamosu sağlam.',
    work: 'Akü değişimi, şarj ölçümü',
    parts: 'Akü',
    amounts: [400, 3250],
  },
  {
    complaint: 'Çekişten düştü, yakıtı arttı',
    found: 'Hava akış sensörü yanlış değer veriyor.',
    work: 'Hava akış sensörü değişimi',
    parts: 'Hava akış sensörü',
    amounts: [900, 2100],
  },
  {
    complaint: 'Motor arıza lambası yanıyor',
    found: 'Arıza kodu P0135: oksijen sensörü ısıtıcısı.',
    work: 'Oksijen sensörü değişimi',
    parts: 'Oksijen sensörü',
    amounts: [800, 2400],
  },
  {
    complaint: 'Debriyaj kaçırıyor',
    found: 'Baskı ve balata aşınmış.',
    work: 'Debriyaj seti değişimi',
    parts: 'Debriyaj seti, bilya',
    amounts: [4500, 9800],
  },
  {
    complaint: 'Farlar zayıf yanıyor',
    found: 'Sol far soketi yanmış, şase zayıf.',
    work: 'Far tesisatı onarımı',
    parts: 'Far soketi, ampul (2)',
    amounts: [650, 450],
  },
] as const;

/** Who came today or is still here: how many days ago, and how far the work is. */
const openVisits: [daysAgo: number, status: string][] = [
  [6, 'canceled'],
  [4, 'waiting_parts'],
  [3, 'in_progress'],
  [2, 'waiting_customer_approval'],
  [2, 'ready'],
  [1, 'canceled'],
  [1, 'in_progress'],
  [1, 'ready'],
  [0, 'in_progress'],
  [0, 'inspection'],
  [0, 'received'],
];

/** How many vehicles came on one day after another, over and over. */
const rhythm = [1, 2, 0, 1, 1, 0, 1, 0, 2, 0, 1];
const PAST_DAYS = 62;

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;

function stagesUntil(status: string): string[] {
  if (status === 'canceled') return ['received', 'inspection', 'canceled'];
  return FLOW.slice(0, FLOW.indexOf(status) + 1).filter((stage) => stage === status || !stage.startsWith('waiting'));
}

/** Delivered work is paid, but for a few open accounts; who waits for parts has paid for them in advance. */
function payment(i: number, status: string, [labor, parts]: readonly [number, number]) {
  const method = ['cash', 'card', 'card', 'bank_transfer', 'mixed'][i % 5]!;
  if (status === 'waiting_parts') {
    return {
      paid_amount: parts,
      payment_status: 'partially_paid',
      payment_method: method,
      payment_note: 'Parça peşinatı',
    };
  }
  if (status !== 'delivered') return { paid_amount: 0, payment_status: 'unpaid', payment_method: null };
  if (i % 9 === 0) return { paid_amount: 0, payment_status: 'open_account', payment_method: null };
  if (i % 13 === 0) return { paid_amount: parts, payment_status: 'partially_paid', payment_method: method };
  return { paid_amount: labor + parts, payment_status: 'paid', payment_method: method };
}

/** Nine weeks of the demo workshop's job cards, up to today. */
export function orders(): { serviceOrders: OrderRow[] } {
  const now = Date.now();
  const midnight = today().toZonedDateTime('+03:00').epochMilliseconds;
  const { vehicles: fleet } = vehicles();
  const { customers: owners } = customers();

  const order = (i: number, daysAgo: number, status: string): OrderRow => {
    const vehicle = fleet[i % fleet.length]!;
    const owner = owners.find(({ id }) => id === vehicle.customer_id);
    const job = jobs[i % jobs.length]!;
    const day = midnight - daysAgo * DAY_MS;
    const intake = Math.min(day + (9 * 60 + ((i * 47) % 420)) * MINUTE_MS, now);
    const due = day + (1 + (i % 3)) * DAY_MS + 17 * 60 * MINUTE_MS;
    const left = Math.min(due, now);
    const at = (share: number) => new Date(intake + (left - intake) * share).toISOString();
    const stages = stagesUntil(status);
    const isDelivered = status === 'delivered';
    const isCanceled = status === 'canceled';
    const amounts = isCanceled ? ([0, 0] as const) : job.amounts;
    return {
      id: 100 + i,
      business_id: 1,
      vehicle_id: vehicle.id,
      customer_id: vehicle.customer_id,
      brought_by_name: owner ? null : 'Kadir Usta',
      brought_by_phone: owner ? null : '05325550190',
      owner_name: owner?.full_name ?? null,
      owner_phone: owner?.phone ?? null,
      delivered_to_name: isDelivered ? (owner?.full_name ?? 'Kadir Usta') : null,
      delivered_to_phone: isDelivered ? (owner?.phone ?? '05325550190') : null,
      status,
      intake_at: at(0),
      estimated_delivery_at: new Date(due).toISOString(),
      actual_delivery_at: isDelivered ? at(1) : null,
      problem_description: null,
      customer_complaint: job.complaint,
      initial_inspection_notes: status === 'received' ? null : job.found,
      planned_work: job.work,
      completed_work: isDelivered || status === 'ready' ? job.work : null,
      changed_parts: isDelivered || status === 'ready' ? job.parts : null,
      parts_to_change: isDelivered || status === 'ready' || isCanceled ? null : job.parts,
      internal_notes: isCanceled ? 'Müşteri fiyatı yüksek buldu, aracı aldı.' : null,
      customer_visible_notes: isDelivered ? 'Yapılan işlemler 6 ay garantilidir.' : null,
      labor_amount: amounts[0],
      parts_amount: amounts[1],
      discount_amount: 0,
      payment_note: null,
      ...payment(i, status, amounts),
      delivery_note: null,
      shared_history_excluded: i % 20 === 7,
      shared_history_pool: i % 20 === 7 ? 'hidden' : 'joins',
      photo_consent: i % 4 === 1,
      board_hidden: false,
      loyalty: null,
      stages: stages.map((stage, step) => ({ status: stage, at: at(step / Math.max(1, stages.length - 1)) })),
    };
  };

  const visits = [...openVisits];
  for (let daysAgo = 1; daysAgo <= PAST_DAYS; daysAgo++) {
    for (let n = rhythm[daysAgo % rhythm.length]!; n > 0; n--) visits.unshift([daysAgo, 'delivered']);
  }
  return { serviceOrders: visits.map(([daysAgo, status], i) => order(i, daysAgo, status)) };
}
