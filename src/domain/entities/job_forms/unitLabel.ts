import { text } from '~/core/utils/json';

const labels = new Map(
  Object.entries({
    micron: 'µm',
    psi: 'PSI',
    bar: 'bar',
    kpa: 'kPa',
    volt: 'V',
    amper: 'A',
    celsius: '°C',
    mm: 'mm',
    cm: 'cm',
    km: 'km',
    gram: 'g',
    kg: 'kg',
    ml: 'ml',
    litre: 'L',
    percent: '%',
    adet: 'adet',
    degree: '°',
    ppm: 'ppm',
    m_inv: 'm⁻¹',
    db: 'dB',
    year: '',
    milliamper: 'mA',
    amper_saat: 'Ah',
    dakika: 'dk',
    mbar: 'mbar',
    tl: 'TL',
    none: '',
  }),
);

/** How a unit is written. One that the app does not know goes by its key. */
export const unitLabel = (unit = ''): string => labels.get(unit) ?? unit;

/** "14,5", and any text as it stands. */
export const measured = (value: unknown): string =>
  typeof value === 'number' ? text(value).replace('.', ',') : text(value);

/** "14,5 V"; nothing when there is nothing to measure. */
export function withUnit(value: unknown, unit?: string): string {
  const shown = measured(value);
  return shown && `${shown} ${unitLabel(unit)}`.trim();
}
