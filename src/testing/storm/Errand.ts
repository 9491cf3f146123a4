import type { Day } from './Day';
import type { Shares } from './Ledger';
import type { Page } from './Page';

/** Something that the member has to do, and that ends in a write. Each is a file of its own in `errands`. */
export interface Errand {
  /** Where in the app it is done. */
  readonly path: string;
  /** How often it comes up, against others; once when absent. */
  readonly weight?: number;
  readonly play: (page: Page) => Promise<void>;
  /** What colleagues write into the same records meanwhile. */
  readonly shares?: Shares;
  /** What a snack bar tells, whatever page is open. */
  readonly reads?: (words: string, day: Day) => void;
  /** In the evening, with a good connection: whatever the app has kept must come to an end now. */
  readonly finish?: (openPage: () => Promise<Page>, day: Day) => Promise<void>;
}
