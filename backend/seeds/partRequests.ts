/*
 * Supplies four fixed requests for parts, two by workshop 1 and two by its neighbours, so that
 * open and closed ones, with and without replies, all occur. Rows and replies are built anew on
 * each call and carry the details of their workshop with them, taken from constants that they
 * share.
 */
import { ago } from '../figures.ts';
import type { Row } from '../Row.ts';

interface Workshop {
  readonly name: string;
  readonly city: string;
  readonly district: string;
  readonly phone: string;
}

/**
 * The id is that of the request times ten plus a running number, 31 and 32 for request 3, which
 * keeps replies to different requests apart. Each reply below is dated after its request.
 */
interface PartReply {
  readonly id: number;
  readonly business_id: number;
  readonly business: Workshop;
  readonly note: string | null;
  readonly created_at: string;
}

export type PartRequestRow = Row & {
  readonly business_id: number;
  /**
   * Has to fit business_id, as neither is derived from the other: 1 goes with own, 102 with kaya,
   * 103 with usta.
   */
  readonly business: Workshop;
  status: string;
  readonly created_at: string;
  readonly replies: PartReply[];
};

const shop = (name: string, district: string, phone: string): Workshop => ({ name, city: 'İstanbul', district, phone });

/**
 * One object serves all rows of a workshop, across calls, too, so a change in place would show in
 * each of them.
 */
const own = shop('Aydın Oto Servis', 'Ümraniye', '02125550101');
const kaya = shop('Moto Kaya', 'Kadıköy', '0216 555 03 03');
const usta = shop('İki Teker Usta', 'Bağcılar', '0212 555 04 04');

/** What the motorcycle workshops around look for. The others are known by these requests only. */
export const partRequests = () => ({
  partRequests: [
    {
      id: 1,
      business_id: 102,
      business: kaya,
      brand: 'Honda',
      model: 'PCX 125',
      part_name: 'Varyatör kayışı',
      note: '2019 model, orijinal ya da muadil.',
      status: 'open',
      created_at: ago(0.2),
      replies: [],
    },
    {
      id: 2,
      business_id: 103,
      business: usta,
      brand: 'Yamaha',
      model: 'MT-07',
      part_name: 'Sol ayna',
      note: null,
      status: 'open',
      created_at: ago(1),
      replies: [{ id: 21, business_id: 1, business: own, note: 'Çıkma, çiziksiz.', created_at: ago(0.9) }],
    },
    {
      id: 3,
      business_id: 1,
      business: own,
      brand: 'Bajaj',
      model: 'Pulsar NS200',
      part_name: 'Debriyaj balatası',
      note: null,
      status: 'open',
      created_at: ago(1.4),
      replies: [
        { id: 31, business_id: 102, business: kaya, note: '2 takım var, sıfır.', created_at: ago(1.2) },
        { id: 32, business_id: 103, business: usta, note: null, created_at: ago(1) },
      ],
    },
    {
      id: 4,
      business_id: 1,
      business: own,
      brand: 'Mondial',
      model: null,
      part_name: 'Marş motoru',
      note: null,
      status: 'closed',
      created_at: ago(9),
      replies: [],
    },
  ] as PartRequestRow[],
});
