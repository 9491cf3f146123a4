import { StateController } from '~/core/container';
import { HttpError } from '~/core/network/HttpError';
import { platform } from '~/platform';

/** Something that a member has begun, and that the server does not have yet, or not all of it. */
export interface Work {
  /** Made once, and for good: the keys by which the server knows a repeated request come of it. */
  readonly uuid: string;
  /** The member has had it sent, and nobody knows yet how that ends. */
  readonly sending?: boolean;
  /** The phone could not write it down: it goes with the app. */
  readonly unkept?: boolean;
}

/** Keeps the member's work for the next start of the app. */
export interface WorkStore<W extends Work> {
  readonly load: () => Promise<readonly W[]>;
  readonly save: (work: W) => Promise<void>;
  readonly delete: (work: W) => Promise<void>;
}

/** How much of something there is, by how people call it: `['fotoğraf', 3]`. */
type Count = readonly [what: string, count: number];

/** What a member would lose by signing out now. */
export interface Unfinished {
  /** Settles once everything is here that earlier runs of the app have left. */
  readonly loaded: Promise<void>;
  readonly unsent: readonly Count[];
}

export interface WorkOptions<W extends Work, Result> {
  readonly store: WorkStore<W>;
  /** What the server still lacks of it, and somebody would miss. */
  readonly unsentIn: (work: W) => Count;
  /**
   * Sends it, and tells `note` before each request how far it has come. That fails once the member has gone. `watcher`
   * stands for all pages that show it, and so for those of any work that follows from it.
   */
  readonly send: (work: W, note: (work: W) => Promise<void>, watcher: Watcher) => Promise<Result>;
  readonly onSent: (result: Result, work: W) => void;
  /** It has failed, and no page is there to show it. `work` tells whether the phone has it. */
  readonly onFailedUnseen: (error: unknown, work: W) => void;
}

/** A page, or what speaks for it. */
export interface Watcher {
  readonly mounted: boolean;
}

interface Sending<Result> {
  readonly outcome: Promise<Result>;
  readonly watchers: Watcher[];
}

/**
 * One member's work, from its first draft until the server has it. It belongs to the app: a page shows a piece of it
 * and may close at any time, while others are on their way. After a restart, what was being sent goes on.
 */
export class WorkInFlight<W extends Work, Result> extends StateController<readonly W[]> implements Unfinished {
  readonly loaded: Promise<void>;
  readonly #options: WorkOptions<W, Result>;
  /** What is on its way, or has arrived. */
  readonly #sending = new Map<string, Sending<Result>>();
  readonly #over = new Set<string>();
  readonly #stopFollowing: () => void;

  constructor(options: WorkOptions<W, Result>) {
    super([]);
    this.#options = options;
    this.#stopFollowing = platform.otherWindows.onNews((news) => {
      // What is on its way from here as well arrives once: the server knows it by its keys.
      if (news.kind === 'workOver' && !this.#sending.has(news.uuid)) this.#forget(news.uuid);
    });
    this.loaded = this.#pickUp();
  }

  get unsent(): readonly Count[] {
    return this.state.map(this.#options.unsentIn);
  }

  find(uuid: string): W | undefined {
    return this.state.find((work) => work.uuid === uuid);
  }

  /**
   * Begins it, or takes over what was changed; done once the phone has written it down. While it is being sent, nothing
   * can be changed.
   */
  async keep(work: W): Promise<void> {
    if (!this.#over.has(work.uuid) && !this.#sending.has(work.uuid)) await this.#put({ ...work, sending: false });
  }

  /** The member has given it up. */
  drop(work: W): void {
    this.#sending.delete(work.uuid);
    this.#end(work);
  }

  /**
   * Sends it, once: until it fails, everybody gets the same outcome. With `prepare`, it is sent as it is when that is
   * done. The outcome is for `watcher` to show, as long as it is there.
   */
  send(work: W, watcher?: Watcher, prepare?: () => Promise<W>): Promise<Result> {
    let sending = this.#sending.get(work.uuid);
    if (!sending) {
      const watchers: Watcher[] = [];
      sending = { watchers, outcome: Promise.resolve().then(() => this.#send(work, watchers, prepare)) };
      this.#sending.set(work.uuid, sending);
      this.#show({ ...work, sending: true });
    }
    if (watcher) sending.watchers.push(watcher);
    return sending.outcome;
  }

  /** Writes down once more what waits: the end of a session may have taken it off the phone, and its member is back. */
  storeAgain(): void {
    for (const work of this.state) if (!work.sending) void this.#store(work);
  }

  override dispose(): void {
    this.#stopFollowing();
    super.dispose();
  }

  async #send(begun: W, watchers: readonly Watcher[], prepare = async () => begun): Promise<Result> {
    const isWanted = () => this.mounted && !this.#over.has(begun.uuid);
    const watcher = {
      get mounted() {
        return watchers.some(({ mounted }) => mounted);
      },
    };
    let work = begun;
    const note = async (next: W) => {
      work = next;
      if (isWanted()) await this.#put({ ...work, sending: true });
      if (!isWanted()) throw new HttpError('cancel');
    };
    try {
      work = await prepare();
      const result = await this.#options.send(work, note, watcher);
      const isNews = isWanted();
      this.#end(work);
      if (isNews) this.#options.onSent(result, work);
      return result;
    } catch (error) {
      if (isWanted()) {
        this.#sending.delete(work.uuid);
        await this.#put({ ...work, sending: false });
        if (isWanted() && !watcher.mounted) this.#options.onFailedUnseen(error, this.find(work.uuid) ?? work);
      }
      throw error;
    }
  }

  async #pickUp(): Promise<void> {
    const left = await this.#options.store.load();
    if (!this.mounted) return;
    const unfinished = left.filter(({ uuid }) => !this.#over.has(uuid));
    this.state = [...unfinished, ...this.state];
    for (const work of unfinished) if (work.sending) this.send(work).catch(() => {});
  }

  #end(work: W): void {
    this.#forget(work.uuid);
    this.#options.store.delete(work).catch(() => {});
    platform.otherWindows.tell({ kind: 'workOver', uuid: work.uuid });
  }

  #forget(uuid: string): void {
    this.#over.add(uuid);
    this.state = this.state.filter((work) => work.uuid !== uuid);
  }

  #show(work: W): void {
    this.state = [...this.state.filter(({ uuid }) => uuid !== work.uuid), work];
  }

  #put(work: W): Promise<void> {
    this.#show(work);
    return this.#store(work);
  }

  /** A phone that can't write can still send. */
  async #store(work: W): Promise<void> {
    const unkept = await this.#options.store.save(work).then(
      () => false,
      () => true,
    );
    const isNews = (now: W) => now.uuid === work.uuid && (now.unkept ?? false) !== unkept;
    if (this.state.some(isNews)) this.state = this.state.map((now) => (isNews(now) ? { ...now, unkept } : now));
  }
}
