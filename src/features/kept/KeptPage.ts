import { contentOf } from '~/core/router/Entries';
import { AppClock } from '~/core/utils/AppClock';
import { isObject, isTrue, type JsonObject, onlyNumber, onlyObject, onlyText, text } from '~/core/utils/json';
import { parseMoment } from '~/core/utils/parseMoment';
import { platform } from '~/platform';
import { isAbandoned, namesIn, removeAll } from './KeptWork';

/** What lies on the phone of a page, by its owner and an id: a record in the secure store, its files beside. */
const RECORD = 'open_forms.';
const FOLDER = 'open-forms/';
/** Where an earlier version had the record, among the files. */
const FORMER_RECORD = `${FOLDER}record`;
/** Stands in the record for a file. */
const FILE = 'kept-file';
/** Stands in the record for a time or a day. */
const MOMENT = 'kept-moment';
/** Owns the pages that open without a sign-in. */
export const NOBODY = 'nobody';
const NOBODYS_HOURS = 24;
/** Whoever comes back to a page so soon goes on there. */
const VISIT_MINUTES = 30;
/** So long, everybody knows what he has entered. */
const REMEMBERED_MINUTES = 10;

export interface PageMark {
  readonly location: string;
  /** Tells the page from others with this location. */
  readonly name: string;
  /** Another visit means something else, such as the next customer. */
  readonly isPassing: boolean;
  /** It was sent, and may be stored by now. */
  readonly isUnanswered?: boolean;
}

interface Left {
  readonly place: string;
  /** When somebody has last changed it. */
  readonly keptAt: Temporal.Instant;
  /** The same of what he may not remember, whatever he has entered beside it since. */
  readonly leftSince?: number;
  readonly record: string;
  readonly page: PageMark;
  /** What was entered, by the form's name: that of the page itself is empty. */
  readonly forms: JsonObject;
}

const minutesSince = (moment: Temporal.Instant) => AppClock.distanceTo(moment) / 60_000;

const isNobodys = ({ place }: Left) => place.startsWith(`${NOBODY}.`);

/** Whether somebody who opens its page goes on with it, in an app that was opened at this address. */
const comesBack = (left: Left, address: string) =>
  left.page.location === address ||
  (!isNobodys(left) && (!left.page.isPassing || minutesSince(left.keptAt) < VISIT_MINUTES));

const folderOf = (place: string) => `${FOLDER}${place}/`;

function parsed(json: string, revive?: (key: string, value: unknown) => unknown): JsonObject {
  try {
    return onlyObject(JSON.parse(json, revive)) ?? {};
  } catch {
    return {};
  }
}

function toLeft(place: string, stored: string): Left {
  const { keptAt, leftSince, record = stored } = parsed(stored);
  const { page, forms } = parsed(text(record));
  const { location, name, isPassing, isUnanswered } = onlyObject(page) ?? {};
  return {
    place,
    keptAt: Temporal.Instant.fromEpochMilliseconds(onlyNumber(keptAt) ?? 0),
    leftSince: onlyNumber(leftSince),
    record: text(record),
    page: {
      location: text(location),
      name: text(name),
      isPassing: isTrue(isPassing),
      isUnanswered: isTrue(isUnanswered),
    },
    forms: onlyObject(forms) ?? {},
  };
}

/** The latest first. */
async function readLeft(whose = ''): Promise<Left[]> {
  const stored = Object.entries(await platform.secureStore.readAll(RECORD + whose));
  return stored
    .map(([key, value]) => toLeft(key.slice(RECORD.length), value))
    .sort((a, b) => Temporal.Instant.compare(b.keptAt, a.keptAt));
}

/** With their files. */
async function formsIn(record: string, folder: string): Promise<JsonObject> {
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
  return onlyObject(parsed(record, revive).forms) ?? {};
}

const entriesIn = (entered: unknown) => Object.entries(onlyObject(entered) ?? {});

/** What a page's entries hold, by their names. */
const contentsIn = ({ '': page }: JsonObject) =>
  new Map(entriesIn(onlyObject(page)?.entered).map(([name, kept]) => [name, contentOf(kept)]));

async function forget(place: string): Promise<void> {
  await platform.secureStore.delete(RECORD + place);
  await removeAll(folderOf(place));
}

/** An open page, as the phone knows it. */
export class KeptPage {
  readonly owner: string;
  readonly place: string;
  /** What lies there, and the names of the files beside it; none where only the phone knows. */
  #record: string | undefined;
  #files: string | undefined;
  #page: PageMark | undefined;
  #changedAt: Temporal.Instant | undefined;
  /** From an earlier run of the app, for forms that are still to come. */
  #found: JsonObject;
  #leftSince: number | undefined;
  /** Of the page's entries, before anybody has gone on there. */
  #leftContents: ReadonlyMap<string, string>;

  constructor(owner: string, left?: Left) {
    this.owner = owner;
    this.place = left?.place ?? `${owner}.${crypto.randomUUID()}`;
    this.#page = left?.page;
    this.#changedAt = left?.keptAt;
    this.#leftSince = left?.leftSince;
    this.#found = left?.forms ?? {};
    this.#leftContents = contentsIn(this.#found);
    if (!left) [this.#record, this.#files] = ['', ''];
  }

  /** When it was entered, if that is so long ago that it may pass for what is stored. */
  get leftSince(): Temporal.Instant | undefined {
    if (this.#record === '' || this.#leftSince === undefined) return undefined;
    return Temporal.Instant.fromEpochMilliseconds(this.#leftSince);
  }

  get isUnanswered(): boolean {
    return this.#page?.isUnanswered ?? false;
  }

  /** What was entered in this form. */
  take(name: string): JsonObject | undefined {
    const { [name]: written, ...others } = this.#found;
    this.#found = others;
    return onlyObject(written);
  }

  /** Has its forms take that once more. */
  hold(forms: JsonObject): void {
    this.#found = { ...this.#found, ...forms };
  }

  /** Of what is entered on the page itself, what nobody has left there. */
  withoutLeft({ entered, known }: JsonObject): JsonObject {
    const since = entriesIn(entered).filter(([name, kept]) => contentOf(kept) !== this.#leftContents.get(name));
    return { entered: Object.fromEntries(since), known };
  }

  /** Whether something is as it was left. What a draft holds can't be told apart. */
  #hasLeft(forms: JsonObject, done: readonly string[]): boolean {
    const isLeft = ([name, content]: [string, string]) => content === this.#leftContents.get(name);
    return (
      Object.keys(forms).some((name) => name !== '' && !done.includes(name)) || [...contentsIn(forms)].some(isLeft)
    );
  }

  /** Another window may have forgotten it. */
  doubt(): void {
    this.#record = undefined;
    this.#files = undefined;
  }

  /** The page is closed. What has not found its form there, as when it could not be loaded, waits for the next visit. */
  async leave(): Promise<void> {
    if (this.#page) await this.write(this.#page, {});
  }

  /**
   * `usedAt` is when somebody last did something on the page; none where nobody has since it was opened. Nobody could
   * save what the forms in `done` hold.
   */
  async write(
    page: PageMark,
    entered: JsonObject,
    usedAt?: Temporal.Instant,
    done: readonly string[] = [],
  ): Promise<void> {
    // What is still to come waits as it did.
    if (Object.keys(this.#found).length === 0) this.#page = page;
    const forms = { ...this.#found, ...entered };
    if (Object.keys(forms).length === 0) {
      this.#leftSince = undefined;
      return this.forget();
    }
    const files = new Map<string, File>();
    const nameOf = (file: File) => {
      const name = `${file.size} ${file.name}`;
      files.set(name, file);
      return name;
    };
    const record = JSON.stringify({ page: this.#page, forms }, function (this: JsonObject, key, value) {
      // By now, it is a text.
      const given = this[key];
      if (given instanceof Temporal.PlainDate || given instanceof Temporal.Instant) return { [MOMENT]: value };
      return value instanceof File ? { [FILE]: nameOf(value), name: value.name } : value;
    });
    const isNews = record !== this.#record;
    // What comes back changes on its way, while nobody enters anything.
    if (isNews && this.#record !== undefined && usedAt) {
      this.#changedAt = usedAt;
      if (!this.#hasLeft(forms, done)) this.#leftSince = undefined;
    }
    this.#changedAt ??= AppClock.now();
    const keptAt = this.#changedAt.epochMilliseconds;
    const isLeft = this.#leftSince === undefined && minutesSince(this.#changedAt) > REMEMBERED_MINUTES;
    if (isLeft) this.#leftSince = keptAt;
    if (isLeft || !usedAt) this.#leftContents = contentsIn(forms);
    if (isNews || isLeft) {
      // Nobody waits for it: a reload may follow at once.
      platform.keptFiles.claim(folderOf(this.place)).catch(() => {});
      const stored = JSON.stringify({ keptAt, leftSince: this.#leftSince, record });
      await platform.secureStore.write(RECORD + this.place, stored);
      this.#record = record;
    }
    await this.#writeFiles(files);
  }

  async forget(): Promise<void> {
    if (this.#record === '') return;
    await forget(this.place);
    [this.#record, this.#files] = ['', ''];
  }

  /** They may be large: each is written once. */
  async #writeFiles(files: ReadonlyMap<string, File>): Promise<void> {
    const names = [...files.keys()].join();
    if (names === this.#files) return;
    const folder = folderOf(this.place);
    const there = await namesIn(folder);
    for (const [name, file] of files) {
      if (!there.includes(folder + name)) await platform.keptFiles.write(folder + name, file);
    }
    for (const name of there) if (!files.has(name.slice(folder.length))) await platform.keptFiles.delete(name);
    this.#files = names;
  }
}

/** What somebody has left in an app that was opened at this address. */
export interface Search {
  readonly owner: string;
  readonly address: string;
  /** Whether a page of this window lies there. */
  readonly isOpen: (place: string) => boolean;
}

/** Goes on with what was left on the page, or begins anew. What no other visit may find is given up then. */
export async function openKept({ owner, address, isOpen }: Search, location: string, name: string): Promise<KeptPage> {
  let kept: KeptPage | undefined;
  for (const { place, page } of await readLeft(`${owner}.`)) {
    if (page.location !== location || page.name !== name || isOpen(place)) continue;
    // It may be that of another window, which may also have forgotten it since.
    const isFree = await platform.keptFiles.claim(folderOf(place));
    const [left] = isFree ? await readLeft(place) : [];
    if (!left) continue;
    const isWanted = comesBack(left, address);
    if (isWanted && !kept) kept = new KeptPage(owner, { ...left, forms: await formsIn(left.record, folderOf(place)) });
    else if (!isWanted || page.isPassing) await forget(place);
  }
  return kept ?? new KeptPage(owner);
}

/** On how many pages something was entered that have not been opened since. */
export async function countLeft({ owner, address, isOpen }: Search): Promise<number> {
  const isMissed = (left: Left) =>
    comesBack(left, address) && !isOpen(left.place) && onlyObject(left.forms[''])?.entered;
  return (await readLeft(`${owner}.`)).filter(isMissed).length;
}

/** Of every run, also of windows that are open. */
export async function forgetPagesOf(owner: string): Promise<void> {
  for (const { place } of await readLeft(`${owner}.`)) await forget(place);
}

const isEntry = (value: unknown) => isObject(value) && 'value' in value;

/**
 * Earlier versions had the forms of everybody in one record, by labels that name the form, its location and the owner.
 * That of a page had nothing but what was entered there.
 */
async function divide(record: string, folder: string): Promise<void> {
  const pages = new Map<string, JsonObject>();
  for (const [label, form] of Object.entries(await formsIn(record, folder))) {
    const [name, location, owner] = JSON.parse(label);
    const isPage = isObject(form) && ('entered' in form || Object.values(form).every(isEntry));
    const key = JSON.stringify([String(owner ?? NOBODY), { location, name: isPage ? name : '', isPassing: false }]);
    const forms = pages.get(key) ?? {};
    pages.set(key, forms);
    if (isPage) forms[''] = 'entered' in form ? form : { entered: form };
    else forms[name] = form;
  }
  for (const [key, forms] of pages) {
    const [owner, page] = JSON.parse(key);
    await new KeptPage(owner).write(page, forms);
  }
}

/**
 * Puts in order what earlier runs have left. Nothing goes unread, nor while another window has it, nor for its age when
 * its owner is here: the clock may have been wrong.
 */
export async function tidyPages(isHere: (owner: string) => Promise<boolean>): Promise<void> {
  const isOver = async (left: Left) => {
    if (isNobodys(left)) return minutesSince(left.keptAt) > NOBODYS_HOURS * 60;
    return isAbandoned(left.keptAt) && !(await isHere(left.place.split('.')[0]!));
  };
  for (const left of await readLeft()) {
    const { place, record } = left;
    const isFormer = !place.includes('.');
    if ((!isFormer && !(await isOver(left))) || !(await platform.keptFiles.claim(folderOf(place)))) continue;
    if (isFormer) await divide(record, folderOf(place));
    await forget(place);
  }
  const names = await namesIn(FOLDER);
  if (names.length === 0 || !(await platform.keptFiles.claim(FOLDER))) return;
  const former = await platform.keptFiles.read(FORMER_RECORD);
  if (former) await divide(await former.text(), FOLDER);
  // An app that was ended while it forgot a page has left these.
  const places = (await readLeft()).map(({ place }) => folderOf(place));
  const isLost = (name: string) => !places.some((folder) => name.startsWith(folder));
  for (const name of names.filter(isLost)) await platform.keptFiles.delete(name);
}
