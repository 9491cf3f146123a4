import { isObject, type JsonObject, onlyText } from '~/core/utils/json';

/** A figure that the server chose for the workshop's trade. */
export interface TradeDashboardWidget {
  readonly code: string;
  /** How it is drawn, such as "counter". */
  readonly type: string;
  readonly title: string;
  readonly data: JsonObject;
}

export const TradeDashboardWidget = {
  tryParse(value: unknown): TradeDashboardWidget | undefined {
    if (!isObject(value)) return undefined;
    const [code, type, title] = [value.code, value.type, value.title].map(onlyText);
    return code && type && title ? { code, type, title, data: isObject(value.data) ? value.data : {} } : undefined;
  },
};
