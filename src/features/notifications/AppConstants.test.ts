import { expect, test } from 'vitest';
import { AppConstants } from './AppConstants';

const details = {
  customerName: "Ali $& $' {plaka}",
  plate: '34 ABC 123',
  estimatedDeliveryDate: '05.01.2025',
  remainingAmount: '1250',
};

test('a message takes both spellings of a placeholder and puts every value in as it stands', () => {
  const template = '{isletme}: {musteri}={customerName}, {plaka} {tarih} {tutar} {plaka} {indirim} {takip_linki}';
  expect(AppConstants.fillTemplate(template, details)).toBe(
    `Servisiniz: Ali $& $' {plaka}=Ali $& $' {plaka}, 34 ABC 123 05.01.2025 1250 34 ABC 123 {indirim} ` +
      '[takip linki gönderirken eklenir]',
  );
});
