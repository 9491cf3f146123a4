/*
 * Offers the job forms of the app's own catalogue as a server would, and seeds records filled in
 * with them. formOf and openForms both look up a trade in the catalogue, but only formOf adds what
 * newFields holds. jobForms goes through the orders, lets notesOn pick a form by the planned work,
 * takes the mileage from the vehicle seeds and turns each pick into a record. Records name trade
 * and form by code, so the codes have to match the catalogue's.
 */
import { type FieldMap, type FormMap, field } from '../../src/features/job_forms/catalog/fields.ts';
import { jobFormCatalog } from '../../src/features/job_forms/catalog/index.ts';
import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';
import { vehicles } from './vehicles.ts';

export type JobRecordRow = Row & {
  readonly service_order_id: number;
  readonly business_id: number;
  readonly trade_key: string;
  readonly form_code: string;
  /**
   * Keyed by field code. An entry can be a plain value, a list, or a map by position such as
   * balata with on_aks and arka_aks.
   */
  values: Record<string, unknown>;
  /**
   * Field codes, each of which is a key of values in the seeded records.
   */
  share: string[];
  /** Under which the customer agrees to the colour, until it is used. */
  color_link: string | null;
  customer_confirmed_at: string | null;
};

/** What the forms ask since the app's newest version. */
const newFields: Record<string, FieldMap[]> = {
  mekanik_bakim: [field('silecek_degisti', 'boolean', 'Silecekler değişti')],
};

/** A form as the server has it. */
export function formOf(trade: string, code: string): FormMap | undefined {
  // An unknown trade or code ends in undefined, which the return below passes on.
  const form = jobFormCatalog.get(trade)?.find((one) => one.code === code);
  const fields = newFields[code];
  // New fields go into a section of their own at the end of a copy, so the catalogue shared with
  // the app keeps its sections. A form without new fields is the catalogue's own object.
  return form && fields ? { ...form, sections: [...form.sections, { code: 'yeni', title: 'Yeni', fields }] } : form;
}

const hints: Record<string, string[]> = {
  mekanik_bakim: ['Sonraki bakım kilometresini yazarsanız müşteriye zamanında hatırlatılır.'],
  kacak_akim: ['Ölçmeden önce kapıları kapatıp araç uykuya geçene kadar bekleyin.'],
};

/** All forms of these trades, open for whoever practises them. */
export const openForms = (...trades: string[]) =>
  trades.flatMap((trade_key) =>
    (jobFormCatalog.get(trade_key) ?? []).map(({ code, version }) => ({
      trade_key,
      form_code: code,
      version,
      hints: hints[code] ?? [],
      prefill: {},
    })),
  );

/**
 * The order of kinds and labels sets the ids: products get 100 to 105, parts 200 to 205 and tires
 * 300 to 302. A kind put in front would shift the others by 100.
 */
const items: Record<string, string[]> = {
  product: [
    '5W-30 tam sentetik motor yağı 4 L',
    '5W-40 tam sentetik motor yağı 4 L',
    '10W-40 yarı sentetik motor yağı 4 L',
    '60 Ah 540 A akü',
    '72 Ah 680 A akü',
    '70 Ah 760 A AGM akü',
  ],
  part: [
    'Ön fren balatası',
    'Arka fren balatası',
    'Oksijen sensörü',
    'Hava akış sensörü',
    'Triger seti',
    'Debriyaj seti',
  ],
  tire: ['195/65 R15 91H yaz lastiği', '205/55 R16 91V dört mevsim lastik', '225/45 R17 94W yaz lastiği'],
};

type Filled = [trade: string, form: string, values: Record<string, unknown>, share?: string[]];

/** What was noted about the planned work. */
function notesOn({ id, planned_work }: OrderRow, km: number): Filled[] {
  const dashboard = [id * 10 + 4];
  // Compares the whole text of the planned work, so a wording changed in the order seeds ends up
  // in the default and the order gets no form from here.
  switch (planned_work) {
    case 'Yağ, filtre ve buji değişimi': {
      const oil = { yag_degisti: true, yag_viskozite: '5w30', yag_litre: 4.2 };
      const brakes = { balata: { on_aks: 2.5, arka_aks: 6 }, hidrolik_nem: 2 };
      // At 84_000 km the next service falls due at 94_000. silecek_degisti answers the field that
      // formOf adds from newFields.
      const next = { sonraki_bakim_km: km + 10_000, silecek_degisti: true };
      const values = { km, gosterge_foto: dashboard, ...oil, filtreler: ['yag', 'hava'], ...brakes, ...next };
      return [['mekanik', 'mekanik_bakim', values, ['km', 'filtreler', 'balata', 'sonraki_bakim_km']]];
    }
    case 'Akü değişimi, şarj ölçümü': {
      const battery = { kapasite_ah: 60, dinlenme_voltaji: 9.8, soh: 31, teknoloji: 'sulu', test_sonucu: 'kirmizi' };
      return [['oto_elektrik', 'aku_test', { km, ...battery, sarj_rolanti: 14.2 }, ['soh', 'test_sonucu']]];
    }
    case 'Oksijen sensörü değişimi':
      return [['mekanik', 'obd_ariza', { km, obd_kodlari: 'P0135', kod_durumu: 'aktif' }, ['obd_kodlari']]];
    default:
      return [];
  }
}

/** From the paint shop next door, which the workshop can read but not change. */
const painted: Filled = [
  'boyaci',
  'boya_islem',
  {
    boyanan_paneller: ['sag_on_kapi'],
    renk_kodu: 'TE69',
    renk_adi: 'Gümüş gri',
    mikron_once: { sag_on_kapi: 118, sag_arka_kapi: 121 },
    renk_onayi_iste: true,
    diger_sarf_tl: 450,
  },
  ['boyanan_paneller', 'renk_adi'],
];

/** The forms that were filled in for the demo workshop's orders, and what their fields search. */
export function jobForms(serviceOrders: readonly OrderRow[]) {
  const { vehicles: fleet } = vehicles();
  // The first order in progress whose id is divisible by 3 gets the paint record on top of its
  // own. If there is none, this is undefined, no order equals it, and the paint record is left
  // out.
  const scratched = serviceOrders.find(({ id, status }) => status === 'in_progress' && id % 3 === 0);
  const jobRecords = serviceOrders
    .filter(({ status }) => status !== 'received' && status !== 'canceled')
    .flatMap((order) => {
      // A vehicle that is not found or has no mileage counts as 0 km, which puts its next service
      // at 10_000.
      const km = Number(fleet.find(({ id }) => id === order.vehicle_id)?.mileage ?? 0);
      const filled = order === scratched ? [...notesOn(order, km), painted] : notesOn(order, km);
      // notesOn gives one form at most and the paint record adds one, so ids in steps of ten
      // cannot collide: order 6 with both gets 60 and 61.
      return filled.map(
        ([trade_key, form_code, values, share = []], i): JobRecordRow => ({
          id: order.id * 10 + i,
          service_order_id: order.id,
          business_id: order.business_id,
          trade_key,
          form_code,
          values,
          share,
          color_link: null,
          customer_confirmed_at: null,
        }),
      );
    });
  return {
    jobRecords,
    /** Engines, as they were recorded. */
    jobAudios: [] as Row[],
    catalogItems: Object.entries(items).flatMap(([kind, labels], k) =>
      labels.map((label, i) => ({ id: 100 * (k + 1) + i, kind, label })),
    ),
  };
}
