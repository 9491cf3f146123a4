import { expect, test } from 'vitest';
import { AppSettings } from '~/core/constants/AppSettings';
import { trackingShareMessage } from './trackingMessage';

test.each([
  [' Aydın Oto ', ' Ali Kaya ', ' 34 ABC 123 ', 'Aydın Oto: Merhaba Ali Kaya, 34 ABC 123 plakalı aracınızın'],
  ['', ' ', '', 'Merhaba, aracınızın'],
])('the message drops what is not known', (business, customer, plate, beginning) => {
  const link = 'https://ravelo.example/takip/7?a=1';
  expect(trackingShareMessage(business, customer, plate, link)).toBe(
    `${beginning} durumunu bu bağlantıdan takip edebilirsiniz: ${link} — Ravelo ile gönderildi · ${AppSettings.webSite}`,
  );
});
