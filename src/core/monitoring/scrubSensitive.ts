import type { ReportData, ReportValue } from './CrashReporter';

/** Takes a whole run of letters at once, address or not, so that a long run is read only once. */
const EMAIL = /[A-Za-z0-9._%+-]+(@[A-Za-z0-9.-]+\.[A-Za-z]{2,})?/g;
const TURKISH_PHONE = /(?<!\d)(?:\+?90|0)?[\s\-.]?\(?5\d{2}\)?[\s\-.]?\d{3}[\s\-.]?\d{2}[\s\-.]?\d{2}(?!\d)/g;
const FOREIGN_PHONE = /\+\d{10,14}(?!\d)/g;
/** Database error codes look like plates. */
const PLATE = /(?<!\w)(?<!SQLSTATE\[)(?:0[1-9]|[1-7]\d|8[01])\s?(?:[A-Z]\s?\d{3,5}|[A-Z]{2,3}\s?\d{2,5})(?!\w)/gi;
const QR_TOKEN = /(?<=#t=)[A-Za-z0-9]{16,}/g;

const LINKS_WITH_TOKEN = [
  'public/tracking',
  'public/approvals',
  'public/reviews',
  'public/cards',
  'public/service-book',
  'public/service-book-print',
  'public/color-approvals',
  'public/business-applications',
  'qr/resolve',
  'cards/lookup',
  'pay',
  'guvenlik/ben-degilim',
  'takip',
  'onay',
  'yorum/l',
  'yorum(?!/l/)',
  'kart',
  'renk-onayi',
  'servis-gecmisi',
  'basvuru',
];
const LINK_TOKEN = new RegExp(`(/(?:${LINKS_WITH_TOKEN.join('|')}))/(?!\\[token\\])[^/?#\\s"<>]+`, 'g');

/**
 * Puts a fixed word in place of e-mail addresses, phone numbers, plates and the secret part of public links.
 * In this order: the digits of an e-mail address are no phone number.
 */
export function scrubSensitiveText(text: string): string {
  return text
    .replace(EMAIL, (run, host) => (host ? '[e-posta]' : run))
    .replace(TURKISH_PHONE, '[telefon]')
    .replace(FOREIGN_PHONE, '[telefon]')
    .replace(PLATE, '[plaka]')
    .replace(LINK_TOKEN, '$1/[token]')
    .replace(QR_TOKEN, '[token]');
}

function scrubValue(value: ReportValue): ReportValue {
  if (typeof value === 'string') return scrubSensitiveText(value);
  if (Array.isArray(value)) return value.map(scrubValue);
  return typeof value === 'object' && value !== null ? scrubSensitiveMap(value as ReportData) : value;
}

/** All keys with scrubbed values, however deep they lie. */
export function scrubSensitiveMap(map: ReportData): ReportData {
  return Object.fromEntries(Object.entries(map).map(([key, value]) => [key, scrubValue(value)]));
}
