/*
 * Checks the loyalty wording from raw input to finished Turkish sentence. Typed form values pass
 * through `readLoyaltyRule`, and server JSON through the entities' `fromJson`, before a text is
 * built. The tables therefore also pin down which odd inputs are accepted, cut or ignored.
 */
import { expect, test } from 'vitest';
import { LoyaltyOverview } from '~/domain/entities/LoyaltyOverview';
import { OrderLoyalty } from '~/domain/entities/OrderLoyalty';
import { loyaltyMoney, loyaltyNumber } from './loyaltyNumbers';
import { loyaltyOrderBanner } from './loyaltyOrderBanner';
import { loyaltyEndConfirmText, loyaltyRuleSentence, loyaltyStatsLine } from './loyaltyTexts';
import { readLoyaltyRule } from './readLoyaltyRule';

test('numbers and money are written as Turkish does', () => {
  // 2.999 lies within the tolerance of a whole number and loses its decimals, while 10.05 keeps
  // both.
  expect([1_234_567, 12.5, 10.05, 2.999, 1000].map(loyaltyNumber)).toEqual([
    '1.234.567',
    '12,5',
    '10,05',
    '3',
    '1.000',
  ]);
  expect([250, 1234.5, 99.999].map(loyaltyMoney)).toEqual(['₺250', '₺1.234,50', '₺100']);
});

/**
 * A valid rule for the rows below to override one or two fields at a time, so a refusal can be put
 * down to the field in that row.
 */
const TYPED = { threshold: '5', rewardType: 'percent', value: '10', cap: '', minimum: '' } as const;

// A threshold of 1, 21 or 5,5 gives no rule, nor does a value of zero or less. An unreadable cap
// spoils a percentage but is ignored for a fixed amount, which has no cap. A minimum of "0" is
// accepted and adds no sentence.
test.each([
  [
    { cap: '250', minimum: '1.000' },
    'Her 5. servisinizde %10 indirim (en çok 250 TL). 1.000 TL ve üzeri işler sayılır.',
  ],
  [{ value: '12,5', minimum: '0' }, 'Her 5. servisinizde %12,5 indirim'],
  [{ rewardType: 'amount', value: '500', cap: 'iki yüz' }, 'Her 5. servisinizde 500 TL indirim'],
  [{ threshold: '1' }, undefined],
  [{ threshold: '21' }, undefined],
  [{ threshold: '5,5' }, undefined],
  [{ value: '-5' }, undefined],
  [{ value: '0' }, undefined],
  [{ cap: 'iki yüz' }, undefined],
  [{ cap: '-250' }, undefined],
  [{ minimum: '1.5.0' }, undefined],
] as const)('the rule %o becomes "%s"', (typed, sentence) => {
  const rule = readLoyaltyRule({ ...TYPED, ...typed });
  // `rule &&` lets `undefined` through, so a refused rule is compared as it is and not turned into
  // a sentence.
  expect(rule && loyaltyRuleSentence(rule)).toBe(sentence);
});

test('ending the programme tells who loses and who keeps a reward', () => {
  const overview = (stats?: object) => LoyaltyOverview.fromJson({ program: { id: 'abc' }, stats });
  // A programme with nothing but an id is read as none, and the days of grace fall back to 90.
  expect(overview()).toMatchObject({ program: undefined, graceDays: 90, countingStarted: false });
  expect(loyaltyEndConfirmText(overview())).toBe(
    'Programı bitirirseniz yeni ödül hakkı doğmaz. Uygulanmış indirimler geri alınmaz. Bitirilsin mi?',
  );
  // The count given as the string '3' is read as a number, and both groups of vehicles are named.
  expect(loyaltyEndConfirmText(overview({ near_reward_count: '3', eligible_count: 2 }))).toBe(
    'Programı bitirirseniz ödüle 1 servis kalan 3 aracın hakkı doğmayacak. Hakkı doğmuş 2 araç ödülünü 90 gün içinde açılan ilk işte kullanabilir. Uygulanmış indirimler geri alınmaz. Bitirilsin mi?',
  );
  // The count of near rewards falls back to 0 and is still written, while the part about waiting
  // rewards is left out.
  expect(loyaltyStatsLine(overview({ applied_last_30_days: 4 }))).toBe(
    'Son 30 günde uygulanan ödül: 4 · Ödüle 1 servis kalan araç: 0',
  );
});

/**
 * `grace` is the string 'true' here, which does not count as true: the expected text lacks the
 * sentence about a paused programme that the next row has.
 */
const ELIGIBLE = { state: 'eligible', visit_number: 5, reward: '%10', discount_preview_try: 460, grace: 'true' };

// 4.7 needed visits are cut to 4. A missing `needed` gives no banner, and neither does a state
// without a text. The stale row has no expected discount and so must not warn.
test.each([
  [
    ELIGIBLE,
    'apply',
    'Sadakat ödülü: bu araç 5. servisinde. Programınıza göre bu işte %10 indirim hakkı var (bugünkü işçilik + parça toplamına göre ₺460).',
  ],
  [
    { state: 'eligible', reward: '500 TL', grace: true },
    'apply',
    'Sadakat ödülü: Programınıza göre bu işte 500 TL indirim hakkı var. Program duraklatıldı ya da bitti; bu hak doğduğu için korunuyor.',
  ],
  [{ state: 'progress', visits: '3', needed: 4.7 }, undefined, 'Sadakat: 3/4 servis tamamlandı.'],
  [{ state: 'progress', visits: 3 }, undefined, undefined],
  [{ state: 'applied', discount_try: 1234.5, can_revert: true }, 'revert', 'Sadakat indirimi uygulandı: ₺1.234,50.'],
  [{ state: 'applied', can_revert: false, stale: true }, undefined, 'Sadakat indirimi uygulandı.'],
  [{ state: 'closed' }, undefined, undefined],
  [{ state: 'expired', visits: 1, needed: 4 }, undefined, undefined],
])('an order that stands at %o offers %s', (json, action, text) => {
  const banner = loyaltyOrderBanner(OrderLoyalty.fromJson(json), true);
  expect([banner?.action, banner?.text]).toEqual([action, text]);
  expect(banner?.warning).toBeUndefined();
  // Without the right to edit payments no row may offer an action, whatever its state.
  expect(loyaltyOrderBanner(OrderLoyalty.fromJson(json), false)?.action).toBeUndefined();
});

test('a discount that no longer fits the price says what it would be', () => {
  // Unlike the stale row above, this one has the expected amount, so the warning appears.
  const stale = { state: 'applied', discount_try: 460, stale: true, expected_discount_try: 500 };
  expect(loyaltyOrderBanner(OrderLoyalty.fromJson(stale), true)?.warning).toContain('indirim ₺500 olurdu.');
});
