import { enumTable } from '~/core/utils/enums';

/** How a workshop answers a booking. */
export const BookingActionKind = enumTable({ confirm: 'Onayla', decline: 'Onaylama', cancel: 'İptal et' });
export type BookingActionKind = keyof typeof BookingActionKind;
