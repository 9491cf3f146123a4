import { expect, test } from 'vitest';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { doubtIn, type PaymentChanges, withPayment } from './PaymentChanges';

const amounts = { laborAmount: 1000, partsAmount: 500, discountAmount: 200, paidAmount: 0 };
const order = { ...ServiceOrder.fromJson({}), ...amounts };

test.each<[PaymentChanges, string, remaining: number]>([
  [{}, 'unpaid', 1300],
  [{ laborAmount: 1200 }, 'unpaid', 1500],
  [{ paidAmount: 300 }, 'partiallyPaid', 1000],
  [{ paidAmount: 1300 }, 'paid', 0],
  [{ paidAmount: 1500 }, 'paid', 0],
  [{ paidAmount: 1500, discountAmount: 2000 }, 'unpaid', 0],
  [{ laborAmount: 0.1, partsAmount: 0.2, discountAmount: 0, paidAmount: 0.3 }, 'paid', 0],
  [{ paidAmount: 1300, openAccount: true }, 'openAccount', 0],
])('%o makes the order %s', (changes, status, remaining) => {
  const changed = withPayment(order, changes);
  expect([changed.paymentStatus, ServiceOrder.remainingAmount(changed)]).toEqual([status, remaining]);
});

test('an open account stays one until somebody closes it', () => {
  const onAccount = withPayment(order, { openAccount: true });
  expect(withPayment(onAccount, { paidAmount: 300 }).paymentStatus).toBe('openAccount');
  expect(withPayment(onAccount, { paidAmount: 300, openAccount: false }).paymentStatus).toBe('partiallyPaid');
});

test('a note leaves the payment as the server knows it', () => {
  const paidElsewhere = { ...order, paymentStatus: 'paid' } as const;
  const noted = { paymentNote: 'Kalan teslimde' };
  expect(withPayment(paidElsewhere, noted)).toEqual({ ...paidElsewhere, ...noted });
});

test.each<[typed: PaymentChanges, paidBefore: number, doubt: RegExp | undefined, price?: number]>([
  [{ paidAmount: 4_501_100 }, 450, /^Şimdi alınan ₺4\.500\.650\. Ödenenlerin toplamı ₺4\.501\.100, /],
  [{ paidAmount: 800 }, 2_400, /^Şimdi alınan −₺1\.600\. Ödenenlerin toplamı ₺800, iş emrinin tutarı ₺3\.200\.$/],
  [{ paidAmount: 1_000 }, 1_000, /^Şimdi alınan ₺0\./],
  [{ paidAmount: 1_700 }, 1_500, /^Şimdi alınan ₺200\./],
  [{ paidAmount: 0 }, 500, /^Şimdi alınan −₺500\./],
  [{ paidAmount: 300 }, 500, /^Şimdi alınan −₺200\./, 0],
  [{ discountAmount: 3_200 }, 0, /^İndirim ₺3\.200, işçilik ve parça ₺3\.200\.$/],
  // Without the kuruş, or with a whole lira for them.
  [{ paidAmount: 1_235 }, 500, /^Şimdi alınan ₺735\./, 1_734.56],
  [{ discountAmount: 1_734 }, 0, /^İndirim/, 1_734.56],
  [{ paidAmount: 1_735 }, 5_000, undefined, 1_734.56],

  [{ paidAmount: 3_200 }, 2_400, undefined],
  [{ paidAmount: 3_200 }, 45_011, undefined],
  [{ paidAmount: 1_500 }, 1_000, undefined],
  [{ paidAmount: 500 }, 0, undefined, 0],
  [{ paidAmount: 900 }, 500, undefined, 0],
  [{ discountAmount: 200 }, 3_000, undefined],
  [{ paymentNote: 'Kart' }, 9_000, undefined],
])('%o after ₺%d: whoever slips is asked, and nobody else', (typed, paidBefore, doubt, price = 3_200) => {
  const before = { ...order, laborAmount: price, partsAmount: 0, discountAmount: 0, paidAmount: paidBefore };
  const asked = doubtIn(withPayment(before, typed), typed, paidBefore);
  if (doubt) expect(asked).toMatch(doubt);
  else expect(asked).toBeUndefined();
});
