import { type Container, provider } from '~/core/container';
import type { AppContext, AppRouter } from '~/core/router';
import type { Page } from '~/core/router/AppRouter';
import { entering } from '~/core/router/Entries';
import { isCustomerPath } from '~/core/router/isCustomerPath';
import { AppClock } from '~/core/utils/AppClock';
import { attempt } from '~/core/utils/attempt';
import { inTurn } from '~/core/utils/inTurn';
import { type JsonObject, onlyNumber, onlyObject, onlyText, text } from '~/core/utils/json';
import { parseMoment } from '~/core/utils/parseMoment';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerIdProvider } from '~/features/customer_app/session/customerSessionProvider';
import { platform } from '~/platform';
import { namesIn, removeAll } from './KeptWork';
import { pageOwner } from './pageOwner';
import { startAddressProvider } from './startAddressProvider';

export interface WritableForm {
  /** All that it holds, as JSON that may have files in it. */
  readonly write: () => JsonObject | Promise<JsonObject>;
  /** Has it hold that once more. */
  readonly restore: (written: JsonObject) => void | Promise<void>;
}

interface OpenForm extends WritableForm {
  readonly context: AppContext;
  /** Tells it from others on its page. */
  readonly name: string;
}

/** What lies on the phone, by the run of the app that it belongs to: a record in the secure store, its files beside. */
const RECORD = 'open_forms.';
const FOLDER = 'open-forms/';
/** Stands in the record for a file. */
const FILE = 'kept-file';
/** Stands in the record for a time or a day. */
const MOMENT = 'kept-moment';
/** For so long, what a window has left waits for it while others are opened: the phone may have ended several. */
const KEPT_MS = 24 * 60 * 60 * 1000;

const folderOf = (run: string) => `${FOLDER}${run}/`;

/** The records of all runs, the latest first. */
async function readRecords() {
  const stored = Object.entries(await platform.secureStore.readAll()).filter(([key]) => key.startsWith(RECORD));
  const records = stored.map(([key, value]) => {
    const { keptAt, record } = onlyObject(JSON.parse(value)) ?? {};
    return { run: key.slice(RECORD.length), keptAt: onlyNumber(keptAt) ?? 0, record: onlyText(record) ?? '{}' };
  });
  return records.sort((a, b) => b.keptAt - a.keptAt);
}

async function forget(run: string): Promise<void> {
  await platform.secureStore.delete(RECORD + run);
  await removeAll(folderOf(run));
}

async function readForms(run: string, record: string): Promise<JsonObject> {
  const folder = folderOf(run);
  const files = new Map<string, Blob>();
  for (const name of await namesIn(folder)) {
    const file = await platform.keptFiles.read(name);
    if (file) files.set(name.slice(folder.length), file);
  }
  const revive = (_: string, value: unknown) => {
    const moment = parseMoment(text(onlyObject(value)?.[MOMENT]));
    if (moment) return moment;
    const name = onlyText(onlyObject(value)?.[FILE]);
    if (name === undefined) return value;
    const file = files.get(name);
    return file && new File([file], text(onlyObject(value)?.name), { type: file.type });
  };
  return onlyObject(JSON.parse(record, revive).forms) ?? {};
}

/**
 * Keeps what is entered and not saved yet. A phone with little room ends the app, and starts it anew on the page that
 * was open, as does a reload: only such a start finds it again.
 */
export class KeptForms {
  readonly #container: Container;
  readonly #open = new Set<OpenForm>();
  readonly #inTurn = inTurn();
  /** Whose forms they are. A run that follows another one goes on in its name. */
  #run: string = crypto.randomUUID();
  /** As it lies on the phone, and the names of the files beside it. */
  #record = '';
  #files = '';
  /** What an earlier run has left, until the page that it belongs to is opened. */
  #found: Promise<JsonObject>;
  #isDue = false;
  #pages: () => readonly Page[] = () => [];

  /** The app has begun at this address. What an earlier run has left is read now or never. */
  constructor(container: Container, address: string) {
    this.#container = container;
    this.#found = this.#inTurn(async () => {
      const found = await attempt(() => this.#takeOver(address), '[Forms] yarım kalan form okunamadı: ');
      return found ?? {};
    });
  }

  /** Keeps what is entered on any of its pages. Returns how to stop. */
  follow({ stack, left }: AppRouter): () => void {
    const pages = () => [...left.state, ...stack.state].filter((item) => item.kind === 'page');
    this.#pages = () => pages().filter(({ name }) => name !== '');
    const putBack = async () => {
      const forms = await this.#found;
      for (const page of this.#pages()) {
        const written = take(forms, this.#labelOf(page));
        if (written) page.entries.restore(written);
      }
      for (const form of this.#open) void this.#restore(form);
    };
    const follow = () => {
      void putBack();
      this.settle();
    };
    follow();
    // A vehicle owner's pages open before it is known whose they are.
    const followCustomer = (_: unknown, former?: number) => (former === undefined ? follow() : this.forgetFound());
    const stops = [this.#container.listen(customerIdProvider, followCustomer), stack.listen(follow)];
    return () => {
      for (const stop of stops) stop();
    };
  }

  /** The form is there, until the returned function is called. */
  join(form: OpenForm): () => void {
    this.#open.add(form);
    void this.#restore(form);
    return () => {
      this.#open.delete(form);
      this.settle();
    };
  }

  /** Has the phone know what is entered by now. */
  settle(): void {
    if (this.#isDue) return;
    this.#isDue = true;
    const write = async () => {
      this.#isDue = false;
      await attempt(() => this.#write(), '[Forms] yarım kalan form saklanamadı: ');
    };
    void this.#inTurn(write);
  }

  /** Somebody has gone, who may have left it, also in a window that the phone has ended. */
  forgetFound(): void {
    this.#found = Promise.resolve({});
    const forgetOthers = async () => {
      for (const { run } of await readRecords()) if (run !== this.#run) await forget(run);
    };
    void this.#inTurn(() => attempt(forgetOthers, '[Forms] yarım kalan form silinemedi: '));
    this.settle();
  }

  /** What the run has left that was ended at this address. */
  async #takeOver(address: string): Promise<JsonObject> {
    const records = await readRecords();
    if (records.length === 0) await removeAll(FOLDER);
    let found: JsonObject | undefined;
    for (const { run, keptAt, record } of records) {
      const isWanted = !found && onlyObject(JSON.parse(record))?.address === address;
      const isRecent = AppClock.now().epochMilliseconds - keptAt < KEPT_MS;
      // It may be that of another window.
      if ((!isWanted && isRecent) || !(await platform.keptFiles.claim(folderOf(run)))) continue;
      if (isWanted) {
        found = await readForms(run, record);
        this.#run = run;
        this.#record = record;
      } else await forget(run);
    }
    return found ?? {};
  }

  async #write(): Promise<void> {
    const forms = { ...(await this.#found), ...(await this.#entered()) };
    if (Object.keys(forms).length === 0) {
      if (this.#record) await forget(this.#run);
      this.#record = '';
      this.#files = '';
      return;
    }
    const address = this.#pages().at(-1)?.state.location;
    const files = new Map<string, File>();
    const nameOf = (file: File) => {
      const name = `${file.size} ${file.name}`;
      files.set(name, file);
      return name;
    };
    const record = JSON.stringify({ address, forms }, function (this: JsonObject, key, value) {
      // By now, it is a text.
      const given = this[key];
      if (given instanceof Temporal.PlainDate || given instanceof Temporal.Instant) return { [MOMENT]: value };
      return value instanceof File ? { [FILE]: nameOf(value), name: value.name } : value;
    });
    if (record === this.#record) return;
    // Nobody waits for it: a reload may follow at once.
    platform.keptFiles.claim(folderOf(this.#run)).catch(() => {});
    const keptAt = AppClock.now().epochMilliseconds;
    await platform.secureStore.write(RECORD + this.#run, JSON.stringify({ keptAt, record }));
    this.#record = record;
    await this.#writeFiles(files);
  }

  /** They may be large: each is written once. */
  async #writeFiles(files: ReadonlyMap<string, File>): Promise<void> {
    const names = [...files.keys()].join();
    if (names === this.#files) return;
    const folder = folderOf(this.#run);
    const there = await namesIn(folder);
    for (const [name, file] of files) {
      if (!there.includes(folder + name)) await platform.keptFiles.write(folder + name, file);
    }
    for (const name of there) if (!files.has(name.slice(folder.length))) await platform.keptFiles.delete(name);
    this.#files = names;
  }

  async #entered(): Promise<JsonObject> {
    const { expired } = this.#container.read(authControllerProvider);
    // Nothing of a member lies on the phone once his session has ended.
    const pages = this.#pages().filter(({ state }) => !expired || isCustomerPath(state.path));
    const written = pages.flatMap((page) => [
      { label: this.#labelOf(page), write: () => page.entries.write() },
      ...[...this.#open]
        .filter(({ context }) => context.place?.id === page.id)
        .map(({ name, write }) => ({ label: this.#labelOf(page, name), write })),
    ]);
    const forms = await Promise.all(written.map(async ({ label, write }) => [label, await write()] as const));
    return Object.fromEntries(forms.filter(([, form]) => Object.keys(form).length > 0));
  }

  /** Says which page or form it is, and whose. */
  #labelOf({ name: pageName = '', state }: Page, name = pageName): string {
    return JSON.stringify([name, state.location, pageOwner(this.#container, state.path)]);
  }

  async #restore(form: OpenForm): Promise<void> {
    const forms = await this.#found;
    const page = this.#pages().find(({ id }) => id === form.context.place?.id);
    if (!page || !this.#open.has(form)) return;
    const written = take(forms, this.#labelOf(page, form.name));
    if (written) await form.restore(written);
  }
}

function take(forms: JsonObject, label: string): JsonObject | undefined {
  const written = onlyObject(forms[label]);
  delete forms[label];
  return written;
}

export const keptFormsProvider = provider(
  (ref) => {
    const forms = new KeptForms(ref.container, ref.read(startAddressProvider));
    ref.onDispose(entering.listen(() => forms.settle()));
    ref.onDispose(ref.read(authControllerProvider.controller).onLeaving(() => forms.forgetFound()));
    return forms;
  },
  { name: 'keptForms' },
);
