import { parseInteger } from './json';

/** Kilometres as people write them: "120000", "120.000" or "120 000". None for what is no whole number. */
export function parseKm(text: string): number | undefined {
  return parseInteger(text.replace(/\s/g, '').replace(/\.(?=\d{3}(\D|$))/g, ''));
}
