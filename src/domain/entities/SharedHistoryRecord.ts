import { AppClock } from '~/core/utils/AppClock';
import { filledText, integer, type JsonObject, moment, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** A job that another workshop did on a vehicle; which one, and for how much, stays untold. */
export interface SharedHistoryRecord {
  readonly brand: string;
  readonly model: string;
  readonly year?: number;
  readonly serviceDate: Moment;
  /** As sent, such as "delivered". */
  readonly status: string;
  readonly completedWorkSummary?: string;
  /** In km. */
  readonly mileage?: number;
}

export const SharedHistoryRecord = {
  fromJson: (json: JsonObject): SharedHistoryRecord => ({
    brand: text(json.brand),
    model: text(json.model),
    year: integer(json.year),
    serviceDate: moment(json.service_date) ?? AppClock.now(),
    status: text(json.status),
    completedWorkSummary: filledText(json.completed_work_summary),
    mileage: integer(json.mileage),
  }),

  /** "Fiat Egea 2019" */
  vehicleLabel: ({ brand, model, year }: SharedHistoryRecord): string =>
    [brand, model, text(year)].filter((part) => part.trim()).join(' '),

  workSummaryLabel: ({ completedWorkSummary }: SharedHistoryRecord): string =>
    completedWorkSummary ?? 'İş kalemi girilmemiş',
};
