/*
 * Builds the hardware price list, the demo workshop's past orders and its devices, as new rows on
 * each call. Products go through one local helper that fills in the common flags. An order holds
 * its product's name as text, not its id, so renaming a product leaves old orders as they are.
 */
import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

/** What the platform sells to workshops, and what the demo workshop has of it. */
export function hardware() {
  // The details in more are spread last and override the defaults: product 4 gets requires_partner
  // with a price of 0, and product 5 stays in the list with is_active false.
  const product = (id: number, name: string, description: string, price_try: number, more = {}): Row => ({
    id,
    name,
    description,
    price_try,
    requires_partner: false,
    is_active: true,
    ...more,
  });
  // Order totals are stored amounts, not looked up: two stands at 1_250 make 2_500, while the
  // delivered tablet has 8_490 against a list price of 8_990.
  return {
    hardwareProducts: [
      product(1, 'Atölye tableti 10"', 'Darbeye dayanıklı kılıfıyla; eldivenle kullanılır.', 8_990),
      product(2, 'Tablet standı', 'Tezgâha vidalanır, her yöne döner.', 1_250),
      product(3, 'Etiket yazıcısı', 'Anahtar ve parça etiketi basar; rulo dahil.', 3_490.5),
      product(4, 'Kart POS terminali', 'Lisanslı ödeme kuruluşu iş ortağından.', 0, { requires_partner: true }),
      product(5, 'Atölye tableti 8"', 'Satıştan kalktı.', 6_490, { is_active: false }),
    ],
    hardwareOrders: [
      {
        id: 1,
        business_id: 1,
        product_name: 'Tablet standı',
        quantity: 2,
        status: 'shipped',
        total_price_try: 2_500,
        created_at: inDays(-4),
      },
      {
        id: 2,
        business_id: 1,
        product_name: 'Atölye tableti 10"',
        quantity: 1,
        status: 'delivered',
        total_price_try: 8_490,
        created_at: inDays(-140),
      },
    ] as Row[],
    devices: [
      {
        id: 1,
        business_id: 1,
        device_type: 'tablet',
        name: 'Atölye tableti',
        serial_number: 'RT10-004417',
        status: 'active',
      },
      {
        id: 2,
        business_id: 1,
        device_type: 'printer',
        name: 'Etiket yazıcısı',
        serial_number: 'EY2-19033',
        status: 'maintenance',
      },
    ] as Row[],
  };
}
