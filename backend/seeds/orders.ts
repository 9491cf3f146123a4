/*
 * Generates the job cards from a list of visits: delivered ones laid out by a rhythm, then a fixed
 * list of open and canceled ones. The position i of a visit picks its vehicle, job, payment and
 * remark and spreads its times without random numbers, so a card keeps its content from run to
 * run. Inserting a visit shifts i for those behind it and changes their cards. Other seeds read
 * status, stages and amounts together, so these have to agree.
 */
import { ago, isClosed, nextAt } from '../figures.ts';
import type { Row } from '../Row.ts';
import { customers } from './customers.ts';
import { vehicles } from './vehicles.ts';

export type OrderRow = Row & {
  readonly business_id: number;
  readonly vehicle_id: number;
  customer_id: number | null;
  status: string;
  intake_at: string;
  estimated_delivery_at: string | null;
  actual_delivery_at: string | null;
  labor_amount: number;
  parts_amount: number;
  discount_amount: number;
  paid_amount: number;
  payment_status: string;
  /**
   * Null as long as nothing has been paid.
   */
  payment_method: string | null;
  /** Of the link with which its customer follows it. */
  tracking_token?: string | null;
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

/**
 * Canceled stays outside FLOW, because stagesUntil cuts FLOW by position and canceling is no step
 * after delivery.
 */
export const ORDER_STATUSES: readonly string[] = [...FLOW, 'canceled'];

interface Job {
  readonly complaint: string;
  readonly found: string;
  readonly work: string;
  readonly parts: string;
  /** Labour and parts. */
  readonly amounts: readonly [number, number];
}

/**
 * Picked by i modulo the length, so a job added here changes which one an order gets. partsOf
 * splits the parts at a comma and a space and reads a number in brackets as the count.
 */
const carJobs: readonly Job[] = [
  {
    complaint: 'Frenden ses geliyor',
    found: 'Ön balatalar bitmiş, diskler çizilmiş.',
    work: 'Ön disk ve balata değişimi',
    parts: 'Ön fren diski (2), ön balata takımı',
    amounts: [1200, 3400],
  },
  {
    complaint: 'Periyodik bakım zamanı geldi',
    found: 'Yağ kararmış, hava filtresi tıkalı.',
    work: 'Yağ, filtre ve buji değişimi',
    parts: 'Motor yağı, yağ filtresi, hava filtresi, buji takımı',
    amounts: [1500, 2800],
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
  {
    complaint: 'Kasislerde önden vuruyor',
    found: 'Sağ z rotu ve salıncak burçları boşluk yapmış.',
    work: 'Z rot ve salıncak burcu değişimi',
    parts: 'Z rot (2), salıncak burcu (4)',
    amounts: [1800, 2350],
  },
  {
    complaint: 'Hararet yapıyor, suyu eksiliyor',
    found: 'Devirdaim pompası sızdırıyor, triger kayışı çatlamış.',
    work: 'Triger seti ve devirdaim değişimi',
    parts: 'Triger seti, devirdaim pompası, antifriz (2)',
    amounts: [3800, 6450],
  },
  {
    complaint: 'Klima soğutmuyor',
    found: 'Gaz 180 grama düşmüş, kondenserde kaçak var.',
    work: 'Kondenser değişimi, gaz dolumu',
    parts: 'Klima kondenseri, O-ring takımı',
    amounts: [1650, 4900],
  },
  {
    complaint: 'Sağ ön cam inmiyor',
    found: 'Cam kriko motoru yanmış.',
    work: 'Cam krikosu değişimi',
    parts: 'Cam krikosu',
    amounts: [750, 1950],
  },
];

const motorcycleJobs: readonly Job[] = [
  {
    complaint: 'Zincirden ses geliyor',
    found: 'Zincir uzamış, arka dişli sivrilmiş.',
    work: 'Zincir ve dişli değişimi',
    parts: 'Zincir dişli seti',
    amounts: [1100, 2650],
  },
  {
    complaint: 'Ön fren zayıf',
    found: 'Balatalar bitmiş, hidrolik su almış.',
    work: 'Balata ve hidrolik değişimi',
    parts: 'Ön balata takımı, fren hidroliği',
    amounts: [600, 850],
  },
];

/**
 * Who is still here, or left without being repaired: how many working days ago they came, how far the work is, and in
 * how many it was promised.
 */
const openVisits: [daysAgo: number, status: string, due: number][] = [
  [8, 'waiting_parts', 1],
  [6, 'canceled', -4],
  [5, 'ready', -2],
  [4, 'waiting_parts', 2],
  [3, 'in_progress', -1],
  [2, 'waiting_customer_approval', 1],
  [2, 'in_progress', 0],
  [2, 'ready', 0],
  [1, 'canceled', 0],
  [1, 'waiting_customer_approval', 0],
  [1, 'in_progress', 0],
  [1, 'in_progress', 1],
  [1, 'ready', 0],
  [1, 'inspection', 1],
  [0, 'in_progress', 0],
  [0, 'waiting_customer_approval', 2],
  [0, 'inspection', 1],
  [0, 'received', 1],
  [0, 'received', 2],
];

/** How many vehicles came on one day after another, over and over. */
const rhythm = [1, 2, 0, 1, 1, 0, 1, 0, 2, 0, 1];
/**
 * The rhythm brings nine vehicles in eleven days, which makes 50 delivered orders out of these 62
 * days.
 */
const PAST_DAYS = 62;

/** Who drives what belongs to a company. */
const drivers: Record<number, [name: string, phone: string]> = {
  25: ['Serdar Kurt', '05325550191'],
  26: ['Nihal Güneş', '05325550192'],
};
const PASSER_BY: [string, string] = ['Kadir Usta', '05325550190'];

const remarks = [
  'Yedek anahtar torpidoda.',
  'Öğleden sonra aransın.',
  null,
  'Sanayi girişinden yürüyerek geldi.',
  null,
];

/** From then on every finished job joins the history that workshops share. */
const SHARED_SINCE = '2026-11-11T21:00:00Z';

/**
 * Keeps FLOW up to the status but drops waiting stages other than the current one: ready gives
 * received, inspection, in_progress, ready. A status unknown to FLOW, apart from canceled, gives
 * an empty list, and order would then fail on its first stage.
 */
function stagesUntil(status: string): string[] {
  if (status === 'canceled') return ['received', 'inspection', 'canceled'];
  return FLOW.slice(0, FLOW.indexOf(status) + 1).filter((stage) => stage === status || !stage.startsWith('waiting'));
}

/** Delivered work is paid, but for a few open accounts; who waits for parts has paid for them in advance. */
function payment(i: number, status: string, [labor, parts]: readonly [number, number]) {
  const method = ['cash', 'card', 'card', 'bank_transfer', 'mixed'][i % 5]!;
  // The note returned here replaces payment_note: null, because order spreads this result after
  // it.
  if (status === 'waiting_parts') {
    return {
      paid_amount: parts,
      payment_status: 'partially_paid',
      payment_method: method,
      payment_note: 'Parça peşinatı',
    };
  }
  if (status !== 'delivered') return { paid_amount: 0, payment_status: 'unpaid', payment_method: null };
  // The order of the checks matters: position 0 divides by both 9 and 13 and ends up as an open
  // account. Position 13 has paid for the parts but not for the labour.
  if (i % 9 === 0) return { paid_amount: 0, payment_status: 'open_account', payment_method: null };
  if (i % 13 === 0) return { paid_amount: parts, payment_status: 'partially_paid', payment_method: method };
  return { paid_amount: labor + parts, payment_status: 'paid', payment_method: method };
}

/**
 * Exclusion goes before the date. That date is the intake, not the completion, and it is compared
 * as text, which works while both are UTC times in ISO form.
 */
function sharedHistoryPool(isExcluded: boolean, intake: string): string {
  if (isExcluded) return 'hidden';
  return intake < SHARED_SINCE ? 'not_shared' : 'joins';
}

/** Ten weeks of the demo workshop's job cards, up to now. */
export function orders(): { serviceOrders: OrderRow[] } {
  const { vehicles: fleet } = vehicles();
  const { customers: owners } = customers();

  const order = (i: number, daysAgo: number, status: string, dueIn: number): OrderRow => {
    const vehicle = fleet[i % fleet.length]!;
    const owner = owners.find(({ id }) => id === vehicle.customer_id);
    const jobs = vehicle.vehicle_kind === 'motorcycle' ? motorcycleJobs : carJobs;
    const job = jobs[i % jobs.length]!;
    // Counts back from now, so larger is earlier. The share taken off runs from 0 to 419/540,
    // which puts came between about daysAgo + 0.12 and daysAgo + 0.9.
    const came = daysAgo + 0.9 - ((i * 47) % 420) / 540;
    // A promise for today or later on an order that is not closed; any other is placed by ago
    // instead of nextAt.
    const isAhead = dueIn >= 0 && !isClosed({ status });
    // Counted back like came, so a negative dueIn adds days: i = 51 with dueIn -4 gives 3/9 + 4 =
    // 4.33.
    const promised = (6 - (i % 6)) / 9 - dueIn;
    const due = isAhead ? nextAt(12 + (i % 6), dueIn) : ago(promised);
    // Parts take days to come; all else went on lately, or until the vehicle left.
    const lately = status === 'waiting_parts' ? came - 0.5 : (Math.min(came, 1) * (1 + (i % 4))) / 5;
    // When the last stage began, again counted back. If the promise is not ahead, this is up to
    // 89/540 of a day before it: i = 51 gives 4.33 + 39/540 = 4.41. Otherwise lately stays below
    // came, so that stages run forwards; waiting_parts needs a came above 0.5, or its time would
    // lie in the future.
    const left = isAhead ? lately : promised + ((i * 29) % 90) / 540;
    // Spaces the stages evenly from came to left: a canceled order with 6.35 and 4.41 has its
    // inspection at 5.38. With a single stage the divisor stays 1 instead of 0, and the time is
    // that of arrival.
    const stages = stagesUntil(status).map((stage, step, { length }) => ({
      status: stage,
      at: ago(came + ((left - came) * step) / Math.max(1, length - 1)),
    }));
    const intake_at = stages[0]!.at;
    const isDelivered = status === 'delivered';
    const isCanceled = status === 'canceled';
    const isFinished = isDelivered || status === 'ready';
    const amounts = isCanceled ? ([0, 0] as const) : job.amounts;
    // A company's known driver comes first. Any other owner leaves both null, and the delivered_to
    // fields then fall back to that owner; a vehicle without an owner gets PASSER_BY.
    const [brought_by_name, brought_by_phone] = drivers[Number(owner?.id)] ?? (owner ? [null, null] : PASSER_BY);
    return {
      id: 100 + i,
      business_id: 1,
      vehicle_id: vehicle.id,
      customer_id: vehicle.customer_id,
      brought_by_name,
      brought_by_phone,
      owner_name: owner?.full_name ?? null,
      owner_phone: owner?.phone ?? null,
      delivered_to_name: isDelivered ? (brought_by_name ?? owner?.full_name) : null,
      delivered_to_phone: isDelivered ? (brought_by_phone ?? owner?.phone) : null,
      status,
      intake_at,
      estimated_delivery_at: due,
      actual_delivery_at: isDelivered ? stages.at(-1)!.at : null,
      problem_description: null,
      customer_complaint: job.complaint,
      initial_inspection_notes: status === 'received' ? null : job.found,
      planned_work: job.work,
      completed_work: isFinished ? job.work : null,
      changed_parts: isFinished ? job.parts : null,
      parts_to_change: isFinished || isCanceled ? null : job.parts,
      internal_notes: isCanceled ? 'Müşteri fiyatı yüksek buldu, aracı aldı.' : remarks[i % remarks.length],
      customer_visible_notes: isDelivered ? 'Yapılan işlemler 6 ay garantilidir.' : null,
      labor_amount: amounts[0],
      parts_amount: amounts[1],
      discount_amount: 0,
      payment_note: null,
      ...payment(i, status, amounts),
      delivery_note: null,
      shared_history_excluded: i % 20 === 7,
      shared_history_pool: sharedHistoryPool(i % 20 === 7, intake_at),
      photo_consent: i % 4 === 1,
      board_hidden: false,
      tracking_token: isDelivered ? `demo_takip_baglantisi_${100 + i}` : null,
      loyalty: null,
      stages,
    };
  };

  // A copy, since unshift would otherwise grow openVisits itself and a second call would add the
  // past visits again.
  const visits = [...openVisits];
  for (let daysAgo = 1; daysAgo <= PAST_DAYS; daysAgo++) {
    for (let n = rhythm[daysAgo % rhythm.length]!; n > 0; n--) {
      // Going further back while putting each visit in front leaves the oldest delivered one first
      // and the open ones at the end. It is due two days after arrival, but no later than today: 8
      // days ago gives -6, 1 day ago gives 0.
      visits.unshift([daysAgo, 'delivered', Math.min(0, 2 - daysAgo)]);
    }
  }
  return { serviceOrders: visits.map(([daysAgo, status, due], i) => order(i, daysAgo, status, due)) };
}
