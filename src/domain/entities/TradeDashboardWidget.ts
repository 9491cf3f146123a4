/*
 * Parses a widget in two stages: `tryParse` checks the frame of code, type and title and keeps
 * `data` raw, and the readers below it pull a number or buckets out of `data` on demand. Malformed
 * data thus costs a widget its figures, not its existence.
 */
import { isObject, type JsonObject, listOf, onlyInteger, onlyText } from '~/core/utils/json';

/** A figure that the server chose for the workshop's trade. */
export interface TradeDashboardWidget {
  readonly code: string;
  /** How it is drawn, such as "counter". */
  readonly type: string;
  readonly title: string;
  readonly data: JsonObject;
}

/** One part of a distribution. */
export interface TradeWidgetBucket {
  readonly label: string;
  readonly count: number;
}

export const TradeDashboardWidget = {
  tryParse(value: unknown): TradeDashboardWidget | undefined {
    if (!isObject(value)) return undefined;
    const [code, type, title] = [value.code, value.type, value.title].map(onlyText);
    // An empty string fails here just as a missing one does. Data that is no object becomes `{}`,
    // so the readers can access its fields without a check.
    return code && type && title ? { code, type, title, data: isObject(value.data) ? value.data : {} } : undefined;
  },

  value: ({ data }: TradeDashboardWidget): number | undefined => onlyInteger(data.value),

  total: ({ data }: TradeDashboardWidget): number | undefined => onlyInteger(data.total),

  buckets: ({ data }: TradeDashboardWidget): TradeWidgetBucket[] => listOf(data.buckets, TradeWidgetBucket.tryParse),
};

export const TradeWidgetBucket = {
  tryParse(value: unknown): TradeWidgetBucket | undefined {
    if (!isObject(value)) return undefined;
    const label = onlyText(value.label);
    // A bucket without a usable count stays, with 0; one without a label is dropped.
    return label ? { label, count: onlyInteger(value.count) ?? 0 } : undefined;
  },
};
