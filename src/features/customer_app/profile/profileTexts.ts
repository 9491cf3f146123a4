/*
 * Turns the data of a workshop into the Turkish texts of its profile. Known keys get a fixed label
 * and unknown ones a readable form of themselves; address and facts are gathered as lists in which
 * missing parts simply drop out, so a screen can show the result as it is.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import type { DirectoryBusinessDetail, DirectoryPrice } from '~/domain/entities/DirectoryBusinessDetail';
import { siteLine } from '../directory/directoryTexts';

const PAYMENTS = new Map([
  ['nakit', 'Nakit'],
  ['kart', 'Kredi kartı'],
  ['havale', 'Havale / EFT'],
  ['taksit', 'Taksit'],
]);

const VEHICLE_TYPES = new Map([
  ['binek', 'Binek'],
  ['ticari', 'Ticari'],
  ['motosiklet', 'Motosiklet'],
  ['agir_vasita', 'Ağır vasıta'],
  ['otomobil', 'Otomobil'],
  ['hafif_ticari', 'Hafif ticari'],
]);

/** "yakit_karti" as "Yakit karti": readable, whatever the server comes up with. */
function humanize(key: string): string {
  // A run of underscores or hyphens becomes one space, so "yakit-karti" gives "yakit karti".
  const words = key.trim().replace(/[_-]+/g, ' ');
  // The Turkish locale matters: "iban" has to become "İban", where the plain rule would give
  // "Iban".
  return words.slice(0, 1).toLocaleUpperCase('tr') + words.slice(1);
}

export const paymentLabel = (key: string): string => PAYMENTS.get(key) ?? humanize(key);

export const vehicleTypeLabel = (key: string): string => VEHICLE_TYPES.get(key) ?? humanize(key);

/** "₺1.850'dan başlar", as it is said with "lira", or "₺1.850 – ₺2.600". */
export const priceText = ({ fromTry, toTry }: DirectoryPrice): string =>
  toTry === undefined
    ? `${FormatUtils.tl(fromTry)}'dan başlar`
    : `${FormatUtils.tl(fromTry)} – ${FormatUtils.tl(toTry)}`;

/**
 * An empty array vanishes in flatMap, so false, undefined and empty texts leave no line. This is
 * what lets callers write a condition followed by && and the text.
 */
const filled = (lines: readonly (string | false | undefined)[]): string[] => lines.flatMap((line) => line || []);

/** Where a workshop is, from its gate to its town. */
export function addressLines({ business, address }: DirectoryBusinessDetail): string[] {
  const site = siteLine(business);
  // The site's line takes the place of the street address; the hint and the town are added either
  // way.
  return filled([site, business.addressHint, site ? undefined : address, DirectoryBusiness.place(business)]);
}

/**
 * False for an empty list, which filled then drops, so no label is left without items.
 */
const listed = (label: string, items: readonly string[]) => items.length > 0 && `${label}: ${items.join(', ')}`;

/** What speaks for a workshop, a line each. */
export function facts(detail: DirectoryBusinessDetail): string[] {
  // Zero years and unknown years both give no line. A deliveredCount of 0 does give one, as only
  // undefined is left out there.
  const { yearsOpen = 0, phoneChecked } = detail.business;
  return filled([
    yearsOpen > 0 && `${yearsOpen} yıllık dükkân`,
    detail.deliveredCount !== undefined && `${FormatUtils.count(detail.deliveredCount)} teslim edilmiş iş`,
    detail.responseTimeLabel,
    detail.warrantyText,
    detail.freeInspection && 'Ücretsiz ön inceleme',
    listed('Uzman olduğu markalar', detail.brandsServed),
    listed('Araç türleri', detail.vehicleTypes.map(vehicleTypeLabel)),
    listed('Ödeme', detail.paymentMethods.map(paymentLabel)),
    detail.loyaltySentence,
    phoneChecked && 'Telefonu ekibimizce doğrulandı',
  ]);
}

/** "İşçilik 4,7 · Zamanında teslim 4,4" */
export const criteriaLine = ({ ratingCriteria }: DirectoryBusinessDetail): string =>
  ratingCriteria.map(({ label, avg }) => `${label} ${FormatUtils.oneDecimal(avg)}`).join(' · ');
