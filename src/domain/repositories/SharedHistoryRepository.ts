import type { SharedHistoryRecord } from '~/domain/entities/SharedHistoryRecord';

export interface SharedHistoryRepository {
  /** What other workshops did on a vehicle. A `StateError` says why it may not be looked up. */
  searchByPlate(plate: string): Promise<SharedHistoryRecord[]>;
}
