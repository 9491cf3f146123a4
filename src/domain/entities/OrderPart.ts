import { filledText, integer, type JsonObject, moment, optionalDecimal, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** A part that an order needs. Prices are in lira. */
export interface OrderPart {
  readonly id: string;
  readonly name: string;
  readonly partCode?: string;
  readonly supplier?: string;
  readonly etaDate?: Moment;
  readonly purchasePrice?: number;
  readonly salePrice?: number;
  readonly quantity: number;
  readonly status: string;
}

export const OrderPart = {
  fromJson: (json: JsonObject): OrderPart => ({
    id: text(json.id),
    name: text(json.name),
    partCode: filledText(json.part_code),
    supplier: filledText(json.supplier),
    etaDate: moment(json.eta_date),
    purchasePrice: optionalDecimal(json.purchase_price),
    salePrice: optionalDecimal(json.sale_price),
    quantity: integer(json.quantity) ?? 1,
    status: filledText(json.status) ?? 'requested',
  }),

  /** Whether the customer pays for it. */
  isSold: ({ status }: OrderPart): boolean => status !== 'canceled' && status !== 'returned',

  isOpen: ({ status }: OrderPart): boolean =>
    ['requested', 'ordered', 'at_supplier', 'shipping', 'arrived'].includes(status),
};
