import type { StateController } from '~/core/container';
import { inTurn } from '~/core/utils/inTurn';

/** To the worker. Without an input it only gets ready. */
interface Task<Input> {
  readonly id: number;
  readonly input?: Input;
}

/** From the worker. Without an id it only says that it goes on. */
interface Answer<Output> {
  readonly id?: number;
  readonly output?: Output;
  readonly error?: unknown;
}

interface Waiting<Output> {
  /** How long the worker may say nothing while it is at it. */
  readonly longestSilence: number;
  readonly resolve: (output: Output) => void;
  readonly reject: (reason: unknown) => void;
}

/** Tasks often follow each other, and loading takes longer than a task. */
const KEPT_FOR_MS = 60_000;
/** A worker that the phone has killed says nothing any more. Loading what is there may take a slow phone a while. */
const LONGEST_MS = 20_000;
const LONGEST_LOADING_MS = 60_000;

/** What the worker needs on the phone before it can begin. */
interface Files {
  /** How much has come, from 0 to 1; none while nothing is on its way. */
  readonly progress: StateController<number | undefined>;
  bring(): Promise<void>;
}

interface KeptWorkerOptions {
  /** For those who read of its failures. */
  readonly name: string;
  readonly start: () => Worker;
  readonly files: Files;
}

/** One worker for all who need it. It goes when nobody has needed it for a while, and after any failure. */
export class KeptWorker<Input, Output> {
  readonly #options: KeptWorkerOptions;
  #worker: Worker | undefined;
  #loading: Promise<unknown> | undefined;
  #users = 0;
  #tasks = 0;
  #leaving: ReturnType<typeof setTimeout> | undefined;
  #silence: ReturnType<typeof setTimeout> | undefined;
  readonly #waiting = new Map<number, Waiting<Output>>();

  constructor(options: KeptWorkerOptions) {
    this.#options = options;
  }

  async open(): Promise<void> {
    this.#users++;
    clearTimeout(this.#leaving);
    await this.#load();
  }

  /** Waits until it has loaded. While its files have to be downloaded first, `onDownload` hears how much is there. */
  async warmUp(onDownload: (part: number) => void): Promise<void> {
    const { progress } = this.#options.files;
    if (progress.state !== undefined) onDownload(progress.state);
    const stop = progress.listen((part) => onDownload(part ?? 1));
    await this.#load().finally(stop);
  }

  close(): void {
    this.#users--;
    if (this.#users > 0) return;
    this.#leaving = setTimeout(() => this.#worker && this.#end('is no longer open'), KEPT_FOR_MS);
  }

  /** What is in `handedOver` belongs to the worker from then on. */
  async carryOut(input: Input, handedOver: Transferable[]): Promise<Output> {
    await this.#load();
    return this.#ask(input, handedOver);
  }

  #load(): Promise<unknown> {
    this.#loading ??= this.#begin();
    return this.#loading;
  }

  async #begin(): Promise<void> {
    const { name, start, files } = this.#options;
    try {
      await files.bring();
      if (this.#users === 0) throw new Error(`${name} is no longer open`);
    } catch (error) {
      this.#loading = undefined;
      throw error;
    }
    this.#worker = start();
    this.#worker.onerror = ({ message }) => this.#end(`failed: ${message}`);
    this.#worker.onmessage = ({ data }: MessageEvent<Answer<Output>>) => this.#receive(data);
    await this.#ask();
  }

  #ask(input?: Input, handedOver: Transferable[] = []): Promise<Output> {
    const id = this.#tasks++;
    const longestSilence = input === undefined ? LONGEST_LOADING_MS : LONGEST_MS;
    return new Promise((resolve, reject) => {
      this.#waiting.set(id, { longestSilence, resolve, reject });
      if (this.#waiting.size === 1) this.#awaitWord();
      this.#worker?.postMessage({ id, input } satisfies Task<Input>, handedOver);
    });
  }

  /** The next one: tasks that stand in a queue take as long as those before them. */
  #awaitWord(): void {
    clearTimeout(this.#silence);
    const [next] = this.#waiting.values();
    if (next) this.#silence = setTimeout(() => this.#end('does not answer'), next.longestSilence);
  }

  #receive({ id, output, error }: Answer<Output>): void {
    if (error) this.#end(error);
    if (id !== undefined) {
      this.#waiting.get(id)?.resolve(output as Output);
      this.#waiting.delete(id);
    }
    this.#awaitWord();
  }

  #end(reason: unknown): void {
    clearTimeout(this.#silence);
    this.#worker?.terminate();
    this.#worker = undefined;
    this.#loading = undefined;
    const error = typeof reason === 'string' ? new Error(`${this.#options.name} ${reason}`) : reason;
    for (const { reject } of this.#waiting.values()) reject(error);
    this.#waiting.clear();
  }
}

/**
 * The worker's side: how it carries out its tasks, one after the other. Without an input it gets ready for them. Where a
 * task may take long, `steps` changes with each step of it.
 */
export function answerEach<Input, Output>(
  carryOut: (input: Input | undefined) => Promise<Output>,
  steps?: StateController<number>,
): void {
  const oneByOne = inTurn();
  steps?.listen(() => self.postMessage({} satisfies Answer<Output>));
  const answer = async ({ id, input }: Task<Input>): Promise<void> => {
    const outcome = await carryOut(input).then(
      (output) => ({ output }),
      (error: unknown) => ({ error }),
    );
    self.postMessage({ id, ...outcome } satisfies Answer<Output>);
  };
  self.onmessage = ({ data }: MessageEvent<Task<Input>>) => void oneByOne(() => answer(data));
}
