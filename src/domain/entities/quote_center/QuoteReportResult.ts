import { envelope } from '~/core/utils/json';
import { flag } from './readers';

/** What came of the report of a request. */
export interface QuoteReportResult {
  /** False when the workshop had reported it before. */
  readonly reported: boolean;
  /** Nobody sees the request until it has been looked into. */
  readonly hidden: boolean;
}

export const QuoteReportResult = {
  parse(reply: unknown): QuoteReportResult {
    const { reported, hidden } = envelope(reply);
    return { reported: flag(reported) ?? true, hidden: flag(hidden) ?? false };
  },
};
