import { type JsonObject, records } from '~/core/utils/json';
import { JobRecord } from './JobRecord';
import { OpenJobForm } from './OpenJobForm';

/** What was filled in for an order, and what still may be. */
export interface OrderJobForms {
  readonly records: readonly JobRecord[];
  readonly availableForms: readonly OpenJobForm[];
  readonly vehicleKind: 'car' | 'motorcycle';
}

export const OrderJobForms = {
  fromJson: (json: JsonObject): OrderJobForms => ({
    records: records(json.records, JobRecord.fromJson),
    availableForms: OpenJobForm.listFrom(json.available_forms),
    vehicleKind: json.vehicle_kind === 'motorcycle' ? 'motorcycle' : 'car',
  }),
};
