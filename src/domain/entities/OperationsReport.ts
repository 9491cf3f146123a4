import { decimal, integer, type JsonObject, onlyObject, optionalDecimal } from '~/core/utils/json';

export interface OperationsReport {
  readonly avgDeliveryHours?: number;
  readonly avgPartWaitDays?: number;
  readonly avgTaskMinutes?: number;
  readonly lateOrders: number;
  readonly openOrders: number;
  /** Of the orders, how many have an intake checklist. */
  readonly checklistCoveragePercent: number;
  readonly parkingOccupied: number;
  readonly parkingCapacity?: number;
}

export const OperationsReport = {
  fromJson(json: JsonObject): OperationsReport {
    const parking = onlyObject(json.parking);
    return {
      avgDeliveryHours: optionalDecimal(json.avg_delivery_hours),
      avgPartWaitDays: optionalDecimal(json.avg_part_wait_days),
      avgTaskMinutes: integer(json.avg_task_minutes),
      lateOrders: integer(json.late_orders) ?? 0,
      openOrders: integer(json.open_orders) ?? 0,
      checklistCoveragePercent: decimal(json.checklist_coverage_percent) ?? 0,
      parkingOccupied: integer(parking?.occupied) ?? 0,
      parkingCapacity: integer(parking?.capacity),
    };
  },
};
