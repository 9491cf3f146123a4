import { digitsOf } from '~/core/utils/digitsOf';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { parseInteger } from '~/core/utils/json';
import type { GarageDateKind } from '~/domain/entities/GarageVehicle';

const SIGN = /[A-Za-z0-9ÇĞİÖŞÜçğıöşü]/g;
const PLATE = /^[A-Za-z0-9ÇĞİÖŞÜçğıöşü\s-]{0,20}$/;

/** What is wrong with a plate as typed; none when it will do. */
export function garagePlateError(text = ''): string | undefined {
  const plate = text.trim();
  const signs = plate.match(SIGN)?.length ?? 0;
  if (signs >= 4 && signs <= 12 && PLATE.test(plate)) return undefined;
  return 'Plakayı yaz: 4-12 harf ya da rakam (ör. 34 ABC 123).';
}

const FIRST_YEAR = 1950;

export function modelYearError(text: string): string | undefined {
  const typed = text.trim();
  const last = IstanbulTime.today().year + 1;
  const year = parseInteger(typed) ?? 0;
  if (typed === '' || (year >= FIRST_YEAR && year <= last)) return undefined;
  return `Yılı ${FIRST_YEAR} ile ${last} arasında yaz.`;
}

/** The days from which a vehicle's date is chosen. */
export function garageDateBounds(kind: GarageDateKind): { first: Temporal.PlainDate; last: Temporal.PlainDate } {
  const today = IstanbulTime.today();
  return {
    first: kind === 'registration' ? new Temporal.PlainDate(FIRST_YEAR, 1, 1) : today.subtract({ days: 400 }),
    last: today.add({ years: 3 }),
  };
}

export const MOST_KM = 2_000_000;

/** For fields that hold kilometres or months: seven digits and nothing else. */
export const sevenDigits = (text: string): string => digitsOf(text).slice(0, 7);

/** A reading of the odometer as typed; none when it is no number, or too large. */
export function odometerOf(text: string): number | undefined {
  const km = parseInteger(text.trim());
  return km !== undefined && km >= 0 && km <= MOST_KM ? km : undefined;
}

export const ODOMETER_ERROR = "Km'yi 0 ile 2.000.000 arasında bir sayı olarak yaz.";
