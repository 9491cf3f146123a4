import { filledText, listOf, onlyObject } from '~/core/utils/json';
import { QuoteRequestSummary } from './QuoteRequestSummary';
import { flag } from './readers';

/** A part of the inbox. */
export interface QuoteRequestPage {
  readonly items: readonly QuoteRequestSummary[];
  /** Where the next page begins; none after the last. */
  readonly nextBeforeId?: string;
}

/** A page that is that long may not be the last. */
const FULL = 30;

export const QuoteRequestPage = {
  parse(reply: unknown): QuoteRequestPage {
    const { data, meta } = onlyObject(reply) ?? {};
    const { next_before_id, has_more } = onlyObject(meta) ?? {};
    const items = listOf(data, QuoteRequestSummary.tryParse);
    const hasMore = flag(has_more) ?? items.length >= FULL;
    return { items, nextBeforeId: filledText(next_before_id) ?? (hasMore ? items.at(-1)?.id : undefined) };
  },
};
