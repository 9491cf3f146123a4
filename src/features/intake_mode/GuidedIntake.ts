import { isTrue, onlyObject, onlyText } from '~/core/utils/json';
import type { Work } from '~/data/WorkInFlight';
import { Vehicle } from '~/domain/entities/Vehicle';
import type { KeptPiece } from '~/features/kept/KeptWork';
import { GatheredIntake } from './GatheredIntake';
import type { IntakeFrameProcessor } from './IntakeFrameProcessor';
import { IntakeSessionController } from './IntakeSessionController';

export interface IntakeOrder {
  readonly id: string;
  readonly vehicleId: string;
}

/** One attempt to bring a guided intake to its order. */
interface IntakeAttempt {
  /** Ends it, between two photos. */
  readonly calledOff: AbortController;
  /** The user does without the photos that could not be sent. */
  readonly withoutPhotos?: boolean;
  /** All that is left to send is the checklist. */
  readonly isSubmitting?: boolean;
}

/** A guided intake from its first photo until its order has everything. */
export interface GuidedIntake extends Work {
  /** Where it was begun and goes on, also after the app was closed: an order, or a quick intake that has none yet. */
  readonly place: string;
  readonly session: IntakeSessionController;
  /** What it is saved to, once it is complete. */
  readonly order?: IntakeOrder;
  /** The latest since the app was opened. */
  readonly attempt?: IntakeAttempt;
}

export const GuidedIntake = {
  placeOfOrder: (orderId: string): string => `order-${orderId}`,

  toKept({ uuid, place, sending, order, session }: GuidedIntake): KeptPiece | undefined {
    if (session.isEmpty) return undefined;
    const { vehicleKind, knownVehicle, state } = session;
    const vehicle = knownVehicle && {
      id: knownVehicle.id,
      plate_display: knownVehicle.plateDisplay,
      brand: knownVehicle.brand,
      model: knownVehicle.model,
    };
    return {
      uuid,
      record: { place, sending, order, vehicleKind, vehicle, gathered: GatheredIntake.toJson(state) },
      photos: new Map(session.shots.map(({ id, path }) => [id, path])),
    };
  },

  fromKept({ uuid, record, photos }: KeptPiece, processor: IntakeFrameProcessor): GuidedIntake {
    const order = onlyObject(record.order);
    const vehicle = onlyObject(record.vehicle);
    return {
      uuid,
      place: onlyText(record.place) ?? '',
      sending: isTrue(record.sending),
      order: order && { id: onlyText(order.id) ?? '', vehicleId: onlyText(order.vehicleId) ?? '' },
      session: new IntakeSessionController(processor, onlyText(record.vehicleKind) ?? 'car', {
        knownVehicle: vehicle && Vehicle.fromJson(vehicle),
        gathered: GatheredIntake.fromJson(onlyObject(record.gathered) ?? {}, photos),
      }),
    };
  },
};
