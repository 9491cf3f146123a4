import { StateController } from '~/core/container';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import { singleReadPlate } from '~/features/vehicle_recognition/PlatePhotoScan';
import type { VehicleRecognitionOutcome } from '~/features/vehicle_recognition/VehicleRecognitionFlow';
import type { IntakeFramePrepared, IntakeFrameProcessor } from './IntakeFrameProcessor';
import { coveredBy } from './IntakeGuideStep';
import type { IntakeShot } from './IntakeShot';

export type IntakeRecognitionState = 'idle' | 'running' | 'done' | 'failed';

/** Which vehicle comes in, as far as its photos have told. */
export interface FoundVehicle {
  readonly plate?: string;
  readonly recognitionState: IntakeRecognitionState;
  readonly recognition?: VehicleRecognitionOutcome;
  readonly recognitionError?: string;
}

/** Finds out which vehicle the photos of an intake show: by the first of its front, and once, whatever comes of it. */
export class VehicleFinder extends StateController<FoundVehicle> {
  readonly #processor: IntakeFrameProcessor;
  /** By shot, for as long as none of them has been asked about. */
  readonly #prepared = new Map<string, IntakeFramePrepared>();

  constructor(processor: IntakeFrameProcessor, plate: string | undefined) {
    super({ plate, recognitionState: 'idle' });
    this.#processor = processor;
  }

  /** The phone has read a photo. */
  add(id: string, prepared: IntakeFramePrepared): void {
    if (!this.state.plate) this.#show({ plate: singleReadPlate(prepared.scan.result) });
    if (this.state.recognitionState === 'idle') this.#prepared.set(id, prepared);
  }

  forget(id: string): void {
    this.#prepared.delete(id);
  }

  /** Asks about the photo if it shows the front. */
  async recognize({ id, view }: IntakeShot, vehicleKind: string): Promise<void> {
    const prepared = this.#prepared.get(id);
    if (!prepared || !view || !coveredBy('frontCorner', view)) return;
    this.#prepared.clear();
    this.#show({ recognitionState: 'running' });
    try {
      const recognition = await this.#processor.recognize(prepared, vehicleKind);
      const { knownVehicle, plateScan } = recognition;
      const plate = knownVehicle?.plateDisplay || this.state.plate || singleReadPlate(plateScan);
      this.#show({ recognitionState: 'done', recognition, plate });
    } catch (error) {
      const { message } =
        error instanceof VehicleRecognitionException ? error : new VehicleRecognitionException('unavailable');
      this.#show({ recognitionState: 'failed', recognitionError: message });
    }
  }

  #show(changes: Partial<FoundVehicle>): void {
    this.state = { ...this.state, ...changes };
  }
}
