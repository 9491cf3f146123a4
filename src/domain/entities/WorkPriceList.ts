import { FormatUtils } from '~/core/utils/FormatUtils';
import {
  filledText,
  integer,
  isTrue,
  type JsonObject,
  listOf,
  onlyFilledText,
  onlyNumber,
  onlyObject,
  text,
} from '~/core/utils/json';
import type { FieldNames } from '~/domain/changes/FieldNames';

/** What the workshop charges for an entry of the work catalogue, and how long it takes. */
export interface WorkPriceRow {
  readonly id: number;
  readonly tradeLabel: string;
  readonly name: string;
  readonly unit?: string;
  /** The platform's entry, as opposed to one of the workshop's own. */
  readonly isPlatform: boolean;
  readonly platformPrice?: number;
  readonly businessPrice?: number;
  /** What an order's item gets: the workshop's own, else the platform's. */
  readonly price?: number;
  readonly platformMinutes?: number;
  readonly businessMinutes?: number;
  readonly defaultMinutes?: number;
  readonly isHidden: boolean;
}

function row(value: unknown): WorkPriceRow | undefined {
  const json = onlyObject(value) ?? {};
  const id = integer(json.id);
  if (id === undefined) return undefined;
  return {
    id,
    tradeLabel: filledText(json.trade_label) ?? text(json.trade_key),
    name: text(json.name),
    unit: onlyFilledText(json.unit),
    isPlatform: isTrue(json.is_platform),
    platformPrice: onlyNumber(json.platform_price),
    businessPrice: onlyNumber(json.business_price),
    price: onlyNumber(json.price),
    platformMinutes: integer(json.platform_minutes),
    businessMinutes: integer(json.business_minutes),
    defaultMinutes: integer(json.default_minutes),
    isHidden: isTrue(json.is_hidden),
  };
}

export interface WorkPriceList {
  readonly rows: readonly WorkPriceRow[];
  readonly canSeePrices: boolean;
  readonly canEdit: boolean;
}

export const WorkPriceList = {
  fromJson(rows: unknown, meta: unknown): WorkPriceList {
    const { can_see_prices, can_edit } = onlyObject(meta) ?? {};
    return { rows: listOf(rows, row), canSeePrices: isTrue(can_see_prices), canEdit: isTrue(can_edit) };
  },
};

/** What somebody has entered for one row. Without a price or a duration, the platform's counts again. */
export interface WorkPriceChange {
  readonly id: number;
  readonly price?: number;
  readonly defaultMinutes?: number;
  /** Of the platform's rows only. */
  readonly isHidden?: boolean;
}

export const WorkPriceChange = {
  fieldNames: {
    id: undefined,
    price: ['Fiyat', FormatUtils.tl],
    defaultMinutes: ['Süre', (minutes) => `${minutes} dk`],
    isHidden: ['Önerilerde', (isHidden) => (isHidden ? 'Gizli' : 'Görünür')],
  } satisfies FieldNames<WorkPriceChange>,

  /** One that leaves the row as it is. */
  of: ({ id, businessPrice, businessMinutes, isPlatform, isHidden }: WorkPriceRow): WorkPriceChange => ({
    id,
    price: businessPrice,
    defaultMinutes: businessMinutes,
    isHidden: isPlatform ? isHidden : undefined,
  }),

  toJson: ({ id, price, defaultMinutes, isHidden }: WorkPriceChange): JsonObject => ({
    id,
    price: price ?? null,
    default_minutes: defaultMinutes ?? null,
    is_hidden: isHidden,
  }),
};
