import { type Container, provider } from '~/core/container';
import type { AppContext, AppRouter } from '~/core/router';
import type { Page } from '~/core/router/AppRouter';
import { type Entries, entering } from '~/core/router/Entries';
import { attempt } from '~/core/utils/attempt';
import { inTurn } from '~/core/utils/inTurn';
import type { JsonObject } from '~/core/utils/json';
import { authControllerProvider, memberProvider } from '~/features/auth/authControllerProvider';
import { customerIdProvider, customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { forgetFormsOf, NOBODY, OwnForms, tidyForms } from './OwnForms';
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

async function writeAll(entered: readonly (readonly [string, WritableForm['write']])[]): Promise<JsonObject> {
  const forms = await Promise.all(entered.map(async ([label, write]) => [label, await write()] as const));
  return Object.fromEntries(forms.filter(([, form]) => Object.keys(form).length > 0));
}

/**
 * Keeps what is entered and not saved yet. A phone with little room ends the app, a session runs out, somebody else
 * signs in: whoever has entered it finds it again on the same page, until he signs out.
 */
export class KeptForms {
  readonly #container: Container;
  /** That the app has begun at. */
  readonly #address: string;
  readonly #open = new Set<OpenForm>();
  readonly #inTurn = inTurn();
  /** Of those who are here: each side of the app has a session of its own. */
  readonly #own = new Map<string, OwnForms>();
  /** Of pages that were opened before it was known whose they are. */
  readonly #owners = new WeakMap<Entries, unknown>();
  #isDue = false;
  #pages: () => readonly Page[] = () => [];

  constructor(container: Container, address: string) {
    this.#container = container;
    this.#address = address;
    void this.#inTurn(() => attempt(tidyForms, '[Forms] yarım kalan formlar düzenlenemedi: '));
  }

  /** Keeps what is entered on any of its pages. Returns how to stop. */
  follow({ stack, left }: AppRouter): () => void {
    this.#pages = () => {
      const pages = stack.state.filter((item) => item.kind === 'page');
      // What lies over the pages of a member who has to sign in again may be anybody's.
      const interrupted = pages.findIndex(({ interruption }) => interruption);
      const own = interrupted < 0 ? pages : pages.slice(0, interrupted);
      return [...left.state, ...own].filter(({ name }) => name !== '');
    };
    const putBack = async () => {
      for (const page of this.#pages()) {
        const written = await this.#take(page, () => this.#pages().some(({ id }) => id === page.id));
        if (written) page.entries.restore(written);
      }
    };
    const follow = () => {
      void this.#inTurn(() => attempt(putBack, '[Forms] yarım kalan form okunamadı: '));
      for (const form of this.#open) this.#restore(form);
      this.settle();
    };
    follow();
    // A vehicle owner's pages open before it is known whose they are. Whoever comes back finds what he has left.
    const followOwner = (_: unknown, former?: number | string) => {
      if (former !== undefined) this.#own.delete(String(former));
      follow();
    };
    const stops = [
      this.#container.listen(customerIdProvider, followOwner),
      this.#container.listen(memberProvider, followOwner),
      stack.listen(follow),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }

  /** The form is there, until the returned function is called. */
  join(form: OpenForm): () => void {
    this.#open.add(form);
    this.#restore(form);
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

  /** Of how many pages he has left something on the phone that he has not opened since. */
  async countLeft(owner: number | string): Promise<number> {
    const count = () => this.#formsOf(String(owner)).countLeft();
    return (await this.#inTurn(() => attempt(count, '[Forms] yarım kalan form okunamadı: '))) ?? 0;
  }

  /** He has signed out. */
  forget(owner: number | string): void {
    const forget = () => forgetFormsOf(String(owner));
    void this.#inTurn(() => attempt(forget, '[Forms] yarım kalan form silinemedi: '));
  }

  async #write(): Promise<void> {
    const pages = this.#pages();
    const address = pages.at(-1)?.state.location;
    // All at once: somebody may leave while it is written.
    const here = new Set([NOBODY, ...['/', '/m'].map((path) => String(pageOwner(this.#container, path) ?? NOBODY))]);
    const entered = [...here].map((owner) => {
      const own = pages.filter((page) => this.#ownerOf(page) === owner);
      const lasts = ({ entries }: Page) => owner !== NOBODY && (entries.isChanged || entries.staysWhenLeft);
      const passing = own.filter((page) => !lasts(page)).flatMap((page) => this.#on(page).map(([label]) => label));
      return { owner, passing, forms: writeAll(own.flatMap((page) => this.#on(page))) };
    });
    for (const { owner, forms, passing } of entered) await this.#formsOf(owner).write(await forms, passing, address);
  }

  /** The page itself and the forms on it, by their labels. */
  #on(page: Page): (readonly [label: string, write: WritableForm['write']])[] {
    const forms = [...this.#open].filter(({ context }) => context.place?.id === page.id);
    const ofPage = [this.#labelOf(page), () => page.entries.write()] as const;
    return [ofPage, ...forms.map(({ name, write }) => [this.#labelOf(page, name), write] as const)];
  }

  #formsOf(owner: string): OwnForms {
    const forms = this.#own.get(owner) ?? new OwnForms(owner, this.#address);
    this.#own.set(owner, forms);
    return forms;
  }

  /** None when its owner is not here any more. */
  #ownerOf({ owner, state, entries }: Page): string | undefined {
    const now = pageOwner(this.#container, state.path);
    const first = owner ?? this.#owners.get(entries) ?? now;
    if (first !== undefined) this.#owners.set(entries, first);
    return first === now ? String(now ?? NOBODY) : undefined;
  }

  /** Says which page or form it is, and whose. */
  #labelOf({ name: pageName = '', state }: Page, name = pageName): string {
    return JSON.stringify([name, state.location, pageOwner(this.#container, state.path)]);
  }

  /** It stays where it is when nobody `isThere` any more to take it. */
  async #take(page: Page, isThere: () => boolean, name?: string): Promise<JsonObject | undefined> {
    const owner = this.#ownerOf(page);
    if (owner === undefined) return undefined;
    const [forms, label] = [this.#formsOf(owner), this.#labelOf(page, name)];
    await forms.find(label);
    return isThere() ? forms.take(label) : undefined;
  }

  #restore(form: OpenForm): void {
    const restore = async () => {
      const page = this.#pages().find(({ id }) => id === form.context.place?.id);
      const written = page && (await this.#take(page, () => this.#open.has(form), form.name));
      // Not in turn: it may take its time.
      if (written) void form.restore(written);
    };
    void this.#inTurn(() => attempt(restore, '[Forms] yarım kalan form okunamadı: '));
  }
}

export const keptFormsProvider = provider(
  (ref) => {
    const forms = new KeptForms(ref.container, ref.read(startAddressProvider));
    ref.onDispose(entering.listen(() => forms.settle()));
    const forget = (owner: number | string) => forms.forget(owner);
    ref.onDispose(ref.read(authControllerProvider.controller).onFarewell(forget));
    ref.onDispose(ref.read(customerSessionProvider.controller).onFarewell(forget));
    return forms;
  },
  { name: 'keptForms' },
);
