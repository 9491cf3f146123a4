import type { KnownVersions } from '~/core/data/KnownVersions';
import type { CatalogSuggestion } from '~/domain/entities/CatalogSuggestion';
import type { EngineSoundResult } from '~/domain/entities/EngineSoundResult';
import type { FiledForm, JobRecord } from '~/domain/entities/JobRecord';
import type { OrderJobForms } from '~/domain/entities/OrderJobForms';

export type JobFormPayload = Omit<FiledForm, 'id'>;

export interface FilledJobForm {
  readonly tradeKey: string;
  readonly formCode: string;
  readonly payload: JobFormPayload;
}

export interface SaveJobFormOptions {
  /** If the form was filled in before. */
  readonly known?: KnownVersions<FiledForm>;
  /** If not: those that the order had by then. */
  readonly others?: readonly JobRecord[];
}

export interface JobFormRepository {
  getOrderJobForms(orderId: string): Promise<OrderJobForms>;
  /** Files a new record with the order, or writes what was changed in the known one. */
  save(orderId: string, form: FilledJobForm, options?: SaveJobFormOptions): Promise<JobRecord>;
  /** Makes the record's planned work items of its order, and gives the sentence that says so. */
  addWorkPlan(orderId: string, record: Pick<JobRecord, 'id' | 'workPlan'>): Promise<string>;
  /** The address at which the customer agrees to the colour. The one before no longer works. */
  createColorApprovalLink(recordId: string): Promise<string>;
  /** The id that an "audio" field keeps. */
  uploadAudio(orderId: string, sound: EngineSoundResult): Promise<number>;
  /** Nothing when the server can't be asked. */
  searchCatalog(kind: string, query: string, vehicleKind: string): Promise<CatalogSuggestion[]>;
}
