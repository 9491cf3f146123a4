/*
 * Checks the rules behind the appointment screens without rendering them: how typed text becomes
 * an answer, what is still sent when the request has changed meanwhile, how rows are grouped and
 * which actions a member is offered. Time stands still at NOW, and requests are built from JSON,
 * so their parsing takes part as well. Most cases are tables whose last column is the expected
 * result.
 */
import { expect, onTestFinished, test } from 'vitest';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { AppClock } from '~/core/utils/AppClock';
import type { JsonObject } from '~/core/utils/json';
import { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { UserAccess } from '~/domain/entities/UserAccess';
import { AppointmentAnswer } from './AppointmentAnswer';
import { appointmentOffers } from './appointmentOffers';
import { appointmentRows } from './appointmentRows';

const NOW = Temporal.Instant.from('2027-03-15T09:00:00Z');
const inHours = (hours: number) => NOW.add({ hours });

/**
 * The email channel is preset because a request without a channel can't be answered; a case that
 * needs this passes null.
 */
const request = (json: JsonObject = {}) =>
  AppointmentRequestItem.fromJson({ id: 1, quoted_amount: null, customer_notify_channel: 'email', ...json });

/**
 * The earlier answer names a time 30 hours ago. It must not get in the way while it is left as it
 * is, since only a new time is validated.
 */
const asked = request({ quoted_amount: 1500, business_note: 'Parça dahil', slot_at: inHours(-30).toString() });

// Each row alters an answer that otherwise equals the one in asked, and expects either the payload
// or the message. The limits are crossed narrowly: 90 * 24 + 1 is 2161 hours against 2160 allowed,
// 501 characters against 500, and 1500 as the upper amount against an equal lower one. Two hours
// ago is refused because validate tolerates just one.
test.each([
  [{ amount: '1.500,50' }, { quoted_amount: 1500.5 }],
  [{ amount: '' }, { quoted_amount: null }],
  [{ amountMax: '2.000' }, { quoted_amount_max: 2000 }],
  [{ note: ' Parça dahil ' }, 'Değişiklik yok.'],
  [{ note: '' }, { business_note: null }],
  [{ slot: undefined }, { slot_at: null }],
  [{ slot: inHours(2) }, { slot_at: '2027-03-15T11:00:00+00:00' }],
  [{ slot: inHours(-2) }, 'Saat geçmişte kalmış; yeni bir saat seçin.'],
  [{ slot: inHours(90 * 24 + 1) }, 'Saat en geç 90 gün sonrası olabilir.'],
  [{ amount: 'bin' }, 'Tutarı rakamla yazın.'],
  [{ amount: '0,5' }, 'Tutar 1 ile 99.999.999 ₺ arasında olmalı.'],
  [{ amount: '', amountMax: '900' }, 'Üst tutardan önce tutarı girin.'],
  [{ amountMax: '1500' }, 'Üst tutar, tutardan büyük olmalı.'],
  [{ note: 'x'.repeat(501) }, 'Not en çok 500 karakter olabilir.'],
])('an answer with %o', (changed, result) => {
  // read takes its time from AppClock, so the clock is held at NOW for the length of the test.
  onTestFinished(AppClock.replace(() => NOW));
  const typed = { amount: '1500', amountMax: '', note: 'Parça dahil', slot: inHours(-30), ...changed };
  const answer = AppointmentAnswer.read(asked, typed);
  expect(typeof answer === 'string' ? answer : AppointmentAnswer.diff(asked, answer)).toEqual(result);
});

// The middle column is what the request has come to hold since it was opened, the last what still
// has to be sent. A stored value that equals the new answer is left out, so a lost reply leads to
// an empty payload.
test.each([
  ['nobody else', {}, { quoted_amount: 1800, business_note: 'Yarın hazır' }],
  ['a colleague with another time', { slot_at: null }, { quoted_amount: 1800, business_note: 'Yarın hazır' }],
  ['an attempt whose reply was lost', { quoted_amount: 1800, business_note: 'Yarın hazır' }, {}],
  ['one that was put right since', { quoted_amount: 8100, business_note: 'Yarın hazır' }, { quoted_amount: 1800 }],
  ['a colleague with another price', { quoted_amount: 1900 }, 'Bu arada değişti: Tutar «₺1.900».'],
])('a request that was answered meanwhile by %s', (_, since, sent) => {
  const stored = { quoted_amount: 1500, business_note: 'Parça dahil', slot_at: inHours(-30).toString() };
  const opened = AppointmentAnswer.of(asked);
  const answer = { ...opened, amount: 1800, note: 'Yarın hazır' };
  // Two versions are known: the one opened, with 1500, and an attempt with 8100. Finding 8100
  // stored is therefore no conflict and 1800 replaces it, while 1900 is in neither and is reported
  // as someone else's change.
  const known: KnownVersions<AppointmentAnswer> = [opened, { ...answer, amount: 8100 }];
  const changes = () => AppointmentAnswer.changesTo(request({ ...stored, ...since }), known, answer);
  // The call is wrapped in a function because a conflict is thrown, not returned.
  if (typeof sent === 'string') expect(changes).toThrow(sent);
  else expect(changes()).toEqual(sent);
});

test('bookings that wait come first, then those to come; all else stays in its order', () => {
  const booking = (id: number, slot_state: string, hours: number, deadline?: number) =>
    request({
      id,
      slot_state,
      slot_at: inHours(hours).toString(),
      confirm_deadline_at: deadline && inHours(deadline).toString(),
    });
  const plain = request({ id: 9 });
  const items = [
    booking(1, 'confirmed', 5),
    plain,
    booking(2, 'requested', 20, 8),
    booking(3, 'confirmed', -1),
    booking(4, 'confirmed', 2),
    booking(5, 'requested', 30, 4),
  ];
  const shown = appointmentRows(items, NOW).map((row) => ('item' in row ? row.item.id : row.title));
  // Booking 5 has 4 hours left to be confirmed and 2 has 8, so 5 leads. Of those to come, 4 is due
  // in 2 hours and 1 in 5. Booking 3 was an hour ago and follows 9, as in items.
  expect(shown).toEqual(['Onay bekleyen (2)', '5', '2', 'Yaklaşan', '4', '1', 'Talepler', '9', '3']);
  expect(appointmentRows([plain], NOW)).toEqual([{ item: plain }]);
});

const access = (...permissions: string[]) => UserAccess.fromMembership({ permissions });
const soon = inHours(1).toString();
const all = access('appointments.respond', 'amounts.view', 'vehicles.manage');

// The last column lists the offered actions in the order of the keys of offered, which the
// comparison depends on.
test.each([
  ['a new request', {}, all, ['answer', 'order', 'move']],
  ['without the amounts', {}, access('appointments.respond', 'vehicles.manage'), ['order', 'move']],
  ['nobody to tell', { customer_notify_channel: null }, all, ['order', 'move']],
  ['taken back by the customer', { cancelled_by: 'customer' }, all, []],
  ['closed', { status: 'closed' }, all, ['move']],
  ['with an order', { service_order_id: 4 }, all, ['answer', 'move']],
  ['a booking that waits', { slot_state: 'requested' }, all, ['answer']],
  ['a booking that has passed', { slot_state: 'confirmed', slot_at: inHours(-1).toString() }, all, ['order', 'win']],
  ['a booking to come', { slot_state: 'confirmed', slot_at: soon }, all, ['answer', 'order', 'win', 'cancel']],
  ['whose car came early', { slot_state: 'confirmed', slot_at: soon, service_order_id: 4 }, all, ['answer', 'win']],
  ['seen by who may only look', {}, access('quotes.view'), []],
])('%s', (_, json, member, can) => {
  const { canAnswer, canStartOrder, canMove, canWinBooking, bookingActions } = appointmentOffers(
    request(json),
    member,
    NOW,
  );
  const cancel = bookingActions.includes('cancel');
  const offered = { answer: canAnswer, order: canStartOrder, move: canMove, win: canWinBooking, cancel };
  expect(Object.entries(offered).flatMap(([name, isOffered]) => (isOffered ? name : []))).toEqual(can);
});
