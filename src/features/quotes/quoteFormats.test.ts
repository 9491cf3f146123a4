/*
 * Checks the countdown, the labels and the access rules of quotes as plain functions, without a
 * screen or a network. The moments are fixed, so the results do not depend on when or where the
 * tests run.
 */
import { expect, test } from 'vitest';
import { fromIstanbulWall } from '~/core/utils/fromIstanbulWall';
import { Business } from '~/domain/entities/Business';
import { User } from '~/domain/entities/User';
import { UserAccess } from '~/domain/entities/UserAccess';
import { QuoteAccess } from './QuoteAccess';
import { quoteIsUrgent, quoteRemainingFraction, quoteRemainingLabel } from './quoteCountdown';
import {
  appointmentAmountLabel,
  quoteAmountLabel,
  quoteSlotLabel,
  quoteTitleLine,
  quoteVehicleLine,
} from './quoteLabels';

// The rows sit on the edges: 899 and 900 seconds part urgent from not urgent, and full hours and
// days drop the zero behind them. Half a second before the end the label already says that time is
// up, while the request still counts as urgent.
test.each([
  [-5, 'Süre doldu', false],
  [0.5, 'Süre doldu', true],
  [59, '1 dakikadan az kaldı', true],
  [899, '14 dk kaldı', true],
  [900, '15 dk kaldı', false],
  [3_600, '1 sa kaldı', false],
  [3_660, '1 sa 1 dk kaldı', false],
  [86_400, '1 gün kaldı', false],
  [178_200, '2 gün 1 sa kaldı', false],
])('%d seconds before the end: %s', (seconds, label, isUrgent) => {
  const now = Temporal.Instant.from('2025-03-14T12:00:00Z');
  // Given in milliseconds because Temporal takes no fractions, and one row is half a second.
  const deadline = now.add({ milliseconds: seconds * 1_000 });
  expect([quoteRemainingLabel(deadline, now), quoteIsUrgent(deadline, now)]).toEqual([label, isUrgent]);
});

test('how much of the time is left stays between all and nothing', () => {
  const start = Temporal.Instant.from('2025-03-14T12:00:00Z');
  const end = start.add({ hours: 2 });
  // The hours are counted from the start of a two-hour span, and -1 and 3 lie outside it. Half an
  // hour in, 90 of 120 minutes are left, which is 0.75.
  const left = [-1, 0, 0.5, 2, 3].map((hours) =>
    quoteRemainingFraction(start, end, start.add({ minutes: hours * 60 })),
  );
  // The last value has a start equal to its end and must be 0, not a division by zero.
  expect([...left, quoteRemainingFraction(end, end, start)]).toEqual([1, 1, 0.75, 0, 0, 0]);
});

test('texts leave out what nobody knows', () => {
  expect(quoteSlotLabel(Temporal.Instant.from('2025-01-06T06:30:00Z'))).toBe('6 Ocak Pazartesi 09:30');
  // A day past the end of the month rolls over, so 32 January becomes 1 February. Nine o'clock in
  // Istanbul is 06:00 in UTC.
  expect(fromIstanbulWall(2025, 1, 32, 9, 0).toString()).toBe('2025-02-01T06:00:00Z');
  expect(appointmentAmountLabel(1_250, 1_500)).toBe('₺1.250 – ₺1.500 (KDV dahil)');
  expect([quoteTitleLine({ city: 'İzmir' }), quoteTitleLine({})]).toEqual(['İzmir', '']);
  expect(quoteVehicleLine({ brand: 'Fiat', year: 2019 }, '34 *** 82')).toBe('Fiat 2019 · 34 *** 82');
});

// An upper amount counts for a range alone, so the fixed offer leaves out its 1200. An assessment
// on site has its own text even where amounts are hidden.
test.each([
  [{ offerType: 'onsite_assessment', amountVisible: false }, 'Fiyatı aracı görünce verirsiniz'],
  [{ offerType: 'fixed', amountVisible: false, quotedAmount: 900 }, '—'],
  [{ offerType: 'fixed', amountVisible: true, quotedAmount: 900, quotedAmountMax: 1_200 }, '₺900'],
  [{ offerType: 'range', amountVisible: true, quotedAmount: 900, quotedAmountMax: 1_200 }, '₺900 – ₺1.200'],
])('%j costs %s', (offer, label) => {
  expect(quoteAmountLabel(offer)).toBe(label);
});

const { canView, canViewAmounts, canSend, canBlockCustomers, cannotSendText } = QuoteAccess;

// Sending needs the right to see amounts as well, as the second row shows. The third switches the
// quote center off, which takes everything but the amounts; the fourth lacks quotes.view and loses
// sending and blocking with it.
test.each([
  [['quotes.view', 'quotes.send', 'amounts.view'], true, [true, true, true, true]],
  [['quotes.view', 'quotes.send'], true, [true, false, false, true]],
  [['quotes.view', 'quotes.send', 'amounts.view'], false, [false, true, false, false]],
  [['quotes.send', 'amounts.view'], true, [false, true, false, false]],
])('%j, quote center %s: view, amounts, send, block', (permissions, quote_center, expected) => {
  const user = { ...User.fromJson({}, '1'), access: UserAccess.fromMembership({ permissions }) };
  const business = Business.fromJson({ platform_capabilities: { quote_center } });
  expect([canView, canViewAmounts, canSend, canBlockCustomers].map((may) => may(user, business))).toEqual(expected);
  expect(cannotSendText(user)).toContain('tutarları görme yetkisi');
  // Without a user nothing is allowed, even if the business has the quote center.
  expect([canView, canSend, canViewAmounts].map((may) => may(undefined, business))).toEqual([false, false, false]);
});
