import { StateController } from '~/core/container';
import { VehicleRecognitionException } from '~/domain/entities/VehicleRecognitionException';
import type { VehicleRecognitionOutcome } from '~/features/vehicle_recognition/VehicleRecognitionFlow';
import type { IntakeFramePrepared, IntakeFrameProcessor } from './IntakeFrameProcessor';
import { coveredBy } from './IntakeGuideStep';
import type { IntakeShot } from './IntakeShot';

export type IntakeRecognitionState = 'idle' | 'running' | 'done' | 'failed';

/** What came of asking which vehicle comes in. */
export interface FoundVehicle {
  readonly recognitionState: IntakeRecognitionState;
  readonly recognition?: VehicleRecognitionOutcome;
  readonly recognitionError?: string;
}

/** Names all, so that it takes the place of whatever was found before. */
const NOTHING: FoundVehicle = { recognitionState: 'idle', recognition: undefined, recognitionError: undefined };

/**
 * Finds out which vehicle the photos of an intake show: by the first of its front, and once, whatever comes of it, for
 * as long as that photo is there.
 */
export class VehicleFinder extends StateController<FoundVehicle> {
  readonly #processor: IntakeFrameProcessor;
  /** By shot. */
  readonly #prepared = new Map<string, IntakeFramePrepared>();
  /** The shot that was asked about. */
  #asked: string | undefined;

  constructor(processor: IntakeFrameProcessor) {
    super(NOTHING);
    this.#processor = processor;
  }

  /** The phone has read a photo. */
  add(id: string, prepared: IntakeFramePrepared): void {
    this.#prepared.set(id, prepared);
  }

  forget(id: string): void {
    this.#prepared.delete(id);
    if (this.#asked !== id) return;
    this.#asked = undefined;
    this.state = NOTHING;
  }

  /** Asks about the photo if it shows the front. */
  async recognize({ id, view }: IntakeShot, vehicleKind: string): Promise<void> {
    const prepared = this.#prepared.get(id);
    if (this.#asked || !prepared || !view || !coveredBy('frontCorner', view)) return;
    this.#asked = id;
    this.state = { ...NOTHING, recognitionState: 'running' };
    const found = await this.#ask(prepared, vehicleKind);
    if (this.#asked === id) this.state = found;
  }

  async #ask(prepared: IntakeFramePrepared, vehicleKind: string): Promise<FoundVehicle> {
    try {
      const recognition = await this.#processor.recognize(prepared, vehicleKind);
      return { ...NOTHING, recognitionState: 'done', recognition };
    } catch (error) {
      const { message } =
        error instanceof VehicleRecognitionException ? error : new VehicleRecognitionException('unavailable');
      return { ...NOTHING, recognitionState: 'failed', recognitionError: message };
    }
  }
}
