import type { Moment } from '~/core/utils/moment';

/** A printed card with a QR code. The workshop binds it to a vehicle and gives it to the customer. */
export interface VehicleCard {
  readonly id: string;
  readonly serial: string;
  /** As sent, such as "active". */
  readonly status: string;
  readonly statusLabel: string;
  readonly plateDisplay?: string;
  readonly scanCount: number;
  readonly lastScannedAt?: Moment;
  readonly activatedAt?: Moment;
  /** Locked after too many wrong plates. */
  readonly verifyBlocked: boolean;
}

export const VehicleCard = {
  /** Blank: it may be bound to a vehicle. */
  isUnassigned: ({ status }: VehicleCard): boolean => status === 'unassigned',
};
