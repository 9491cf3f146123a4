/*
 * Checks which of a colleague's changes `newsIn` tells a member who edited the same record, and in
 * what words, using the field names of real entities.
 */
import { expect, test } from 'vitest';
import { BookingSettings } from '~/domain/entities/BookingSettings';
import { Customer } from '~/domain/entities/Customer';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { Vehicle } from '~/domain/entities/Vehicle';
import { newsIn } from './overtakenText';

/**
 * Quantities go to the names by position: `items(4, 1)` is four of Yağ and one of Polen.
 */
const items = (...quantities: number[]) => ({
  items: quantities.map((quantity, i) => ({ name: ['Yağ', 'Polen'][i]!, quantity, available: true })),
});

/** What was opened, what the member has made of it, and what a colleague has. */
test.each<[{ fieldNames: object }, object, object, object, string[]]>([
  [
    BookingSettings,
    { minLeadMinutes: 180, confirmWindowMinutes: 720 },
    { minLeadMinutes: 120, confirmWindowMinutes: 60 },
    { minLeadMinutes: 1440, confirmWindowMinutes: 90 },
    ['En erken randevu «24 saat sonra»', 'Onay süresi «1,5 saat»'],
  ],
  [ServiceOrder, {}, { paymentMethod: 'cash' }, { paymentMethod: 'bankTransfer' }, ['Ödeme yöntemi «Havale/EFT»']],
  [OrderTemplate, items(1), items(2), items(4, 1), ['Kalemler «Yağ × 4, Polen eklendi»']],
  [OrderTemplate, items(1), items(2), items(), ['Kalemler «Yağ çıkarıldı»']],
  [Customer, { note: 'Vadeli' }, { note: 'Peşin' }, { note: '' }, ['Not (boş)']],
  [Vehicle, { customerId: '1' }, { customerId: '2' }, { customerId: '17' }, ['Müşteri']],
  [Vehicle, { color: 'Mavi' }, { color: 'Beyaz' }, { color: 'Mavi', notes: 'Çizik' }, []],
])('%#: of %j, where one member has %j and another %j', ({ fieldNames }, opened, mine, his, told) => {
  // The opened record is the only known version. In the last row nothing is told: the colleague
  // left the colour as it was opened, and the member left the notes alone, so no field was changed
  // by both. The customer's row expects a bare label, as its words come out empty.
  expect(newsIn(fieldNames, his, [opened], mine)).toEqual(told);
});
