import { isTrue, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';

/** What a vehicle owner has asked workshops for, in a line. */
export interface QuoteSummary {
  readonly id: number;
  readonly reference?: string;
  /** "draft", "open", "offers_closed", "no_offers", "expired", "accepted" or "cancelled". */
  readonly status?: string;
  readonly statusLabel?: string;
  readonly tradeLabel?: string;
  readonly city?: string;
  readonly district?: string;
  readonly plateDisplay?: string;
  readonly offerCount: number;
  /** Being looked into: no workshop sees it meanwhile. */
  readonly hidden: boolean;
}

export const QuoteSummary = {
  fromJson(value: unknown): QuoteSummary | undefined {
    const json = onlyObject(value);
    const id = onlyInteger(json?.id);
    if (!json || id === undefined) return undefined;
    return {
      id,
      reference: trimmed(json.reference),
      status: trimmed(json.status),
      statusLabel: trimmed(json.status_label),
      tradeLabel: trimmed(json.trade_label),
      city: trimmed(json.city),
      district: trimmed(json.district),
      plateDisplay: trimmed(json.plate_display),
      offerCount: onlyInteger(json.offer_count) ?? 0,
      hidden: isTrue(json.hidden),
    };
  },
};
