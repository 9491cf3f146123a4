import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { joined } from '~/core/utils/joined';
import { filledText, type JsonObject, parseInteger } from '~/core/utils/json';

const FIRST_YEAR = 1900;
const FOUR_DIGITS = /^\d{4}$/;

/** What a workshop says of its place: since when, and how to find the door. */
export interface ShowcaseEstablishmentInput {
  readonly foundedYear?: number;
  readonly addressBlock?: string;
  readonly addressUnit?: string;
  readonly addressHint?: string;
}

export const ShowcaseEstablishmentInput = {
  fromForm: (foundedYear: string, block: string, hint: string, unit: string): ShowcaseEstablishmentInput => ({
    foundedYear: parseInteger(foundedYear.trim()),
    addressBlock: filledText(block),
    addressUnit: filledText(unit),
    addressHint: filledText(hint),
  }),

  /** All four: what has been emptied is emptied on the server too. */
  toJson: ({ foundedYear, addressBlock, addressUnit, addressHint }: ShowcaseEstablishmentInput): JsonObject => ({
    founded_year: foundedYear ?? null,
    address_block: filledText(addressBlock) ?? null,
    address_unit: filledText(addressUnit) ?? null,
    address_hint: filledText(addressHint) ?? null,
  }),
};

export const showcaseCurrentYear = (): number => IstanbulTime.today().year;

export const foundedYearRangeMessage = (): string =>
  `Kuruluş yılı ${FIRST_YEAR} ile ${showcaseCurrentYear()} arasında olmalı.`;

/** What is wrong with a year as typed. It may be left empty. */
export function foundedYearError(typed: string): string | undefined {
  const year = typed.trim();
  if (!year) return undefined;
  const isPossible = FOUR_DIGITS.test(year) && Number(year) >= FIRST_YEAR && Number(year) <= showcaseCurrentYear();
  return isPossible ? undefined : foundedYearRangeMessage();
}

/** "Kuruluş: 2015 · 10 yıllık işletme". The server may not know for how many years: that is a count below 0. */
export function foundingBadgeText(year: number, yearsInBusiness: number): string | undefined {
  const years = yearsInBusiness < 0 ? showcaseCurrentYear() - year : yearsInBusiness;
  if (year < FIRST_YEAR || years < 0) return undefined;
  return years === 0 ? `Kuruluş: ${year}` : `Kuruluş: ${year} · ${years} yıllık işletme`;
}

/** What customers will read, while the year is still being typed. */
export function draftFoundingBadge(typed: string): string | undefined {
  const year = typed.trim();
  return year && !foundedYearError(year) ? foundingBadgeText(Number(year), -1) : undefined;
}

const piece = (typed: string) => typed.replace(/\s+/g, ' ').trim();

/** "B Blok, No 12 · Caminin arkası", below the street address. */
export function addressDetailLine(block: string, hint: string, unit: string): string | undefined {
  return joined([joined([block, unit].map(piece), ', '), piece(hint)]) || undefined;
}
