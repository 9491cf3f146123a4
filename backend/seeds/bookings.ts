import { ago, inDays, lastAt, nextAt } from '../figures.ts';
import type { Row } from '../Row.ts';

export type AppointmentRow = Row & {
  readonly business_id: number;
  /** None for a customer who only asks to be called back. */
  readonly slot_at: string | null;
  slot_state: string | null;
  /** Until when the workshop has to answer. */
  readonly confirm_deadline_at: string | null;
  status: string;
  quoted_amount?: number | null;
  /** Who of the vehicle owners has asked for it, and of which workshop in the directory. */
  account_id?: number | undefined;
  readonly slug?: string;
  cancelled_at?: string | null;
  /** Once the vehicle is there. */
  service_order_id?: number;
};

const day = [['09:00', '12:00'] as const, ['13:00', '18:00'] as const];

/** How a workshop takes bookings until it says otherwise: not at all. */
export const firstBookingSettings = {
  enabled: false,
  slot_minutes: 60,
  capacity_per_slot: 1,
  min_lead_minutes: 180,
  horizon_days: 14,
  confirm_mode: 'manual',
  confirm_window_minutes: 720,
  cancel_cutoff_minutes: 120,
  weekly_hours: { 0: [], 1: [], 2: [], 3: [], 4: [], 5: [], 6: [] } as Record<string, (readonly [string, string])[]>,
  customer_note: null as string | null,
};

/** Who has no deadline has been answered. */
type Booked = [id: number, slot_at: string, deadline: string | null, name: string, phone: string, plate: string];

const booked = (): Booked[] => [
  [1, lastAt(10), null, 'Hakan Çetin', '05325550171', '34 HKN 571'],
  [2, nextAt(15), null, 'Derya Aksoy', '05325550172', '34 DRY 208'],
  [3, nextAt(17), inDays(0.03), 'Sibel Kurt', '05325550176', '34 SBL 382'],
  [4, nextAt(11, 1), inDays(0.53), 'Murat Şen', '05325550173', '41 MRT 934'],
  [5, nextAt(14, 2), null, 'Zeynep Arslan', '05325550155', '34 ZYN 415'],
  [7, lastAt(14, 1), null, 'Kaan Özer', '05325550177', '34 LZA 935'],
  [8, lastAt(10, 61), null, 'Ahmet Yılmaz', '05325550101', '34 KLM 482'],
  [6, nextAt(14, 5), null, 'Orhan Bulut', '05325550175', '34 ORH 640'],
];

/** Who of them has an account as a vehicle owner sees the booking there; one has come long ago. */
const MORE: Record<string, Partial<AppointmentRow>> = {
  'Zeynep Arslan': { account_id: 1, slug: 'aydin-oto-servis' },
  'Ahmet Yılmaz': { status: 'won', service_order_id: 100 },
};

const asked = (id: number, customer_name: string, request_type: string, note: string, more = {}): AppointmentRow => ({
  id,
  business_id: 1,
  customer_name,
  customer_phone: `0532555019${id % 10}`,
  request_type,
  note,
  plate_display: null,
  status: 'new',
  slot_at: null,
  slot_state: null,
  confirm_deadline_at: null,
  quoted_amount: null,
  quoted_amount_max: null,
  business_note: null,
  customer_notify_channel: 'email',
  created_at: ago(id / 100),
  ...more,
});

/** The hours in which the demo workshop takes bookings, and who has booked. */
export function bookings() {
  return {
    /** By workshop. */
    bookingSettings: new Map([
      [
        1,
        {
          ...firstBookingSettings,
          enabled: true,
          capacity_per_slot: 2,
          horizon_days: 30,
          weekly_hours: { 0: day, 1: day, 2: day, 3: day, 4: day, 5: [['09:00', '13:00'] as const], 6: [] },
          customer_note: 'Randevu saatinde aracınızı teslim alırız.',
        } as typeof firstBookingSettings,
      ],
    ]),
    appointmentRequests: [
      asked(21, 'Kemal Öz', 'quote', 'Clio 4, triger seti ne tutar?'),
      asked(22, 'Pelin Arı', 'appointment', 'Fren yaparken ses geliyor, bir bakabilir misiniz?', {
        customer_notify_channel: null,
      }),
      asked(24, 'Zeynep Arslan', 'appointment', 'Klima soğutmuyor', { account_id: 1, slug: 'aydin-oto-servis' }),
      asked(23, 'Cem Uslu', 'quote', 'Ön balata değişimi', { status: 'contacted', quoted_amount: 1_650 }),
      ...booked().map(
        ([id, slot_at, deadline, customer_name, customer_phone, plate_display]): AppointmentRow => ({
          id,
          business_id: 1,
          customer_name,
          customer_phone,
          plate_display,
          slot_at,
          slot_state: deadline ? 'requested' : 'confirmed',
          confirm_deadline_at: deadline && [deadline, slot_at].toSorted()[0]!,
          status: 'new',
          customer_notify_channel: 'email',
          ...MORE[customer_name],
        }),
      ),
    ],
  };
}
