/*
 * Turns a compact register, one tuple for each vehicle, into full vehicle rows. Each row starts
 * from common defaults, which the tuple's last element can override, and gets its id from its
 * place in the register. The plate is kept twice, as written and in a normalized form made by the
 * same function that other code can import, so that both sides of a comparison follow one rule.
 */
import type { Row } from '../Row.ts';

/**
 * Only the fields named here are typed closely; brand, mileage and the others come under the
 * general Row.
 */
export type VehicleRow = Row & {
  readonly business_id: number;
  plate_display: string;
  /**
   * Has to be set again through normalizedPlate whenever plate_display changes, since nothing
   * links the two.
   */
  plate_normalized: string;
  /**
   * Null for a vehicle without a known owner. One customer may own several: number 25 has three
   * vans.
   */
  customer_id: number | null;
};

/** "Fiat Egea", as far as anybody has entered it. */
export const vehicleName = ({ brand, model }: Row): string => [brand, model].filter(Boolean).join(' ');

/**
 * Null and undefined give an empty string. Capitals come first, because the last step drops small
 * letters; "İ" has to become "I" before that step, or it would be lost. So "34 İb-12" becomes
 * "34IB12". Other letters outside A to Z, such as "Ş", are removed, not replaced.
 */
export const normalizedPlate = (plate: unknown): string =>
  String(plate ?? '')
    .toUpperCase()
    .replaceAll('İ', 'I')
    .replace(/[^A-Z0-9]/g, '');

/**
 * The order of the elements matters, as vehicles() unpacks them by position and renames some: fuel
 * becomes fuel_type and owner becomes customer_id. The optional last element holds any columns
 * that differ from the defaults, under their final names.
 */
type Entry = [
  plate: string,
  brand: string,
  model: string,
  year: number,
  fuel: string,
  transmission: string,
  color: string,
  mileage: number,
  owner: number | null,
  more?: Record<string, unknown>,
];

/**
 * Replaces the defaults "car" and false. Null says that start-stop doesn't apply, where false
 * would say that the vehicle lacks it.
 */
const MOTORCYCLE = { vehicle_kind: 'motorcycle', start_stop: null };
/**
 * Kept apart from MOTORCYCLE because only one of the motorcycles has these details. Spreading
 * copies just the outer level, so the two inner objects are the same ones in each result of
 * vehicles().
 */
const PCX_DETAILS = {
  motorcycle_details: {
    engine_cc: 125,
    key_count: 2,
    helmet_received: true,
    bag_received: false,
    accessories_note: 'Telefon tutucu',
  },
  tire_details: { size: '100/80 R14', dot: '1822' },
};

// biome-ignore format: a register reads best with one vehicle a line
const register: Entry[] = [
  ['34 KLM 482', 'Fiat', 'Egea', 2019, 'Dizel', 'Manuel', 'Beyaz', 118_400, 1, { tire_details: { size: '205/55 R16', dot: '2423' } }],
  ['34 CYR 215', 'Renault', 'Clio', 2021, 'Benzin', 'Otomatik', 'Kırmızı', 46_200, 2, { start_stop: true }],
  ['34 HB 7364', 'Volkswagen', 'Passat', 2016, 'Dizel', 'Otomatik', 'Siyah', 204_900, 3, { start_stop: true }],
  ['41 ADN 038', 'Toyota', 'Corolla', 2022, 'Hibrit', 'Otomatik', 'Gri', 31_750, 4],
  ['34 ZYN 415', 'Renault', 'Clio', 2019, 'Benzin', 'Manuel', 'Kırmızı', 84_200, 5, { notes: 'Sol arka kapı içeriden açılmıyor.' }],
  ['34 EPT 641', 'Hyundai', 'i20', 2020, 'Benzin', 'Otomatik', 'Beyaz', 52_100, 6, { start_stop: true }],
  ['06 BRK 719', 'Renault', 'Megane', 2018, 'Dizel', 'Otomatik', 'Gri', 132_600, 7],
  ['34 NJS 503', 'Dacia', 'Duster', 2021, 'LPG', 'Manuel', 'Kahverengi', 74_850, 8],
  ['34 TF 2816', 'Opel', 'Astra', 2014, 'Benzin', 'Manuel', 'Gümüş', 169_000, 9],
  ['34 DGR 127', 'Peugeot', '3008', 2022, 'Dizel', 'Otomatik', 'Siyah', 40_300, 10, { start_stop: true }],
  ['54 ACH 960', 'Fiat', 'Doblo', 2017, 'Dizel', 'Manuel', 'Beyaz', 221_500, 11],
  ['34 MUE 374', 'Nissan', 'Qashqai', 2019, 'Dizel', 'Otomatik', 'Turuncu', 96_400, 12],
  ['34 BZA 856', 'Honda', 'Civic', 2020, 'LPG', 'Otomatik', 'Beyaz', 81_900, 13],
  ['34 FRL 092', 'Skoda', 'Octavia', 2018, 'Dizel', 'Otomatik', 'Lacivert', 143_700, 14, { start_stop: true }],
  ['34 YK 5471', 'Tofaş', 'Şahin', 1998, 'LPG', 'Manuel', 'Beyaz', 312_000, 15, { notes: 'LPG tankı 2027 yılında değişecek.' }],
  ['34 GHC 683', 'Volkswagen', 'Polo', 2021, 'Benzin', 'Otomatik', 'Mavi', 38_600, 16],
  ['16 AFT 245', 'Ford', 'Fiesta', 2013, 'Dizel', 'Manuel', 'Gri', 178_200, 17],
  ['34 PLN 318', 'Kia', 'Sportage', 2023, 'Benzin', 'Otomatik', 'Yeşil', 18_900, 18, { start_stop: true }],
  ['34 ZR 6407', 'Mercedes-Benz', 'C 180', 2017, 'Benzin', 'Otomatik', 'Siyah', 124_000, 19],
  ['34 SVD 759', 'Seat', 'Leon', 2019, 'Benzin', 'Manuel', 'Kırmızı', 88_300, 20],
  ['34 JTB 530', 'BMW', '320i', 2018, 'Benzin', 'Otomatik', 'Beyaz', 109_600, 21, { start_stop: true }],
  ['77 AAY 164', 'Citroën', 'C3', 2020, 'Benzin', 'Manuel', 'Mavi', 57_400, 22],
  ['34 LCE 871', 'Togg', 'T10X', 2024, 'Elektrik', 'Otomatik', 'Turkuaz', 22_150, 23],
  ['34 UH 3095', 'Hyundai', 'Accent', 2012, 'LPG', 'Manuel', 'Gümüş', 241_800, 24],
  ['34 DNK 01', 'Ford', 'Transit', 2020, 'Dizel', 'Manuel', 'Beyaz', 198_700, 25],
  ['34 DNK 02', 'Ford', 'Transit', 2020, 'Dizel', 'Manuel', 'Beyaz', 205_300, 25],
  ['34 DNK 03', 'Fiat', 'Ducato', 2022, 'Dizel', 'Manuel', 'Beyaz', 121_900, 25, { notes: 'Soğutmalı kasa.' }],
  ['34 CCK 428', 'Renault', 'Kangoo', 2019, 'Dizel', 'Manuel', 'Sarı', 137_000, 26],
  ['34 KEB 206', 'Honda', 'PCX 125', 2022, 'Benzin', 'Otomatik', 'Gri', 14_200, 27, { ...MOTORCYCLE, ...PCX_DETAILS }],
  ['34 AVP 637', 'Suzuki', 'Vitara', 2021, 'Hibrit', 'Otomatik', 'Beyaz', 49_500, 28],
  ['B RV 2041', 'Volkswagen', 'Golf', 2017, 'Benzin', 'Manuel', 'Gri', 139_800, 29, { plate_country: 'D' }],
  ['34 TSR 914', 'Mini', 'Cooper', 2019, 'Benzin', 'Otomatik', 'Yeşil', 63_700, 30],
  ['34 MTR 07', 'Honda', 'PCX 125', 2022, 'Benzin', 'Otomatik', 'Siyah', 8_900, 5, MOTORCYCLE],
  ['34 HLF 789', 'Fiat', 'Fiorino', 2016, 'Dizel', 'Manuel', 'Beyaz', 176_400, 19],
  ['34 EMS 316', 'Bajaj', 'Pulsar NS200', 2021, 'Benzin', 'Manuel', 'Kırmızı', 27_300, 12, MOTORCYCLE],
  ['34 VCG 540', 'Audi', 'A3', 2018, 'Dizel', 'Otomatik', 'Gri', 115_200, 10, { start_stop: true }],
  ['34 RD 8123', 'Renault', 'Symbol', 2015, 'Dizel', 'Manuel', 'Beyaz', 193_600, null],
  ['CB 4587 KT', 'Opel', 'Insignia', 2016, 'Dizel', 'Otomatik', 'Mavi', 211_400, null, { plate_country: 'BG' }],
  ['34 YTN 095', 'Chery', 'Tiggo 7 Pro', 2023, 'Benzin', 'Otomatik', 'Beyaz', 26_800, null],
  ['34 FGB 472', 'Mondial', 'Drift L 125', 2020, 'Benzin', 'Manuel', 'Mavi', 19_600, null, MOTORCYCLE],
];

/** The vehicles that the demo workshop knows; some of them without an owner. */
export function vehicles(): { vehicles: VehicleRow[] } {
  // Ids follow the register, and the shared history counts by position too, so new vehicles belong
  // at the end. Every fourth vehicle, from the fourth on, has no chassis number. The others get
  // five letters and twelve digits, 17 characters in all: the second ends in 100007919337. The
  // step between them keeps the numbers distinct. Since more is spread last, "B RV 2041" gets the
  // plate country "D" in place of null.
  return {
    vehicles: register.map(
      ([plate, brand, model, year, fuel_type, transmission, color, mileage, customer_id, more], i) => ({
        id: 1 + i,
        business_id: 1,
        plate_display: plate,
        plate_normalized: normalizedPlate(plate),
        plate_country: null,
        brand,
        model,
        year,
        fuel_type,
        transmission,
        chassis_no: i % 4 === 3 ? null : `NMTRV${100_000_000_000 + i * 7_919_337}`,
        engine_no: null,
        color,
        mileage,
        notes: null,
        customer_id,
        vehicle_kind: 'car',
        start_stop: false,
        ...more,
      }),
    ),
  };
}
