import { path, pathSegment } from '~/core/utils/path';

export const reviewsPath = (slug: string): string => path`/m/isletme/${slug}/yorumlar`;

/** Where a time of the workshop's calendar is chosen, for a new booking or in place of one that there is. */
export const bookingPath = (slug: string, rescheduleId?: number): string =>
  path`/m/isletme/${slug}/randevu` + (rescheduleId === undefined ? '' : `?ertele=${rescheduleId}`);

/** Of a request for this workshop alone. */
export const newQuotePath = (slug: string): string => `/m/teklifler/yeni?isletme=${pathSegment(slug)}`;
