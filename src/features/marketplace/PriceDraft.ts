import { StateController } from '~/core/container';
import type { NewerRecord } from '~/core/data/NewerRecord';
import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import type { PriceBenchmarkKey } from '~/domain/entities/PriceBenchmarkKey';
import type { ServicePrice } from '~/domain/entities/ServicePrice';
import { TextController } from '~/ui/form/TextController';
import {
  amountOf,
  type BenchmarkEntry,
  buildBenchmarkPrices,
  type FreePriceReading,
  parseFreePriceLines,
  priceTexts,
  serviceIn,
} from './servicePrices';
import { changeParts } from './typedList';

const MOST_PRICES = 20;
const NO_PRICE: BenchmarkEntry = { from: '', to: '' };

export interface BenchmarkFields {
  readonly from: TextController;
  readonly to: TextController;
}

interface PriceFieldsState {
  /** Whether it is known which services are compared, or that nobody can tell. Until then no price is sent. */
  readonly isReady: boolean;
  readonly keys?: readonly PriceBenchmarkKey[];
  /** Stored prices of compared services whose fields can't be shown. */
  readonly kept: readonly ServicePrice[];
}

/** What the workshop's services cost, while somebody changes it. */
export class PriceDraft extends StateController<PriceFieldsState> {
  /** By the key of the compared service. */
  readonly compared = new Map<string, BenchmarkFields>();
  /** One price a line. */
  readonly others = new TextController();

  constructor() {
    super({ isReady: false, kept: [] });
  }

  /** Makes the fields. They begin with what `stored` has. */
  offer(keys: readonly PriceBenchmarkKey[] | undefined, stored: NewerRecord<MarketplaceProfile>): void {
    for (const { key } of keys ?? []) this.compared.set(key, { from: new TextController(), to: new TextController() });
    this.state = { isReady: true, keys, kept: [] };
    this.follow(stored);
  }

  /** Shows what is stored, except where somebody has changed it here. */
  follow(stored: NewerRecord<MarketplaceProfile>): void {
    const { isReady, keys } = this.state;
    if (!isReady) return;
    const textsOf = ({ servicePrices }: MarketplaceProfile) => priceTexts(servicePrices, keys);
    for (const [key, { from, to }] of this.compared) {
      const price = stored.value(
        'servicePrices',
        { from: from.text, to: to.text },
        (profile) => textsOf(profile).compared.get(key) ?? NO_PRICE,
        (typed) => [amountOf(typed.from), amountOf(typed.to)],
      );
      from.text = price.from;
      to.text = price.to;
    }
    const priceIn = (line: string) => parseFreePriceLines(line).prices[0] ?? line;
    changeParts(this.others, '\n', (lines) =>
      stored.list('servicePrices', lines, (profile) => textsOf(profile).lines, serviceIn, priceIn),
    );
    this.state = { ...this.state, kept: textsOf(stored.now).kept };
  }

  read(): FreePriceReading {
    const { keys = [], kept } = this.state;
    const entries = new Map([...this.compared].map(([key, { from, to }]) => [key, { from: from.text, to: to.text }]));
    const compared = buildBenchmarkPrices(keys, entries);
    const free = parseFreePriceLines(this.others.text);
    const prices = [...compared.prices, ...kept, ...free.prices];
    const tooMany =
      prices.length > MOST_PRICES
        ? `En çok ${MOST_PRICES} fiyat satırı yazılabilir (şu an ${prices.length}).`
        : undefined;
    return { error: compared.error ?? free.error ?? tooMany, prices, unread: free.unread };
  }
}
