import type { PriceBenchmarkKey } from '~/domain/entities/PriceBenchmarkKey';
import { rangeEnd, type ServicePrice } from '~/domain/entities/ServicePrice';
import { numbers } from '~/ui/form/numbers';
import { foldService } from './serviceList';

const LONGEST_NAME = 80;
const HIGHEST = 1_000_000;
const UPSIDE_DOWN = 'En çok tutar, en az tutardan küçük olamaz.';

export interface PriceReading {
  /** What has to be put right before anything is saved. */
  readonly error?: string;
  readonly prices: readonly ServicePrice[];
}

/** Whole lira. None for an empty text, `NaN` for one that is no such amount: "12.5" must not become 125. */
export function amountOf(typed: string): number | undefined {
  if (!typed.trim()) return undefined;
  const amount = numbers.whole.read(typed) ?? -1;
  return amount >= 0 && amount <= HIGHEST ? amount : Number.NaN;
}

export interface FreePriceReading extends PriceReading {
  /** How many lines hold no price that can be read. */
  readonly unread: number;
}

/** One price a line: "Boya = 1200", "Kaporta = 1.200-1.500 ₺". */
export function parseFreePriceLines(text: string): FreePriceReading {
  const prices: ServicePrice[] = [];
  let unread = 0;
  for (const line of text.split('\n').filter((typed) => typed.trim())) {
    const at = line.lastIndexOf('=');
    const service = line.slice(0, Math.max(0, at)).trim().slice(0, LONGEST_NAME);
    const [lowest, highest] = line
      .slice(at + 1)
      .split(/[-–]/)
      .map(amountOf);
    if (!service || lowest === undefined || Number.isNaN(lowest) || Number.isNaN(highest)) {
      unread++;
      continue;
    }
    if (highest !== undefined && highest < lowest) return { error: `${service}: ${UPSIDE_DOWN}`, prices, unread };
    prices.push({ service, fromTry: lowest, toTry: rangeEnd(lowest, highest) });
  }
  return { prices, unread };
}

/** What was typed for a service whose prices are compared across the region. */
export interface BenchmarkEntry {
  readonly from: string;
  readonly to: string;
}

export function buildBenchmarkPrices(
  keys: readonly PriceBenchmarkKey[],
  entries: ReadonlyMap<string, BenchmarkEntry>,
): PriceReading {
  const prices: ServicePrice[] = [];
  for (const { key, label } of keys) {
    const { from = '', to = '' } = entries.get(key) ?? {};
    const [lowest, highest] = [amountOf(from), amountOf(to)];
    const refuse = (why: string) => ({ error: `${label}: ${why}`, prices });
    if (Number.isNaN(lowest) || Number.isNaN(highest)) return refuse('tutar 0 ile 1.000.000 arasında tam sayı olmalı.');
    if (lowest === undefined) {
      if (highest !== undefined) return refuse('önce en az tutarı yazın.');
      continue;
    }
    if (highest !== undefined && highest < lowest) return refuse(UPSIDE_DOWN);
    prices.push({ service: label, fromTry: lowest, toTry: rangeEnd(lowest, highest), benchmarkKey: key });
  }
  return { prices };
}

/** What a line is about, written one way or the other. */
export const serviceIn = (line: string): string => foldService(line.replace(/=[^=]*$/, ''));

const priceLine = ({ service, fromTry, toTry }: ServicePrice) =>
  `${service} = ${fromTry}${toTry === undefined ? '' : `-${toTry}`}`;

/** What the price fields say of stored prices. */
export interface PriceTexts {
  /** By the key of the compared service. */
  readonly compared: ReadonlyMap<string, BenchmarkEntry>;
  readonly lines: readonly string[];
  /** Prices of compared services whose fields can't be shown. */
  readonly kept: readonly ServicePrice[];
}

/** Without `keys` nobody can tell which services are compared. */
export function priceTexts(
  prices: readonly ServicePrice[],
  keys: readonly PriceBenchmarkKey[] | undefined,
): PriceTexts {
  const offered = new Set(keys?.map(({ key }) => key));
  const compared = new Map<string, BenchmarkEntry>();
  const lines: string[] = [];
  const kept: ServicePrice[] = [];
  for (const price of prices) {
    const { benchmarkKey: key = '', fromTry, toTry } = price;
    if (key && !keys) kept.push(price);
    else if (!offered.has(key) || compared.has(key)) lines.push(priceLine(price));
    else compared.set(key, { from: String(fromTry), to: String(toTry ?? '') });
  }
  return { compared, lines, kept };
}
