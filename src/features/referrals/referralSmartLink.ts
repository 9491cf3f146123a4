import { AppSettings } from '~/core/constants/AppSettings';

const CODE_FORMAT = /^[A-Z0-9]{4,20}$/;

/** Where a phone gets the app, with the code of whoever recommends it. Empty for what can't be a code. */
export function referralSmartLink(code: string): string {
  const ref = code.replace(/\s+/g, '').toUpperCase();
  return CODE_FORMAT.test(ref) ? `${AppSettings.webSite}/indir?${new URLSearchParams({ ref })}` : '';
}

export const ReferralQrTexts = {
  caption: (code: string): string =>
    'Karşınızdaki telefon kamerasıyla okutsun: uygulamayı indirme sayfası açılır. ' +
    `Kaydolurken ${code} kodunu yazsın.`,
};
