/*
 * Checks the texts about requests and offers, from server-like JSON to the finished Turkish
 * sentence. Requests and offers are built with `fromJson`, so a change in how fields are read can
 * fail here as well as a change in wording. The moment that counts as now is handed in, which
 * keeps the results the same on whatever day the tests run.
 */
import { expect, test } from 'vitest';
import { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { QuoteOffer } from '~/domain/entities/customer_quotes/QuoteOffer';
import { earlyNotice, emptyLine, reachTexts, shownOffers, standingLines, waitingNotice } from './quoteStanding';
import { offerBadges, offerFacts, offerPrice, quoteLine, quoteWhen } from './quoteTexts';

/**
 * The spread comes last, so a case can replace the open status; `{ status: 'draft' }` gives a
 * draft with id 1.
 */
const quote = (json: object) => QuoteDetail.fromJson({ id: 1, status: 'open', ...json })!;
/**
 * 11:00 in Istanbul. Openings in 2099 lie after it, which is what makes a request one that opens
 * later.
 */
const now = Temporal.Instant.from('2026-03-01T08:00:00Z');
const offer = (json: object) => QuoteOffer.fromJson({ id: 1, ...json })!;

// Times go in as UTC and come out three hours later, as in Istanbul: 09:30Z reads 12:30. The draft
// and the hidden request have a closing time too, but it is told only while workshops can see the
// request.
test.each([
  ['draft', { status: 'draft', schedule: { offers_close_at: '2026-03-01T09:30:00Z' } }, []],
  [
    'collecting offers',
    { schedule: { offers_close_at: '2026-03-01T09:30:00Z' } },
    ['Teklifler 01.03.2026 12:30 saatine kadar toplanıyor.'],
  ],
  ['closing at no readable time', { schedule: { offers_close_at: 'yarın', offers_open_at: '?' } }, []],
  [
    'waiting for the morning',
    { schedule: { offers_open_at: '2099-01-01T06:00:00Z' } },
    ['Talebin 01.01.2099 09:00 itibarıyla ustalara açılacak.'],
  ],
  [
    'one workshop asked',
    { mode: 'targeted', targets: [{ business: { name: 'Aydın Oto' } }], schedule: { open_ended: true } },
    ['Fiyat sorduğun işletme: Aydın Oto', 'Süre yok; işletmenin cevabı bekleniyor.'],
  ],
  [
    'under review',
    { hidden: true, schedule: { offers_close_at: '2026-03-01T09:30:00Z' } },
    ['Talebin incelemeye alındı. İnceleme sürerken işletmelere görünmez ve yeni teklif alınmaz.'],
  ],
  [
    'to be decided',
    { status: 'offers_closed', schedule: { decision_until: '2026-03-02T09:30:00Z' } },
    ['Seçimini 02.03.2026 12:30 saatine kadar yapabilirsin.'],
  ],
])('a request says where it stands: %s', (_, json, lines) => {
  // Compares the whole list, so a line too many or in another order fails as well.
  expect(standingLines(quote(json), now)).toEqual(lines);
});

test('how many have seen it is told once it is open to more than one workshop', () => {
  const reach = { targets: 12, viewed: 7, dismissed: 2 };
  expect(reachTexts(quote({ reach }), now)).toEqual({
    seen: 'Talebini 7 işletme gördü · 2 pas geçti',
    targets: '12 işletmeye gitti.',
  });
  // Seven views are on record, yet before the opening only the number of targets is told.
  const later = { reach, schedule: { offers_open_at: '2099-01-01T06:00:00Z' } };
  expect(reachTexts(quote(later), now)).toEqual({ targets: '12 işletmeye gösterilecek.' });
  // One workshop asked, a draft, and a request without reach, whose targets have to count as 0 for
  // it to say nothing.
  expect(
    [{ reach, mode: 'targeted' }, { reach, status: 'draft' }, {}].map((json) => reachTexts(quote(json), now)),
  ).toEqual([undefined, undefined, undefined]);
});

test('without offers it says why, and after a choice nothing but that offer counts', () => {
  const offers = [{ id: 4 }, { id: 5 }];
  expect(emptyLine(quote({ offers }))).toBeUndefined();
  expect(emptyLine(quote({ hidden: true }))).toBeUndefined();
  // The status is still open; the withdrawn flag alone picks the second text of that status.
  expect(emptyLine(quote({ offers_withdrawn: true }))).toMatch(/^Gelen teklif geri çekildi/);
  expect(emptyLine(quote({ status: 'no_offers' }))).toBe('Bu sefer teklif gelmedi.');
  expect(shownOffers(quote({ offers, accepted: { offer_id: 5 } }))).toMatchObject([{ id: 5 }]);
  // Offer 6 is not among 4 and 5, so nothing is left to show, and as `accepted` has no text of its
  // own, the general one is used.
  expect(emptyLine(quote({ status: 'accepted', offers, accepted: { offer_id: 6 } }))).toBe(
    'Bu talepte seçilebilecek teklif yok.',
  );
});

test('whoever may choose before the end is told so, everybody else to wait', () => {
  const early = quote({ offers: [{ id: 4 }], early_select: true, can_accept: true });
  // The two notices exclude each other: waiting is suggested only where choosing early is not.
  expect([earlyNotice(early), waitingNotice(early)]).toEqual([expect.stringMatching(/^1 teklif geldi/), undefined]);
  const late = quote({ offers: [{ id: 4 }], can_accept: true });
  expect([earlyNotice(late), waitingNotice(late)]).toEqual([undefined, expect.stringMatching(/^Süre bitince/)]);
  // A request to a single workshop has no end to wait for, even with an offer there.
  expect(waitingNotice({ ...late, targeted: true })).toBeUndefined();
});

// A range whose two ends are equal is told as one price.
test.each([
  [{}, false, 'Fiyat sorulunca'],
  [{ quoted_amount: 2_400 }, true, '₺2.400 / ay'],
  [{ quoted_amount: 2_400, quoted_amount_max: 2_400 }, false, '₺2.400'],
  [{ quoted_amount: 2_400, quoted_amount_max: 3_600 }, false, '₺2.400 - ₺3.600'],
])('the price of %j', (json, isMonthly, price) => {
  expect(offerPrice(offer(json), isMonthly)).toBe(price);
});

test('offers and requests in a line, without what is not known', () => {
  const business = { rating_avg: 4, district: 'Kadıköy' };
  const full = { duration: { label: '3 saat' }, warranty_days: 180, parts_included: true, business };
  // A rating without a review count shows 0 reviews, and a whole number keeps its decimal: 4
  // becomes 4,0.
  expect(offerFacts(offer(full))).toBe('Süre: 3 saat · 180 gün garanti · parça dahil · ★ 4,0 (0) · Kadıköy');
  expect(offerFacts(offer({ warranty_days: 0, parts_included: false }))).toBe('');
  expect(offerBadges(offer({ best: ['rating', 'speed', 'price'] }))).toEqual(['En uygun fiyat', 'En iyi puan']);
  const { summary } = quote({ status_label: 'Açık', offer_count: 2, district: 'Kadıköy', city: 'İstanbul' });
  expect(quoteLine(summary)).toBe('Açık · 2 teklif · Kadıköy, İstanbul');
  expect(quoteLine(quote({}).summary)).toBe('');
  expect([quoteWhen('2026-03-01T09:30:00Z'), quoteWhen('bugün'), quoteWhen()]).toEqual([
    '01.03.2026 12:30',
    undefined,
    undefined,
  ]);
});
