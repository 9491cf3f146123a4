import { type Container, provider } from '~/core/container';
import type { AppContext, AppRouter } from '~/core/router';
import { isOnItsWay, type Notice, type Page } from '~/core/router/AppRouter';
import { contentOf, type Entries, entering } from '~/core/router/Entries';
import { attempt } from '~/core/utils/attempt';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { inTurn } from '~/core/utils/inTurn';
import { type JsonObject, onlyObject } from '~/core/utils/json';
import { expectedMember } from '~/features/auth/AuthController';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { customerIdProvider, customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { platform } from '~/platform/basics';
import {
  countLeft,
  forgetPagesOf,
  KeptPage,
  NOBODY,
  openKept,
  type PageMark,
  type Search,
  tidyPages,
} from './KeptPage';
import { pageOwner } from './pageOwner';
import { startAddressProvider } from './startAddressProvider';

export interface WritableForm {
  /** All that it holds, as JSON that may have files in it. */
  readonly write: () => JsonObject | Promise<JsonObject>;
  /** Has it hold that once more. */
  readonly restore: (written: JsonObject) => void | Promise<void>;
  /** Nobody could save it, such as that a code was sent, or of which kind the next photo is. */
  readonly isDone?: boolean;
}

interface OpenForm extends WritableForm {
  readonly context: AppContext;
  /** Tells it from others on its page. */
  readonly name: string;
  /** What it holds though nobody has entered it, such as what is known of its user. */
  given?: JsonObject | Promise<JsonObject>;
  hasComeBack?: boolean;
}

function markOf({ state: { location }, name = '', beginsRecord, entries }: Page): PageMark {
  const lasts = entries.isChanged || entries.staysWhenLeft;
  return {
    location,
    name,
    // What is begun on a page with a name belongs to the record below, and waits for it.
    isPassing: !lasts || (beginsRecord && name === ''),
    // Of a stored record, the page itself shows what has arrived; not of a new one that was typed beside it.
    isUnanswered: entries.isUnanswered && (!entries.record || entries.isCreating),
  };
}

/** Whether the page was opened with a list or a record in hand. Nobody hands that along again after a reload. */
const isHandedAlong = ({ state: { extra } }: Page) => typeof extra === 'object' && extra !== null;

/** What somebody has entered in it; nothing where it only holds what it is given each time. */
async function enteredIn(form: OpenForm, page: Page): Promise<JsonObject> {
  const written = await form.write();
  if (!form.given || (!page.entries.usedAt && !form.hasComeBack)) form.given = written;
  const isGiven = contentOf(written) === contentOf(await form.given);
  return isGiven && !isHandedAlong(page) ? {} : written;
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
  /** The open pages, by what can be entered there: they keep that when they are left and opened again. */
  readonly #kept = new Map<Entries, KeptPage>();
  /** What was given up on a page that has begun anew, to be had again. */
  readonly #regrets = new WeakMap<KeptPage, Notice>();
  #isDue = false;
  #pages: () => readonly Page[] = () => [];

  constructor(container: Container, address: string) {
    this.#container = container;
    this.#address = address;
    const tidy = () => tidyPages((owner) => this.#mayBeHere(owner));
    void this.#inTurn(() => attempt(tidy, '[Forms] yarım kalan formlar düzenlenemedi: '));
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
      await attempt(() => this.#putBack(), '[Forms] yarım kalan form okunamadı: ');
      this.settle();
    };
    const follow = () => void this.#inTurn(putBack);
    follow();
    const followSession = () => {
      for (const kept of this.#kept.values()) kept.doubt();
      follow();
    };
    const stops = [
      // A vehicle owner's pages open before it is known whose they are. Whoever comes back finds what he has left.
      this.#container.listen(customerIdProvider, followSession),
      this.#container.listen(authControllerProvider, followSession, { select: AuthState.isSignedIn }),
      stack.listen(follow),
      // Who has been away may have forgotten what he was doing.
      platform.lifecycle.onResumed(() => this.settle()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }

  /** The form is there, until the returned function is called. */
  join(form: OpenForm): () => void {
    this.#open.add(form);
    void this.#inTurn(async () => this.#restore(form));
    return () => {
      this.#open.delete(form);
      this.settle();
    };
  }

  /** Has the phone know what is entered by now. */
  settle(): void {
    if (this.#isDue) return;
    this.#isDue = true;
    void this.#inTurn(async () => {
      this.#isDue = false;
      // All at once: somebody may leave while it is written.
      await Promise.all([...this.#kept].map((page) => this.#write(...page)));
    });
  }

  /** Of how many pages he has left something on the phone that he has not opened since. */
  async countLeft(owner: number | string): Promise<number> {
    const count = () => countLeft(this.#searchOf(String(owner)));
    return (await this.#inTurn(() => attempt(count, '[Forms] yarım kalan form okunamadı: '))) ?? 0;
  }

  /** He has signed out. */
  forget(owner: number | string): void {
    const forget = () => forgetPagesOf(String(owner));
    void this.#inTurn(() => attempt(forget, '[Forms] yarım kalan form silinemedi: '));
  }

  /** Has the pages that were opened since go on with what was left there. */
  async #putBack(): Promise<void> {
    for (const page of this.#pages()) {
      const owner = this.#ownerOf(page);
      const former = this.#kept.get(page.entries);
      if (owner === undefined || owner === former?.owner) continue;
      const open = () => openKept(this.#searchOf(owner), page.state.location, page.name ?? '');
      // What is handed along begins something new.
      const kept = isHandedAlong(page) ? new KeptPage(owner) : await open();
      // It stays where it is when nobody is there any more to take it.
      if (!this.#pages().some(({ id }) => id === page.id) || this.#ownerOf(page) !== owner) continue;
      await this.#goOn(page, kept);
    }
    for (const form of this.#open) this.#restore(form);
  }

  async #goOn({ entries }: Page, kept: KeptPage): Promise<void> {
    const former = this.#kept.get(entries);
    this.#kept.set(entries, kept);
    await former?.forget();
    const written = kept.take('');
    if (written) entries.restore(written);
    entries.isUnanswered = kept.isUnanswered;
  }

  #restore(form: OpenForm): void {
    const page = this.#open.has(form) && this.#pages().find(({ id }) => id === form.context.place?.id);
    const written = page && this.#kept.get(page.entries)?.take(form.name);
    if (!written) return;
    form.given = form.write();
    form.hasComeBack = true;
    // It may take its time.
    void form.restore(written);
  }

  async #write(entries: Entries, kept: KeptPage): Promise<void> {
    const page = this.#pages().find((other) => other.entries === entries);
    if (!page) this.#kept.delete(entries);
    const write = async () => {
      if (!page) await (this.#isHere(kept.owner) && kept.leave());
      else if (this.#ownerOf(page) === kept.owner) {
        const entered = await this.#enteredOn(page);
        const done = this.#openOn(page).flatMap(({ name, isDone }) => (isDone ? [name] : []));
        await kept.write(markOf(page), entered, entries.usedAt, done);
        page.notice.state = this.#noticeOf(page, kept, entered, done);
      }
    };
    await attempt(write, '[Forms] yarım kalan form saklanamadı: ');
  }

  /** What was entered long ago must not pass for what is stored. */
  #noticeOf(page: Page, kept: KeptPage, entered: JsonObject, done: readonly string[]): Notice | undefined {
    const { leftSince } = kept;
    const isShown = (name: string) => (name === '' ? page.entries.showsChange : !done.includes(name));
    const shown = Object.keys(entered).filter(isShown);
    if (!leftSince || shown.length === 0) return page.entries.isSaved ? undefined : this.#regrets.get(kept);
    const time = `${FormatUtils.dayMonth(leftSince)} ${FormatUtils.time(leftSince)}`;
    if (kept.isUnanswered) return { words: `Kaydedildi mi, bilinmiyor: ${time}` };
    const words = `Kaydedilmemişti: ${time}`;
    if (isOnItsWay(page)) return { words };
    const onPressed = () => void this.#inTurn(() => this.#discard(page, kept));
    return { words, action: { label: 'Sil', onPressed } };
  }

  /** Puts back what is stored. What was entered on the page since stays, and all else can be had again. */
  async #discard(page: Page, kept: KeptPage): Promise<void> {
    // Tapped twice, or together with what saves it.
    if (this.#kept.get(page.entries) !== kept || isOnItsWay(page)) return;
    const forms = await this.#enteredOn(page);
    const { location } = page.about;
    const takeBack = async () => {
      page.about.location = location;
      kept.hold(forms);
      await this.#goOn(page, kept);
      for (const form of this.#open) this.#restore(form);
    };
    const next = new KeptPage(kept.owner);
    const onPressed = () => void this.#inTurn(takeBack);
    this.#regrets.set(next, { words: 'Silindi', action: { label: 'Geri al', onPressed } });
    await this.#goOn(page, next);
    page.unsaved.clear();
    page.about.location = undefined;
    // What a page shows may outlive it.
    for (const { given, restore } of this.#openOn(page)) void restore((await given) ?? {});
    page.entries.beginAnew(kept.withoutLeft(onlyObject(forms['']) ?? {}));
  }

  #openOn({ id }: Page): OpenForm[] {
    return [...this.#open].filter(({ context }) => context.place?.id === id);
  }

  /** By the names of the forms. */
  async #enteredOn(page: Page): Promise<JsonObject> {
    const written = this.#openOn(page).map(async (form) => [form.name, await enteredIn(form, page)] as const);
    const all = [['', page.entries.write()] as const, ...(await Promise.all(written))];
    return Object.fromEntries(all.filter(([, form]) => Object.keys(form).length > 0));
  }

  #searchOf(owner: string): Search {
    const isOpen = (place: string) => [...this.#kept.values()].some((kept) => kept.place === place);
    return { owner, address: this.#address, isOpen };
  }

  #isHere(owner: string): boolean {
    return owner === NOBODY || ['/', '/m'].some((path) => this.#visitorOf(path) === owner);
  }

  /** A start without a connection can't tell. */
  async #mayBeHere(owner: string): Promise<boolean> {
    const isMember = owner.includes('@');
    if (this.#isHere(owner)) return true;
    return isMember
      ? owner === (await expectedMember())
      : this.#container.read(customerSessionProvider.controller).token !== undefined;
  }

  #visitorOf(path: string): string {
    return String(pageOwner(this.#container, path) ?? NOBODY);
  }

  /** None when its owner is not here any more. */
  #ownerOf({ owner, state, entries }: Page): string | undefined {
    const now = this.#visitorOf(state.path);
    const known = String(owner ?? this.#kept.get(entries)?.owner ?? NOBODY);
    return known === NOBODY || known === now ? now : undefined;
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
