import type { LiveShift } from '~/domain/entities/LiveShift';
import type { MyShiftStatus } from '~/domain/entities/MyShiftStatus';

export interface ShiftPing {
  readonly latitude: number;
  readonly longitude: number;
  /** In metres. */
  readonly accuracy: number;
  /** What the member is doing. */
  readonly taskContext?: string;
}

export interface ShiftRepository {
  getMyStatus(): Promise<MyShiftStatus>;
  startShift(): Promise<void>;
  endShift(): Promise<void>;
  /** Agrees to share the location during shifts. */
  giveConsent(): Promise<MyShiftStatus>;
  revokeConsent(): Promise<MyShiftStatus>;
  /** A refusal by the workshop's rules is the order to stop; after any other failure the next ping may well arrive. */
  ping(ping: ShiftPing): Promise<void>;
  /** Everybody's open shifts. */
  getLive(): Promise<LiveShift[]>;
}
