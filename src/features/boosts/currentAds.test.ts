/*
 * Checks the sentences and decisions that members see about packages, running ads, ended ads and
 * cancellations. Most inputs are JSON in the server's field names, passed through fromJson, so the
 * parsing of entities is tested along with the wording. A fixed instant stands in for the clock,
 * which keeps relative texts such as 'yarın' stable.
 */
import { expect, test } from 'vitest';
import type { JsonObject } from '~/core/utils/json';
import { AdSubmissionItem } from '~/domain/entities/AdSubmissionItem';
import { BoostPackage } from '~/domain/entities/BoostPackage';
import { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { pointsNote } from './adSubmissionTexts';
import { boostStateText } from './boostStateText';
import { boostStatsLines } from './boostStatsLines';
import { campaignUpdatedText } from './campaignRules';
import { cancelConfirmText, cannotEndText } from './endingBoosts';
import { recentBoostLine } from './recentBoostLine';
import { resolveAction } from './resolveAction';

/**
 * Noon UTC is 15:00 in Istanbul, which is why the rows below expect 'yarın 15:00' for a time
 * exactly one day later.
 */
const now = Temporal.Instant.from('2025-03-14T12:00:00Z');
/**
 * All three lie before now; rows combine them to put a start, an end and a cancellation in
 * different orders.
 */
const [first, eighth, tenth] = ['2025-03-01T10:00:00Z', '2025-03-08T10:00:00Z', '2025-03-10T10:00:00Z'];
const tomorrow = '2025-03-15T12:00:00Z';

const pending = { status: 'pending' };
const queued = { status: 'scheduled', starts_at: tomorrow };
const live = { status: 'active' };

const photos = { key: 'photos', label: 'En az 3 fotoğraf' };
/**
 * Stays not ready even with nothing listed, which one row uses to show that an empty list doesn't
 * block an order.
 */
const blocked = (...missing: object[]) => ({ ready: false, missing });
const like = (part: string) => expect.stringContaining(part);
const running = { state: 'queue', starts_at: tomorrow };

// Rows with two obstacles fix which reason wins: missing requirements come before a full queue,
// and a full queue before a balance of 0. A balance of 399 against a price of 400 gives 'Eksik: 1
// puan', and three missing items show the first label and '+2'. The hint about the queue stays
// even for a member who may not order.
test.each<[JsonObject, { balance?: number; canManage?: boolean }, object]>([
  [{}, {}, { canOrder: true, label: 'Puanla Al' }],
  [{}, { balance: 399 }, { reason: 'Eksik: 1 puan', shortfallNote: 'Puanınız bu paket için yetmiyor.' }],
  [{ points_price: 0 }, {}, { reason: 'Bu paket puanla alınamaz.' }],
  [{ queue: running }, {}, { canOrder: true, label: 'Bitince başlasın', hint: like("yarın 15:00'te bitiyor") }],
  [{ queue: { state: 'queue' } }, {}, { canOrder: true, label: 'Bitince başlasın', hint: undefined }],
  [{ queue: running }, { canManage: false }, { reason: 'Reklamı Patron alabilir.', hint: like('yarın') }],
  [{ queue: { state: 'full' } }, { balance: 0 }, { reason: like('Bu türde bir reklamınız yayında, bir tane de') }],
  [{ queue: { state: 'full' }, readiness: blocked(photos) }, {}, { reason: 'En az 3 fotoğraf', missing: photos }],
  [{ readiness: blocked(photos, { key: 'a' }, { key: 'b' }) }, {}, { reason: 'En az 3 fotoğraf (+2 eksik daha)' }],
  [{ readiness: blocked() }, {}, { canOrder: true }],
])('the package %j for a buyer with %j', (json, buyer, expected) => {
  // The row is spread last, so it can replace the price of 400, as the row with price 0 does.
  const offered = BoostPackage.fromJson({ points_price: 400, ...json });
  const action = resolveAction(offered, { balance: 400, canManage: true, ...buyer }, now);
  // Refusal is the default expectation, so only rows that allow the order say canOrder. Properties
  // that a row doesn't name are not checked.
  expect(action).toMatchObject({ canOrder: false, ...expected });
});

const review = (status: string) => ({ status, reason: 'Telefon var.' });
/**
 * Kept the same in the three review rows, so that only the review status decides which sentence
 * appears.
 */
const awaited = { awaiting_new_creative: true };

// An approved review lets the call for a new picture through, while the other two statuses hide
// it. The row with starts_in_seconds 0 counts as live although its starts_at is tomorrow, and its
// 90,000 seconds are 25 hours, hence '1 gün 1 saat'. An end in the past and no end at all both
// read 'Süresi doldu'.
test.each<[JsonObject, string]>([
  [
    { ...pending, review: review('changes_requested'), creative: awaited },
    'Düzeltme istendi: Telefon var. Reklamlarım',
  ],
  [{ ...pending, review: review('in_review'), creative: awaited }, 'Ravelo reklamınızı inceliyor'],
  [
    { ...pending, review: review('approved'), creative: awaited },
    'Reklamınız başlamadı: web panelde (localhost/panel ›',
  ],
  [pending, 'Reklamınız görselinizin onayını bekliyor'],
  [queued, "yarın 15:00'te başlayacak"],
  [{ status: 'scheduled' }, 'Yayındaki reklamınız bitince başlayacak.'],
  [{ ...queued, starts_in_seconds: 0, remaining_seconds: 90_000 }, '1 gün 1 saat kaldı'],
  [{ ...live, ends_at: tomorrow }, '1 gün kaldı'],
  [{ ...live, ends_at: first }, 'Süresi doldu'],
  [live, 'Süresi doldu'],
])('the ad %j says "%s"', (json, text) => {
  // Compares beginnings only, so rows can leave out the rest of the long sentences.
  expect(boostStateText(BusinessBoost.fromJson(json), now).startsWith(text)).toBe(true);
});

// Covers counts that are absent and read as 0, a start date shown only for the list measure, and
// an e-mail label that stays hidden when e-mails aren't offered.
test.each<[JsonObject, string, boolean, string[]]>([
  [{ impressions: 1234, clicks: 56, measure: 'showcase', since: first }, 'x', true, ['Gösterim 1.234 · Tıklama 56']],
  [{ measure: 'list', since: first }, 'x', true, ['Liste gösterimi 0 · Tıklama 0', "Ölçüm 1 Mart'tan beri"]],
  [{}, 'campaign_announcement', true, ['Gösterim 0 · Tıklama 0', 'E-posta gönderilmedi']],
  [{ emails_label: '40' }, 'campaign_announcement', true, ['Gösterim 0 · Tıklama 0', 'E-posta: 40 gönderildi']],
  [{ emails_label: '40' }, 'campaign_announcement', false, ['Gösterim 0 · Tıklama 0']],
])('the reach %j of a "%s", with e-mails: %s', (stats, boost_type, emailOffered, lines) => {
  const boost = BusinessBoost.fromJson({ stats, boost_type });
  // Checks the order and number of lines as well as their text, but not their kind.
  expect(boostStatsLines(boost, emailOffered).map(({ text }) => text)).toEqual(lines);
});

// A canceled ad counts as never begun when it has no start, was canceled before its start, or has
// a start still ahead. For a stopped ad the earlier of end and cancellation closes the period: 8
// March in both rows, whichever field holds it. An expired ad without an end repeats its start
// date.
test.each<[JsonObject, string]>([
  [{ status: 'canceled' }, 'Başlamadan iptal edildi'],
  [{ status: 'canceled', starts_at: eighth, canceled_at: first }, 'Başlamadan iptal edildi'],
  [{ status: 'canceled', starts_at: tomorrow }, 'Başlamadan iptal edildi'],
  [{ status: 'canceled', starts_at: first }, 'Durduruldu'],
  [
    { status: 'canceled', starts_at: first, ends_at: eighth, canceled_at: tenth },
    'Durduruldu · 01.03.2025 – 08.03.2025',
  ],
  [
    { status: 'canceled', starts_at: first, ends_at: tenth, canceled_at: eighth },
    'Durduruldu · 01.03.2025 – 08.03.2025',
  ],
  [{ status: 'expired', starts_at: first }, 'Bitti · 01.03.2025 – 01.03.2025'],
  [{ status: 'expired' }, 'Bitti'],
  [
    { status: 'paused', starts_at: first, ends_at: eighth },
    'Pasif: acil rozetiniz incelemede (süre işler, uzatma yok) · 01.03.2025 – 08.03.2025',
  ],
])('the ended ad %j reads "%s"', (json, line) => {
  expect(recentBoostLine(BusinessBoost.fromJson(json), now)).toBe(line);
});

/**
 * The outer spaces are deliberate: the expected text has none, so the message must be trimmed.
 */
const refused = { allowed: false, message: ' Destekten durdurulur. ' };

// Two expectations to a row: first for a member who may manage ads, then for one who may not. A
// message counts only with a refusal, so the 'x' beside allowed: true appears nowhere. The
// dealer's queued ad can be ended by the owner, while others are sent to whoever granted it.
test.each<[JsonObject, string | undefined, string]>([
  [live, undefined, 'Reklamı Patron durdurabilir.'],
  [{ ...live, cancel: { allowed: true, message: 'x' } }, undefined, 'Reklamı Patron durdurabilir.'],
  [{ ...live, cancel: { allowed: false } }, 'Bu reklam uygulamadan durdurulamaz.', 'Reklamı Patron durdurabilir.'],
  [{ ...live, cancel: refused }, 'Destekten durdurulur.', 'Destekten durdurulur.'],
  [pending, undefined, 'Talebi Patron geri çekebilir.'],
  [queued, undefined, 'Sıradaki reklamı Patron geri çekebilir.'],
  [
    { ...queued, source: 'dealer' },
    undefined,
    'Bu reklam bayiniz ya da Ravelo tarafından tanımlandı; geri çekmek için onlarla görüşün.',
  ],
])('what keeps the owner, and everybody else, from ending %j', (json, owner, others) => {
  const boost = BusinessBoost.fromJson(json);
  expect([cannotEndText(boost, true, now), cannotEndText(boost, false, now)]).toEqual([owner, others]);
});

test("before an ad ends, the server's words come first", () => {
  // Uses the fixed instant, since the fallback sentence depends on the stage.
  const ask = (json: JsonObject) => cancelConfirmText(BusinessBoost.fromJson(json), now);
  const said = { allowed: true, message: ' 200 puan iade edilir. ' };
  expect(ask({ ...live, cancel: said })).toBe('200 puan iade edilir. Devam edilsin mi?');
  // A message of one space is empty once trimmed, so the live stage's own sentence takes its
  // place.
  expect(ask({ ...live, cancel: { allowed: true, message: ' ' } })).toMatch(
    /^Reklam durdurulacak; .* Devam edilsin mi\?$/,
  );
});

// The queued ad starts a day after now and the live one has no start, which covers both wordings.
test('a corrected campaign is seen at once, or when its ad begins', () => {
  expect(campaignUpdatedText(BusinessBoost.fromJson(queued), now)).toContain('reklam başlayınca sitede');
  expect(campaignUpdatedText(BusinessBoost.fromJson(live), now)).toContain('birkaç saniye içinde sitede');
});

// Points are returned only on rejection; with 120 spent and changes requested they stay set aside.
test.each([
  ['rejected', 120, '120 puan hesabınıza aynen iade edildi.'],
  ['rejected', 0, 'Bu reklam için puan düşülmemişti.'],
  ['changes_requested', 120, 'Ücretiniz ayrılmış olarak bekliyor; düzeltip gönderince yeniden incelenir.'],
])('of an ad that is %s, its %s points: %s', (status, points_spent, note) => {
  // The amount sits under boost in the JSON and reaches pointsNote as pointsSpent.
  expect(pointsNote(AdSubmissionItem.fromJson({ status, boost: { points_spent } }))).toBe(note);
});
