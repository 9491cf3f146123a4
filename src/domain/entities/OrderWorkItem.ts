import { type JsonObject, onlyNumber, onlyText, records, text } from '~/core/utils/json';
import { MeasurementValue } from './MeasurementValue';

/** A priced line of work on an order. */
export interface OrderWorkItem {
  readonly id: string;
  readonly name: string;
  readonly quantity: number;
  readonly unit?: string;
  readonly total?: number;
  readonly status: string;
  readonly statusLabel: string;
  readonly measurements: readonly MeasurementValue[];
}

export const OrderWorkItem = {
  fromJson: (json: JsonObject): OrderWorkItem => ({
    id: text(json.id),
    name: onlyText(json.name) ?? '',
    quantity: onlyNumber(json.quantity) ?? 1,
    unit: onlyText(json.unit),
    total: onlyNumber(json.total),
    status: onlyText(json.status) ?? 'planned',
    statusLabel: onlyText(json.status_label) ?? 'Planlandı',
    measurements: records(json.measurements, MeasurementValue.fromJson),
  }),

  /** Two l's here; tasks, parts and approvals are "canceled". */
  isCancelled: ({ status }: OrderWorkItem): boolean => status === 'cancelled',
};
