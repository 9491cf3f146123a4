/*
 * Pins the Turkish wording of notification bodies for given events and numbers, the title of an
 * unknown event, and how many categories a member sees for given access rights.
 */
import { expect, test } from 'vitest';
import { inAppNotificationBody, inAppNotificationTitle } from './inAppNotificationTexts';
import { visibleNotificationCategories } from './NotificationCategory';

// Steps and statuses without a sentence of their own, such as step 5 or status 1, fall back to the
// general body. A missing amount shows as a dash, while a member_count of 0 is a real number and
// is shown. For granted_by, 2 adds a sentence and 3 adds none. 'toString' guards the lookup: a
// name that plain objects inherit must not pass for an event.
test.each<[string, Record<string, number>, string]>([
  ['ad_publication_update', { step: 12 }, 'Reklamınız onaylanmadı. Gerekçeyi görmek için dokunun.'],
  ['ad_publication_update', { step: 5 }, 'Reklamınızın yayın durumu değişti. Ayrıntı için dokunun.'],
  ['supplier_order_updated', { supplier_order_status: 1 }, 'Parça talebi durumu güncellendi.'],
  ['payment_outstanding', { amount: 12500 }, 'Teslim edilen araçta ₺12.500 tahsil edilmedi. WhatsApp ile hatırlatın.'],
  ['payment_outstanding', {}, 'Teslim edilen araçta — tahsil edilmedi. WhatsApp ile hatırlatın.'],
  [
    'daily_summary',
    { intake_count: 4, delivered_count: 2, collected_amount: 3000, pending_requests: 1 },
    '4 araç girdi, 2 teslim, ₺3.000 tahsilat. 1 talep yanıt bekliyor.',
  ],
  [
    'boost_activated',
    { not_visible: 1, granted_by: 2 },
    'Reklamınız başladı ama vitrininiz şu an sitede görünmediği için reklamınız da görünmüyor; süre işliyor. Bu reklamı bayiniz tanımladı.',
  ],
  ['boost_activated', { granted_by: 3 }, 'Reklamınız yayında; vitrinde öne çıkıyorsunuz.'],
  ['industrial_site_live', { member_count: 0 }, 'Sanayi sitenizin sayfası yayında: 0 doğrulanmış dükkân.'],
  ['industrial_site_live', {}, 'Sanayi sitenizin sayfası yayında.'],
  [
    'review_unanswered_reminder',
    { count: 3 },
    '3 müşteri yorumu cevabınızı bekliyor. Kısa bir teşekkür bile güven verir.',
  ],
  ['toString', {}, 'Ayrıntı için dokunun.'],
])('%s with %j', (event, numbers, body) => expect(inAppNotificationBody(event, numbers)).toBe(body));

test('an event that this version does not know has a title all the same', () => {
  expect(inAppNotificationTitle('new_thing')).toBe('Yeni bildirim');
});

test('members are asked about what concerns them', () => {
  const access = (all: boolean) => ({
    tradeChange: all,
    requestsView: all,
    loyalty: all,
    quotes: all,
    partsOrdering: all,
  });
  const keys = (all: boolean) => visibleNotificationCategories(access(all)).map(({ key }) => key);
  // Ten categories remain with every right refused; granting all five adds five more.
  expect([keys(false).length, keys(true).length]).toEqual([10, 15]);
  expect(visibleNotificationCategories({ ...access(false), loyalty: true }).map(({ key }) => key)).toContain('loyalty');
});
