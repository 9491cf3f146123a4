import { HOLDS } from './bookingCalendar.ts';
import { isClosed, now } from './figures.ts';
import { tellWorkshop } from './inboxes.ts';
import type { Row } from './Row.ts';
import type { AppointmentRow } from './seeds/bookings.ts';
import { find, type World } from './world.ts';

const STATES: Record<string, string> = {
  requested: 'Onay bekliyor',
  confirmed: 'Onaylandı',
  declined: 'Onaylanmadı',
  cancelled: 'İptal edildi',
  expired: 'Yanıt gelmedi',
};

/** What a vehicle owner reads of an order. */
export const progressOf = (order: Row): string => {
  if (!isClosed(order)) return 'Serviste';
  return order.status === 'delivered' ? 'Teslim edildi' : 'İptal edildi';
};

/** Where an appointment stands, in the same words for both sides; once the vehicle is there, its order tells. */
export function stateLabelOf({ serviceOrders }: World, row: AppointmentRow): string | null {
  const order = find(serviceOrders, row.service_order_id);
  return order ? progressOf(order) : (STATES[row.slot_state ?? ''] ?? null);
}

/** Whether its vehicle owner can still call it off. */
export function isOpen({ cancelled_at, service_order_id, slot_at, slot_state }: AppointmentRow): boolean {
  const isAhead = slot_at === null || slot_at > now();
  return !cancelled_at && !service_order_id && isAhead && (slot_state === null || HOLDS.includes(slot_state));
}

/** The vehicle owner takes back a request, or a booking. */
export function callOff(world: World, row: AppointmentRow): void {
  Object.assign(row, {
    cancelled_at: now(),
    cancelled_by: 'customer',
    slot_state: row.slot_state && 'cancelled',
    status: 'closed',
  });
  const event = row.slot_state ? 'booking_changed' : 'appointment_withdrawn';
  tellWorkshop(world, row.business_id, event, '/appointment-requests');
}
