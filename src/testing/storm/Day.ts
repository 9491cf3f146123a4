import { createBackend } from '../../../backend/index';
import { acceptDocuments } from '../../../backend/routes/legal';
import { demoWorld } from '../../../backend/world';
import type { SimulatedTime } from '../SimulatedTime';
import type { Car } from './Car';
import { Dice } from './Dice';
import { Ledger, type Shares } from './Ledger';
import { StormNetwork } from './StormNetwork';

/** A day in the workshop: what everybody in it shares. */
export class Day {
  readonly time: SimulatedTime;
  readonly dice: Dice;
  readonly world = demoWorld();
  readonly ledger = new Ledger(this.world);
  readonly network: StormNetwork;
  /** What happened, in order. */
  readonly steps: string[] = [];
  /** What went wrong around the app, and how often. */
  readonly faults: Record<string, number> = {};
  /** What stands at the gate, or has been taken in. */
  readonly cars: Car[] = [];
  /** What colleagues write meanwhile: something else where there is none. */
  shares: Shares | undefined;
  /** The id of the record that the member has in hand. */
  inHand: string | undefined;
  /** The storm is over: nothing comes between any more. */
  isCalm = false;
  /** The account of whoever is signed in. */
  member = 0;
  /** How often somebody had to sign in: the phone forgets then what cars the last member had begun to take in. */
  signIns = 0;
  readonly #logins = ['kemal@aydinoto.example', 'mustafa@aydinoto.example'];
  #numbers = 0;

  constructor(time: SimulatedTime, seed: number) {
    this.time = time;
    this.dice = new Dice(seed);
    for (const { id } of this.world.users) acceptDocuments(this.world, id);
    this.network = new StormNetwork(this, createBackend(this.world));
  }

  /** Mostly the same again. */
  nextLogin(): string {
    this.signIns++;
    if (this.dice.chance(0.2)) this.#logins.reverse();
    const [login = ''] = this.#logins;
    this.note(`${login} signs in`);
    return login;
  }

  /** In the evening nothing comes between any more. */
  calmDown(): void {
    this.note('the storm is over');
    this.isCalm = true;
    this.network.weather = 'calm';
  }

  /** Another one each time, so that no two texts of the day are the same. */
  nextNumber(): number {
    return ++this.#numbers;
  }

  note(step: string): void {
    this.steps.push(`${new Date().toISOString().slice(11, 19)} ${step}`);
  }

  meet(fault: string, where: string): void {
    this.faults[fault] = (this.faults[fault] ?? 0) + 1;
    this.note(`  ${fault}: ${where}`);
  }
}
