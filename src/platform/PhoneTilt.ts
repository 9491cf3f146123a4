/** In m/s², along the screen: with less, the phone lies flat, and what it sees has no upper side. */
const CLEAR = 5;

/** How far the phone is turned while its screen stays as it is, which many people have set. */
export class PhoneTilt {
  /** In quarter turns against the clock; none as long as the phone does not tell. */
  #turned: number | undefined;
  readonly #listen = ({ accelerationIncludingGravity }: DeviceMotionEvent) => {
    const { x, y } = accelerationIncludingGravity ?? {};
    if (typeof x === 'number' && typeof y === 'number' && Math.hypot(x, y) > CLEAR) {
      this.#turned = Math.round(Math.atan2(x, y) / (Math.PI / 2));
    }
  };

  constructor() {
    window.addEventListener('devicemotion', this.#listen);
  }

  /** Against the clock, from 0 to 3. Whatever the camera sees needs as many to stand upright. */
  get quarterTurns(): number {
    return this.#turned === undefined ? 0 : (this.#turned - screen.orientation.angle / 90 + 8) % 4;
  }

  close(): void {
    window.removeEventListener('devicemotion', this.#listen);
  }
}
