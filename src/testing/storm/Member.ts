import type { Day } from './Day';
import type { Errand } from './Errand';
import { errands } from './errands';
import { GaveUp, Page } from './Page';
import { Phone } from './Phone';

const ERRANDS_A_DAY = 6;

/** Each as often as it comes up. */
const AGENDA = errands.flatMap((errand) => Array<Errand>(errand.weight ?? 1).fill(errand));

/** Somebody with a phone and too much to do. */
export class Member {
  readonly phone: Phone;
  readonly #day: Day;
  #errandsLeft = ERRANDS_A_DAY;
  #interrupt = () => {};

  constructor(day: Day) {
    this.#day = day;
    this.phone = new Phone(day, (words) => {
      day.note(`reads "${words}"`);
      day.ledger.hear(words);
      for (const { reads } of errands) reads?.(words, day);
    });
  }

  async work(): Promise<void> {
    while (this.#errandsLeft > 0) {
      const interruption = new Promise<void>((resolve) => {
        this.#interrupt = resolve;
      });
      await Promise.race([this.#doErrands(), interruption]);
      await this.#day.time.pause(this.#day.dice.between(6_000, 60_000));
    }
    await this.#finish();
  }

  /** The phone ends the app under the member's hands. */
  interrupt(): void {
    this.phone.endApp();
    this.#interrupt();
  }

  /** With the storm over, nothing is in the way of what was left. */
  async #finish(): Promise<void> {
    this.phone.endApp();
    this.#day.calmDown();
    const app = this.phone.start();
    // The app goes on by itself with what it was sending.
    await this.#day.time.pause(60_000);
    for (const { path, finish } of errands) await finish?.(() => Page.open(this.#day, app, path), this.#day);
  }

  async #doErrands(): Promise<void> {
    this.#day.note('opens the app');
    const app = this.phone.start();
    while (this.#errandsLeft > 0) {
      this.#errandsLeft--;
      const { path, play, shares } = this.#day.dice.pick(AGENDA);
      this.#day.shares = shares;
      const page = await Page.open(this.#day, app, path);
      await play(page).catch(unlessGivenUp);
      await page.pause(0, 5);
      page.leave();
      await page.pause(0, 5);
    }
  }
}

function unlessGivenUp(error: unknown): void {
  if (!(error instanceof GaveUp)) throw error;
}
