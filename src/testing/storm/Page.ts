import type { FutureProvider, Provider } from '~/core/container';
import type { AppContext } from '~/core/router/AppContext';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { legalGateProvider } from '~/features/legal/legalGateProvider';
import { Saver } from '~/ui/saving/Saver';
import type { Day } from './Day';
import type { Wish } from './Ledger';
import type { App } from './Phone';

const MOST_TRIES = 4;

/** The member turns to something else. */
export class GaveUp extends Error {}

/** Signs in where that is asked for, and waits until the way into the app is free. */
async function enter(day: Day, { container }: App): Promise<void> {
  const auth = container.read(authControllerProvider.controller);
  const gate = container.read(legalGateProvider.controller);
  while (gate.state.status !== 'clear') {
    if (gate.state.status === 'error') void gate.check();
    else if (!auth.state.initializing && !auth.state.user) {
      await auth.login(day.nextLogin(), 'ravelo123');
    }
    await pause(1_000);
  }
  day.member = Number(auth.state.user?.id);
}

/** Ends with the app. */
const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** One page of the app, in the hands of a hurried member. */
export class Page {
  readonly day: Day;
  readonly context: AppContext & { mounted: boolean };
  readonly #cleanups: (() => void)[] = [];
  readonly #id: number | undefined;

  private constructor(day: Day, app: App, path: string) {
    this.day = day;
    this.context = { ...app, mounted: true };
    const { router } = app;
    void router.push(path);
    this.#id = router.stack.state.at(-1)?.id;
    this.onLeave(router.stack.listen((items) => items.some(({ id }) => id === this.#id) || this.leave()));
  }

  static async open(day: Day, app: App, path: string): Promise<Page> {
    await enter(day, app);
    day.note(`opens ${path}`);
    return new Page(day, app, path);
  }

  read<T>(provider: Provider<T>): T {
    return this.context.container.read(provider);
  }

  /** Some seconds. */
  pause(least: number, most: number): Promise<void> {
    return pause(1_000 * (least + this.day.dice.roll() * (most - least)));
  }

  /** The sign-in page may have come over this one. Whoever signs in there as somebody else does not find it again. */
  async goOn(): Promise<void> {
    await enter(this.day, this.context);
    if (!this.context.mounted) throw new GaveUp();
  }

  /** What the page shows. After a failure the member asks for it again, a few times. */
  async load<T>(source: FutureProvider<T>): Promise<T> {
    const { container } = this.context;
    this.onLeave(container.listen(source, () => {}));
    for (let tries = 1; tries < MOST_TRIES; tries++) {
      await container.read(source.future).catch(() => {});
      // What a reload has overtaken is not shown.
      const { value } = container.read(source);
      if (value !== undefined) return value;
      await this.pause(2, 10);
      await this.goOn();
      container.invalidate(source);
    }
    throw new GaveUp();
  }

  /** One record of a list, to do something about. */
  async choose<T extends { readonly id: string }>(
    source: FutureProvider<T[]>,
    isMeant: (record: T) => boolean = () => true,
  ): Promise<T> {
    const records = (await this.load(source)).filter(isMeant);
    if (records.length === 0) throw new GaveUp();
    const chosen = this.day.dice.pick(records);
    this.day.inHand = chosen.id;
    return chosen;
  }

  /** What nobody else types today. */
  text(what: string): string {
    return `${what} ${this.day.nextNumber()}.`;
  }

  /** Somebody who was never here. */
  customer() {
    const consents = { kvkkConsent: true, marketingConsent: false };
    return { ...consents, id: '', businessId: '1', fullName: this.text('Müşteri'), phone: this.phoneNumber() };
  }

  phoneNumber(): string {
    return `0555${String(this.day.nextNumber()).padStart(7, '0')}`;
  }

  /**
   * Presses the button that writes until the app says that it is done, or gives up. The server should have `wishes`
   * then.
   */
  async save(write: () => Promise<unknown>, ...wishes: readonly Wish[]): Promise<void> {
    const { dice, ledger, network } = this.day;
    const saver = new Saver(this.context);
    const wanted = wishes.map((wish) => ledger.want(wish));
    const press = () => saver.save(write, { done: 'Kaydedildi.', onSaved: () => ledger.told(...wanted) });
    for (let tries = 1; tries < MOST_TRIES; tries++) {
      for (const { table, id = '', fields } of wanted) this.day.note(`saves ${table} ${id} ${JSON.stringify(fields)}`);
      const done = network.expect(wanted.filter(({ holds }) => holds?.() ?? true));
      const outcome = Promise.all(dice.chance(0.2) ? [press(), press()] : [press()]).finally(done);
      if (dice.chance(0.15)) {
        await this.pause(0, 2);
        return this.leave();
      }
      if ((await outcome).includes(true)) return;
      await this.pause(1, 20);
      await this.goOn();
      for (const wish of wanted) if (wish.correct && dice.chance(0.3)) ledger.change(wish, wish.correct());
    }
  }

  /** Gives an answer to whatever the app asks from now on, after a moment of thought. */
  answer(decide: () => unknown): void {
    const { router } = this.context;
    const seen = new Set<number>();
    const stop = router.stack.listen((items) => {
      const top = items.at(-1);
      if (top?.kind !== 'layer' || seen.has(top.id)) return;
      seen.add(top.id);
      void this.pause(0, 5).then(() => router.remove(top.id, decide()));
    });
    this.onLeave(stop);
  }

  onLeave(cleanUp: () => void): void {
    this.#cleanups.push(cleanUp);
  }

  leave(): void {
    if (!this.context.mounted) return;
    this.day.note('goes back');
    this.context.mounted = false;
    for (const cleanUp of this.#cleanups) cleanUp();
    if (this.#id !== undefined) this.context.router.remove(this.#id);
  }
}
