/*
 * Turns the length of a package into the steps of its run, then joins those steps into one line of
 * text, with any discount in brackets.
 */
import { weekLabel } from '~/domain/entities/BoostPackage';
import { percentText } from './percentText';

/** How long an ad runs, from one end to the other. */
export interface AdTimeline {
  readonly start: string;
  readonly middle: readonly string[];
  readonly end: string;
  /** What the longer run saves. */
  readonly discount?: string;
}

/**
 * Three weeks give '1. hafta', '2. hafta', '3. hafta'; one week or fewer gives the duration as
 * passed in, without a discount.
 */
export function adTimelineOf(duration: string, weeks: number, weekDiscountPercent: number): AdTimeline {
  const isLong = weeks > 1;
  return {
    start: 'Yayına alındığı an',
    middle: isLong ? Array.from({ length: weeks }, (_, week) => `${week + 1}. hafta`) : [duration],
    end: 'Otomatik kaldırılır',
    discount:
      isLong && weekDiscountPercent > 0
        ? `${weekLabel(weeks)} · ${percentText(weekDiscountPercent)} süre indirimi`
        : undefined,
  };
}

/**
 * Shares its name with the interface, so one import brings both type and function.
 */
export const AdTimeline = {
  text: ({ start, middle, end, discount }: AdTimeline): string =>
    [start, ...middle, end].join(' → ') + (discount ? ` (${discount})` : ''),
};
