import { AppClock } from '~/core/utils/AppClock';
import { isObject, type JsonObject, listOf, onlyNumber, onlyObject, onlyText, text } from '~/core/utils/json';
import { parseMoment } from '~/core/utils/parseMoment';
import { platform } from '~/platform';
import { isAbandoned, namesIn, removeAll } from './KeptWork';

/** What lies on the phone, by whose it is and the run of the app: a record in the secure store, its files beside. */
const RECORD = 'open_forms.';
const FOLDER = 'open-forms/';
/** Where an earlier version had the record, among the files. */
const FORMER_RECORD = `${FOLDER}record`;
/** Stands in the record for a file. */
const FILE = 'kept-file';
/** Stands in the record for a time or a day. */
const MOMENT = 'kept-moment';
/** Owns the forms of pages that open without a sign-in. */
export const NOBODY = 'nobody';
const NOBODYS_HOURS = 24;

interface Left {
  /** The owner and the run. */
  readonly place: string;
  readonly keptAt: Temporal.Instant;
  readonly record: string;
  /** The page that was open last. */
  readonly address?: string;
  /** By label, without their files. */
  readonly forms: JsonObject;
  /** Labels of those that come back only where the app was ended. */
  readonly passing: readonly string[];
}

const isOver = (owner: string, keptAt: Temporal.Instant) =>
  isAbandoned(keptAt) || (owner === NOBODY && keptAt.until(AppClock.now()).total('hours') > NOBODYS_HOURS);

const folderOf = (place: string) => `${FOLDER}${place}/`;

function parsed(json: string, revive?: (key: string, value: unknown) => unknown): JsonObject {
  try {
    return onlyObject(JSON.parse(json, revive)) ?? {};
  } catch {
    return {};
  }
}

function toLeft(place: string, stored: string): Left {
  const { keptAt, record = stored } = parsed(stored);
  const { address, forms, passing } = parsed(text(record));
  return {
    place,
    keptAt: Temporal.Instant.fromEpochMilliseconds(onlyNumber(keptAt) ?? 0),
    record: text(record),
    address: onlyText(address),
    forms: onlyObject(forms) ?? {},
    passing: listOf(passing, onlyText),
  };
}

/** The latest first. */
async function readLeft(whose = ''): Promise<Left[]> {
  const stored = Object.entries(await platform.secureStore.readAll()).filter(([key]) => key.startsWith(RECORD + whose));
  return stored
    .map(([key, value]) => toLeft(key.slice(RECORD.length), value))
    .sort((a, b) => Temporal.Instant.compare(b.keptAt, a.keptAt));
}

async function withFiles(record: string, folder: string): Promise<JsonObject> {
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

async function forget(place: string): Promise<void> {
  await platform.secureStore.delete(RECORD + place);
  await removeAll(folderOf(place));
}

/** The half-filled forms of one person, as a run of the app keeps them and finds them again. */
export class OwnForms {
  readonly #owner: string;
  /** That the app was opened with. */
  readonly #address: string;
  /** A run that follows another one goes on in its place. */
  #place: string;
  /** As it lies there, and the names of the files beside it. */
  #record = '';
  #files = '';
  /** Of runs that this one goes on with, until the page that it belongs to is opened. */
  #found: JsonObject = {};
  #passing: readonly string[] = [];
  /** Runs whose forms have been found by this one, and lie in their own places still. */
  #followed: string[] = [];
  #left: readonly Left[] | undefined;

  constructor(owner: string, address: string) {
    this.#owner = owner;
    this.#address = address;
    this.#place = `${owner}.${crypto.randomUUID()}`;
  }

  /** Looks whether another run has left something for the page or form with this label, and goes on with all of that. */
  async find(label: string): Promise<void> {
    for (const left of await this.#lookAround()) {
      const { place } = left;
      if (label in this.#found) return;
      // It may be that of another window.
      if (!this.#labelsIn(left).includes(label) || !(await platform.keptFiles.claim(folderOf(place)))) continue;
      this.#left = this.#left?.filter((other) => other !== left);
      // That may have gone on with it since.
      const [now] = await readLeft(place);
      if (!now) continue;
      const forms = await withFiles(now.record, folderOf(place));
      const found = this.#labelsIn(now).map((name) => [name, forms[name]] as const);
      this.#found = { ...Object.fromEntries(found), ...this.#found };
      this.#passing = [...this.#passing, ...now.passing];
      if (this.#record) this.#followed.push(place);
      else [this.#place, this.#record] = [place, now.record];
    }
  }

  /** What was found for it. */
  take(label: string): JsonObject | undefined {
    const written = onlyObject(this.#found[label]);
    delete this.#found[label];
    this.#passing = this.#passing.filter((other) => other !== label);
    return written;
  }

  /** On how many pages something was entered that have not been opened since. */
  async countLeft(): Promise<number> {
    const all = [this.#found, ...(await this.#lookAround()).map(({ forms }) => forms)];
    const labels = all.flatMap((forms) => Object.keys(forms).filter((label) => onlyObject(forms[label])?.entered));
    return new Set(labels).size;
  }

  /** What is entered by now on the pages that are open, the last one at this address. */
  async write(entered: JsonObject, passing: readonly string[], address: string | undefined): Promise<void> {
    const forms = { ...this.#found, ...entered };
    const labels = [...this.#passing, ...passing].filter((label) => label in forms);
    if (Object.keys(forms).length > 0) await this.#put({ address, forms, passing: labels });
    else if (this.#record) {
      await forget(this.#place);
      this.#record = '';
      this.#files = '';
    }
    for (const place of this.#followed.splice(0)) await forget(place);
  }

  async #lookAround(): Promise<readonly Left[]> {
    this.#left ??= (await readLeft(`${this.#owner}.`)).filter(({ place }) => place !== this.#place);
    return this.#left;
  }

  #labelsIn({ address, forms, passing }: Left): string[] {
    return Object.keys(forms).filter((label) => address === this.#address || !passing.includes(label));
  }

  async #put(content: JsonObject): Promise<void> {
    const files = new Map<string, File>();
    const nameOf = (file: File) => {
      const name = `${file.size} ${file.name}`;
      files.set(name, file);
      return name;
    };
    const record = JSON.stringify(content, function (this: JsonObject, key, value) {
      // By now, it is a text.
      const given = this[key];
      if (given instanceof Temporal.PlainDate || given instanceof Temporal.Instant) return { [MOMENT]: value };
      return value instanceof File ? { [FILE]: nameOf(value), name: value.name } : value;
    });
    if (record === this.#record) return;
    // Nobody waits for it: a reload may follow at once.
    platform.keptFiles.claim(folderOf(this.#place)).catch(() => {});
    const keptAt = AppClock.now().epochMilliseconds;
    await platform.secureStore.write(RECORD + this.#place, JSON.stringify({ keptAt, record }));
    this.#record = record;
    await this.#putFiles(files);
  }

  /** They may be large: each is written once. */
  async #putFiles(files: ReadonlyMap<string, File>): Promise<void> {
    const names = [...files.keys()].join();
    if (names === this.#files) return;
    const folder = folderOf(this.#place);
    const there = await namesIn(folder);
    for (const [name, file] of files) {
      if (!there.includes(folder + name)) await platform.keptFiles.write(folder + name, file);
    }
    for (const name of there) if (!files.has(name.slice(folder.length))) await platform.keptFiles.delete(name);
    this.#files = names;
  }
}

/** Of every run, also of windows that are open. */
export async function forgetFormsOf(owner: string): Promise<void> {
  for (const { place } of await readLeft(`${owner}.`)) await forget(place);
}

/** Of a page, an earlier version had what was entered there and nothing else. */
function asToday(form: unknown): unknown {
  const isEntry = (value: unknown) => isObject(value) && 'value' in value;
  return isObject(form) && Object.values(form).every(isEntry) ? { entered: form } : form;
}

/** Earlier versions had the forms of everybody in one record, by labels that end with the owner: each gets his own. */
async function divide(record: string, folder: string): Promise<void> {
  const former = Object.entries(await withFiles(record, folder));
  const forms = former.map(([label, form]) => [label, asToday(form)] as const);
  const ownerOf = (label: string) => String(JSON.parse(label).at(-1) ?? NOBODY);
  for (const [owner, own] of Map.groupBy(forms, ([label]) => ownerOf(label))) {
    const passing = owner === NOBODY ? own.map(([label]) => label) : [];
    await new OwnForms(owner, '').write(Object.fromEntries(own), passing, onlyText(parsed(record).address));
  }
}

/** Puts in order what earlier runs have left. Nothing goes unread, nor while another window has it. */
export async function tidyForms(): Promise<void> {
  for (const { place, keptAt, record } of await readLeft()) {
    const [owner = '', run] = place.split('.');
    if ((run && !isOver(owner, keptAt)) || !(await platform.keptFiles.claim(folderOf(place)))) continue;
    if (!run) await divide(record, folderOf(place));
    await forget(place);
  }
  const names = await namesIn(FOLDER);
  if (names.length === 0 || !(await platform.keptFiles.claim(FOLDER))) return;
  const former = await platform.keptFiles.read(FORMER_RECORD);
  if (former) await divide(await former.text(), FOLDER);
  // An app that was ended while it forgot a form has left these.
  const places = (await readLeft()).map(({ place }) => folderOf(place));
  const isLost = (name: string) => !places.some((folder) => name.startsWith(folder));
  for (const name of names.filter(isLost)) await platform.keptFiles.delete(name);
}
