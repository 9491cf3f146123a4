import type { CostReport } from '~/domain/entities/CostReport';

/** What a vehicle has cost its owner, and its history on paper. */
export interface CostReportRepository {
  report(token: string, vehicleId: number): Promise<CostReport>;
  /** The address of a page that is open to whoever has it. */
  printLink(token: string, vehicleId: number): Promise<string>;
}
