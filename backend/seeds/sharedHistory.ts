/*
 * Derives past service records from the vehicles seed: plate and car data are copied, while the
 * number of visits, their dates and their jobs follow from the vehicle's position in that list.
 */
import { vehicles } from './vehicles.ts';

const jobs = [
  'Yağ ve filtre değişimi',
  'Ön fren balatası değişimi',
  'Akü değişimi, şarj ölçümü',
  'Triger seti ve devirdaim değişimi',
  'Rot, balans ayarı; iki ön lastik',
];

/** What other workshops did on some of the vehicles that the demo workshop knows. */
export function sharedHistory() {
  const today = Temporal.Now.plainDateISO('+03:00');
  // Position 3 gets three visits, 129, 339 and 549 days ago; positions divisible by four get none.
  return {
    sharedHistory: vehicles().vehicles.flatMap(({ plate_normalized, brand, model, year, mileage }, i) =>
      Array.from({ length: i % 4 }, (_, visit) => ({
        plate_normalized,
        brand,
        model,
        year,
        service_date: today.subtract({ days: 120 + i * 3 + visit * 210 }).toString(),
        status: visit === 1 ? 'completed' : 'delivered',
        completed_work_summary: jobs[(i + visit) % jobs.length],
        mileage: Math.max(0, Number(mileage) - 4_000 - visit * 11_500),
      })),
    ),
  };
}
