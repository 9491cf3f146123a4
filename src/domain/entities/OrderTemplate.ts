import { joined } from '~/core/utils/joined';
import { integer, type JsonObject, onlyFilledText, onlyNumber, records, text } from '~/core/utils/json';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { listChanges } from '~/domain/changes/listChanges';
import { measured } from './job_forms/unitLabel';

export interface OrderTemplateItem {
  /** The entry of the work catalogue that it gets its price from. */
  readonly workCatalogItemId?: number;
  readonly name: string;
  readonly quantity: number;
  /** False once that entry is gone: no order gets it any more. */
  readonly available: boolean;
}

export const OrderTemplateItem = {
  fromJson: (json: JsonObject): OrderTemplateItem => ({
    workCatalogItemId: integer(json.work_catalog_item_id),
    name: text(json.name),
    quantity: onlyNumber(json.quantity) ?? 1,
    available: json.available !== false,
  }),

  toJson: ({ workCatalogItemId, name, quantity, available }: OrderTemplateItem): JsonObject => ({
    work_catalog_item_id: (available && workCatalogItemId) || null,
    name: name.trim() || null,
    quantity,
  }),
};

/** Work that a workshop plans often, for one tap when it opens an order. */
export interface OrderTemplate {
  /** 0 until it is stored. */
  readonly id: number;
  readonly name: string;
  readonly tradeKey?: string;
  readonly tradeLabel?: string;
  readonly plannedWork?: string;
  readonly estimatedHours?: number;
  readonly items: readonly OrderTemplateItem[];
}

const itemsOf = (items: readonly OrderTemplateItem[]) =>
  items.map(({ name, quantity }) => ({ name, words: joined([name, quantity !== 1 && measured(quantity)], ' × ') }));

const fieldNames = {
  name: 'Şablon adı',
  tradeKey: undefined,
  plannedWork: 'Yapılacak iş',
  estimatedHours: ['Tahmini süre', (hours) => `${hours} saat`],
  items: ['Kalemler', listChanges(itemsOf)],
} satisfies Partial<FieldNames<OrderTemplate>>;

export const OrderTemplate = {
  fieldNames,

  blank: { id: 0, name: '', items: [] } as OrderTemplate,

  fromJson: (json: JsonObject): OrderTemplate => ({
    id: integer(json.id) ?? 0,
    name: text(json.name),
    tradeKey: onlyFilledText(json.trade_key),
    tradeLabel: onlyFilledText(json.trade_label),
    plannedWork: onlyFilledText(json.planned_work),
    estimatedHours: integer(json.estimated_hours),
    items: records(json.items, OrderTemplateItem.fromJson),
  }),

  toJson: ({
    name,
    tradeKey,
    plannedWork,
    estimatedHours,
    items,
  }: Pick<OrderTemplate, keyof typeof fieldNames>): JsonObject => ({
    name: name.trim(),
    trade_key: tradeKey ?? null,
    planned_work: plannedWork?.trim() || null,
    estimated_hours: estimatedHours ?? null,
    items: items.map(OrderTemplateItem.toJson),
  }),

  unavailableCount: ({ items }: OrderTemplate): number => items.filter(({ available }) => !available).length,
};
