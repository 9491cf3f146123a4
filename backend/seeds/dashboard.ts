import { inDays } from '../figures.ts';
import type { Row } from '../Row.ts';

export type DeadlineRow = Row & {
  readonly key: string;
  readonly label: string;
  readonly template: string;
  readonly app_route: string;
  readonly ends_at: string;
};

/** What the demo workshop's day asks for, as far as it has no records of its own yet. */
export function dashboard() {
  return {
    deadlines: [
      {
        id: 1,
        business_id: 1,
        key: 'quote_request:1',
        label: 'Teklif talebi',
        template: 'Teklif talebine yanıt — {remaining}',
        app_route: '/quote-requests',
        ends_at: inDays(0.3),
      },
      {
        id: 2,
        business_id: 1,
        key: 'loyalty',
        label: 'Sadakat programı',
        template: 'Sadakat programının yenilenmesine {duration}',
        app_route: '/loyalty',
        ends_at: inDays(12.5),
      },
    ] as DeadlineRow[],
  };
}
