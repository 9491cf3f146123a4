import type { Backend } from '../../../backend/index';
import type { Table } from '../../../backend/world';
import type { SimulatedTime } from '../SimulatedTime';
import type { Dice } from './Dice';
import type { Ledger, Wanted } from './Ledger';

/** How many requests in a hundred meet each of these. */
const WEATHER = {
  calm: { refused: 0, lost: 0, broken: 0, slow: 0 },
  fair: { refused: 2, lost: 4, broken: 2, slow: 6 },
  patchy: { refused: 10, lost: 20, broken: 8, slow: 20 },
  gone: { refused: 100, lost: 0, broken: 0, slow: 0 },
};

/** The app gives a request up after so long without a reply. */
const PATIENCE_MS = 35_000;

/** How addresses name a record that they don't number: there is one workshop, and requests are read from their list. */
const NAMES: { readonly [name in Table]?: string } = {
  businesses: 'current',
  appointmentRequests: 'appointment-requests',
};

/** What a request writes; nothing where its address says it all. */
async function fieldsOf(request: Request): Promise<object> {
  const isForm = request.headers.get('Content-Type')?.startsWith('multipart/');
  const body = isForm ? request.formData().then(Object.fromEntries) : request.json();
  return body.catch(() => ({}));
}

/** What the line needs of the day. */
interface Surroundings {
  readonly time: SimulatedTime;
  readonly dice: Dice;
  readonly ledger: Ledger;
  meet(fault: string, where: string): void;
}

/** The line between the phone and the server, as good as a hall of steel lets it be. */
export class StormNetwork {
  weather: keyof typeof WEATHER = 'fair';
  /** What the member has pressed for and not yet heard about. */
  #open: readonly Wanted[] = [];
  readonly #underway = new Set<Request>();
  readonly #day: Surroundings;
  readonly #backend: Backend;

  constructor(day: Surroundings, backend: Backend) {
    this.#day = day;
    this.#backend = backend;
  }

  /** From now on requests may be sent for these, until the returned function is called. */
  expect(wanted: readonly Wanted[]): () => void {
    this.#open = [...this.#open, ...wanted];
    return () => {
      this.#open = this.#open.filter((wish) => !wanted.includes(wish));
    };
  }

  /** Whether the phone is just reading or writing the record. */
  isBusyWith(table: Table, id: unknown): boolean {
    const name = NAMES[table] ?? String(id);
    return [...this.#underway].some(({ url }) => url.split(/[/?]/).includes(name));
  }

  /** Answers one run of the app. Once that has ended, nothing reaches it any more. */
  connect(isRunning: () => boolean): typeof fetch {
    return (input, init) =>
      new Promise((resolve, reject) => {
        const request = new Request(input, init);
        this.#underway.add(request);
        this.#answer(request)
          .finally(() => this.#underway.delete(request))
          .then(
            (response) => isRunning() && resolve(response),
            (error) => isRunning() && reject(error),
          );
      });
  }

  async #answer(request: Request): Promise<Response> {
    const { time, dice } = this.#day;
    const fate = this.#fate();
    if (fate) this.#day.meet(fate, `${request.method} ${request.url.replace(/^.*\/api/, '')}`);
    const wishes = this.#open;
    await time.pause(dice.between(20, fate ? 3_000 : 300));
    if (fate === 'refused') throw new TypeError('Failed to fetch');
    // Some servers break off before they write, some after. A hotel's Wi-Fi answers in their place.
    const broken = () => new Response(dice.pick(['', '<!doctype html>']), { status: dice.pick([200, 503]) });
    if (fate === 'broken' && dice.chance(0.5)) return broken();

    const response = await time.stopFor(this.#serve(request, wishes));
    if (fate === 'broken') return broken();
    await time.pause(fate === 'slow' ? dice.between(3_000, 15_000) : dice.between(20, 300));
    if (fate !== 'lost') return response;
    if (dice.chance(0.5)) throw new TypeError('Failed to fetch');
    await time.pause(PATIENCE_MS);
    throw new DOMException('No answer', 'TimeoutError');
  }

  #fate(): 'refused' | 'lost' | 'broken' | 'slow' | undefined {
    let lot = this.#day.dice.roll() * 100;
    for (const fate of ['refused', 'lost', 'broken', 'slow'] as const) {
      lot -= WEATHER[this.weather][fate];
      if (lot < 0) return fate;
    }
    return undefined;
  }

  async #serve(request: Request, wishes: readonly Wanted[]): Promise<Response> {
    if (request.method === 'GET') return this.#backend.fetch(request);
    const sent = await fieldsOf(request.clone());
    const response = await this.#backend.fetch(request);
    this.#day.ledger.check(wishes, sent);
    return response;
  }
}
