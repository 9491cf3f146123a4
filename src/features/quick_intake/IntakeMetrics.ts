import { clamp } from '~/core/utils/clamp';

const LONGEST_MS = 3_600_000;

/** How the details of the vehicle were entered. */
export type IntakeMethod = 'manual' | 'photo_fill' | 'kabul_modu';

/** How an intake went, for the server's statistics. */
export interface IntakeMetrics {
  /** From opening the page to the first attempt to send. */
  readonly ms: number;
  /** Whether the vehicle was registered already. */
  readonly path: 'existing' | 'new';
  /** The plate was read by the camera. */
  readonly scanned: boolean;
  /** The time says little: the intake was put aside in between. */
  readonly resumed: boolean;
  readonly appointment: boolean;
  readonly method: IntakeMethod;
}

export const IntakeMetrics = {
  measure({ ms, resumed, ...rest }: IntakeMetrics): IntakeMetrics {
    return {
      ...rest,
      ms: Math.trunc(clamp(ms, 0, LONGEST_MS)),
      resumed: resumed || ms > LONGEST_MS,
    };
  },

  /** "ms=48250;path=new;scan=true;resumed=false;appt=false;method=manual" */
  toHeader: ({ ms, path, scanned, resumed, appointment, method }: IntakeMetrics): string =>
    `ms=${ms};path=${path};scan=${scanned};resumed=${resumed};appt=${appointment};method=${method}`,
};

/** Times an intake from when it is opened. */
export class IntakeMeter {
  scanned = false;
  /** Photos of a walk round the vehicle have told of it. */
  usesGuidedIntake = false;
  readonly #resumed: boolean;
  readonly #openedAt = performance.now();
  #taken: string | undefined;

  constructor({ resumed }: Pick<IntakeMetrics, 'resumed'>) {
    this.#resumed = resumed;
  }

  /** Taken at the first attempt to send; every other one tells the same. */
  take(of: Pick<IntakeMetrics, 'path' | 'appointment' | 'method'>): string {
    const { scanned } = this;
    const ms = performance.now() - this.#openedAt;
    const measured = () => IntakeMetrics.measure({ ...of, ms, scanned, resumed: this.#resumed });
    this.#taken ??= IntakeMetrics.toHeader(measured());
    return this.#taken;
  }
}
