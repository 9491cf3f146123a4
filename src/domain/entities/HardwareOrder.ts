/*
 * Reads a hardware order and always yields one, filling each gap with a default.
 */
import { AppClock } from '~/core/utils/AppClock';
import { readEnum } from '~/core/utils/enums';
import { decimal, integer, type JsonObject, moment, sentText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { HardwareOrderStatus } from '~/domain/enums/HardwareOrderStatus';

export interface HardwareOrder {
  readonly productName: string;
  readonly quantity: number;
  readonly status: HardwareOrderStatus;
  readonly totalPriceTry: number;
  readonly createdAt: Moment;
}

export const HardwareOrder = {
  // A missing quantity counts as 1 and a missing price as 0. Without created_at the time of
  // reading is used, so reading the same record again gives a later moment.
  fromJson: (json: JsonObject): HardwareOrder => ({
    productName: sentText(json.product_name) ?? '',
    quantity: integer(json.quantity) ?? 1,
    status: readEnum(HardwareOrderStatus, json.status, 'pending'),
    totalPriceTry: decimal(json.total_price_try) ?? 0,
    createdAt: moment(json.created_at) ?? AppClock.now(),
  }),
};
