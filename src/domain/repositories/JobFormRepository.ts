import type { KnownVersions } from '~/core/data/KnownVersions';
import type { JsonObject } from '~/core/utils/json';
import type { CatalogSuggestion } from '~/domain/entities/CatalogSuggestion';
import type { EngineSoundResult } from '~/domain/entities/EngineSoundResult';
import type { JobRecord } from '~/domain/entities/JobRecord';
import type { OrderJobForms } from '~/domain/entities/OrderJobForms';

/** The answers of a form by the codes of its fields, and the codes of those that the customer may see. */
export interface JobFormPayload {
  readonly values: Readonly<JsonObject>;
  readonly share: readonly string[];
}

export interface FilledJobForm {
  readonly tradeKey: string;
  readonly formCode: string;
  readonly payload: JobFormPayload;
}

export interface SaveJobFormOptions {
  /** If the form was filled in before. */
  readonly known?: KnownVersions<JobRecord>;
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
