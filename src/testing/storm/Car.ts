import type { Wanted } from './Ledger';

/** A car at the gate, with what the member types about it and what is to come of it. */
export interface Car {
  readonly plate: string;
  readonly phone?: string;
  readonly name?: string;
  complaint: string;
  readonly order: Wanted;
  /** The vehicle and its customer, where they are new. */
  others: readonly Wanted[];
  /** The account of the member who takes it in. */
  readonly member: number;
  /** How often somebody had signed in when the app said that it keeps the car: the end of a session takes it away. */
  keptAfter?: number;
}
