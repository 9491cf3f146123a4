import { decimal, type JsonObject } from '~/core/utils/json';

/** What an order brings in and costs, in lira. */
export interface OrderProfitability {
  readonly orderTotal: number;
  readonly partsPurchaseTotal: number;
  readonly partsSaleTotal: number;
  readonly estimatedProfit: number;
}

export const OrderProfitability = {
  fromJson: (json: JsonObject): OrderProfitability => ({
    orderTotal: decimal(json.order_total) ?? 0,
    partsPurchaseTotal: decimal(json.parts_purchase_total) ?? 0,
    partsSaleTotal: decimal(json.parts_sale_total) ?? 0,
    estimatedProfit: decimal(json.estimated_profit) ?? 0,
  }),
};
