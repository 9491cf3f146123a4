import type { Row } from '../../../backend/Row';
import { find, nextId, type Table, type World } from '../../../backend/world';

/** Fields into which several people write. */
export type Shares = { readonly [name in Table]?: readonly string[] };

/** A record in place of an id stands for whichever record has these values itself. */
export interface Fields {
  readonly [field: string]: string | number | boolean | null | Fields;
}

/** What the server should have. */
export interface Wish {
  readonly table: Table;
  /** Of the record to change. A new one is known by its fields, and while others are still wrong, by the first. */
  readonly id?: string;
  readonly fields: Fields;
  /** What stood there when the member opened the form. */
  readonly found?: { readonly [field: string]: string | undefined };
  /** Whether the server may still do it: not what a colleague's step has overtaken. Always when absent. */
  readonly holds?: () => boolean;
  /** What the member has typed differently when the first attempt did not end well. */
  readonly correct?: () => Fields;
}

export interface Problem {
  readonly kind: 'lost' | 'doubled' | 'mixed';
  readonly what: string;
}

/** What became of a wish. */
export interface Wanted extends Wish {
  fields: Fields;
  readonly mark: readonly [field: string, value: unknown];
  /** The record, once the server has it. */
  row?: Row;
  /** Those of the fields that the server has taken over since. */
  readonly written: Set<string>;
  isTold: boolean;
}

/** Words that lie deeper in the records, where no field names them. */
export interface Written {
  words: string;
  readonly table: Table;
  readonly latestBy: string | undefined;
  isTold: boolean;
}

const REFERENCES: Readonly<Record<string, Table>> = {
  created_by: 'users',
  customer_id: 'customers',
  vehicle_id: 'vehicles',
  service_order_id: 'serviceOrders',
};

const show = (value: unknown) => JSON.stringify(value ?? null);

const nameOf = (row: Row) => row.plate_display ?? row.full_name ?? row.customer_complaint ?? row.note ?? row.id;

const isSame = (value: unknown, other: unknown) => value === other || String(value ?? '') === String(other ?? '');

function hasChanged(row: Row, before: Row): boolean {
  for (const field in row) if (row[field] !== before[field]) return true;
  return false;
}

/** Knows what the member wants and was told, and holds the server's records against it after every write. */
export class Ledger {
  /** The first thing that went wrong. */
  problem: Problem | undefined;
  readonly #world: World;
  readonly #wanted: Wanted[] = [];
  readonly #written: Written[] = [];
  /** Each record of the tables that somebody writes into, as it stood after the last write. */
  readonly #known = new Map<Table, Map<Row, Row>>();
  /** Who has written a field last; nobody since the morning when absent. */
  readonly #writers = new Map<Row, Record<string, string>>();
  /** What colleagues have typed, as long as the app has not told the member. */
  readonly #untold = new Set<unknown>();

  constructor(world: World) {
    this.#world = world;
  }

  want(wish: Wish): Wanted {
    const { table, id, fields } = wish;
    const references = Object.keys(fields).map((field) => REFERENCES[field]);
    for (const name of [table, ...references]) if (name) this.#knownOf(name);
    const row = id === undefined ? undefined : find(this.#world[table], id);
    const wanted = { ...wish, row, mark: Object.entries(fields)[0]!, written: new Set<string>(), isTold: false };
    this.#wanted.push(wanted);
    return wanted;
  }

  /**
   * The table should have these words, once. Where the latest record with the same value in `latestBy` takes over what
   * the others hold, only that one counts.
   */
  write(table: Table, words: string, latestBy?: string): Written {
    const written = { table, words, latestBy, isTold: false };
    this.#written.push(written);
    return written;
  }

  /** The member has typed something else meanwhile. */
  change(wanted: Wanted, changes: Fields): void {
    wanted.fields = { ...wanted.fields, ...changes };
    for (const field of Object.keys(changes)) wanted.written.delete(field);
  }

  /** The app says that it is done. */
  told(...announced: readonly Wanted[]): void {
    for (const wanted of announced) {
      wanted.isTold = true;
      this.#checkAnnounced(wanted);
    }
  }

  /** A colleague changes a record, on a phone of his own. */
  colleagueWrites(table: Table, row: Row, field: string, value: string | number): void {
    this.#sign(row, field, 'a colleague');
    row[field] = value;
    this.#knownOf(table).set(row, { ...row });
  }

  /** A colleague types words: the member may write something else there only after reading them. */
  colleagueTypes(table: Table, row: Row, field: string, words: string): void {
    this.#untold.add(words);
    this.colleagueWrites(table, row, field, words);
  }

  /** The app tells the member something. */
  hear(message: string): void {
    for (const words of this.#untold) if (message.includes(`«${words}»`)) this.#untold.delete(words);
  }

  /** A colleague makes a record. What is not given is as in the first of its kind. */
  colleagueMakes(table: Table, fields: Fields): Row {
    const known = this.#knownOf(table);
    const row: Row = { ...this.#world[table][0], ...fields, id: nextId() };
    (this.#world[table] as Row[]).push(row);
    known.set(row, { ...row });
    return row;
  }

  /** The phone's request was answered. `open` are the wishes that it may have been sent for, `sent` its fields. */
  check(open: readonly Wanted[], sent: object): void {
    for (const [table, known] of this.#known) {
      for (const row of this.#world[table]) {
        const before = known.get(row);
        if (!before) this.#onMade(table, row);
        else if (hasChanged(row, before)) this.#onChanged(row, before, sent, open);
        else continue;
        known.set(row, { ...row });
      }
    }
  }

  /** In the end: whatever was announced is still there. */
  close(): void {
    for (const { isTold, table, row, fields } of this.#wanted) {
      const isGone = isTold && !find(this.#world[table], row?.id);
      if (isGone) this.report('lost', `${table}: announced, and gone since: ${show(fields)}`);
    }
    for (const { table, words, latestBy, isTold } of this.#written) {
      const timesIn = (rows: readonly Row[]) => show(rows).split(words).length - 1;
      const rows: readonly Row[] = this.#world[table];
      const latest = latestBy ? [...new Map(rows.map((row) => [row[latestBy], row])).values()] : rows;
      const times = timesIn(latest);
      if (times > 1) this.report('doubled', `${table}: "${words}" is there ${times} times`);
      if (isTold && timesIn(rows) === 0) this.report('lost', `${table}: "${words}" was announced, but is not there`);
    }
  }

  report(kind: Problem['kind'], what: string): void {
    this.problem ??= { kind, what };
  }

  #knownOf(table: Table): Map<Row, Row> {
    let known = this.#known.get(table);
    if (!known) {
      known = new Map(this.#world[table].map((row): [Row, Row] => [row, { ...row }]));
      this.#known.set(table, known);
    }
    return known;
  }

  #checkAnnounced({ table, row, fields, written }: Wanted): void {
    if (!row) {
      this.report('lost', `${table}: announced, but not there: ${show(fields)}`);
      return;
    }
    for (const [field, value] of Object.entries(fields)) {
      if (written.has(field) || this.#fits(field, row[field], value)) continue;
      this.report('lost', `${table} ${nameOf(row)}: ${field} is ${show(row[field])}, announced was ${show(value)}`);
    }
  }

  #onMade(table: Table, row: Row): void {
    const similar = this.#wanted.filter(({ id, table: of, mark: [field, begun] }) => {
      return id === undefined && of === table && String(row[field] ?? '').startsWith(String(begun));
    });
    const wanted = similar.find(({ fields }) => this.#hasAll(row, fields)) ?? similar[0];
    if (!wanted) this.report('mixed', `${table}: nobody asked for ${show(row)}`);
    else if (wanted.row) this.report('doubled', `${table}: ${show(wanted.fields)} is there twice`);
    else {
      wanted.row = row;
      this.#checkPlace(wanted, row);
    }
  }

  /** A new record stands where it belongs from the first moment on. */
  #checkPlace({ table, fields }: Wanted, row: Row): void {
    for (const [field, value] of Object.entries(fields)) {
      const others = REFERENCES[field];
      if (!others || this.#fits(field, row[field], value)) continue;
      const stands = show(find(this.#world[others], row[field]));
      this.report('mixed', `${table} ${nameOf(row)}: stands at ${stands}, not at ${show(value)}`);
    }
  }

  #onChanged(row: Row, before: Row, sent: object, open: readonly Wanted[]): void {
    // A new record may still be corrected by whoever repeats the request that made it.
    const wishes = [...open, ...this.#wanted.filter(({ id }) => id === undefined)].filter((wish) => wish.row === row);
    for (const [field, value] of Object.entries(row)) {
      // What else the server notes with a write is its own business.
      if (isSame(value, before[field]) || !(field in sent)) continue;
      const wanted = wishes.find(({ fields }) => field in fields && this.#fits(field, value, fields[field]));
      const writer = this.#writers.get(row)?.[field];
      const change = `${nameOf(row)}: ${field} was ${show(before[field])}, is ${show(value)}`;
      const isUntold = this.#untold.has(before[field]) && !isSame(before[field], wanted?.found?.[field]);
      wanted?.written.add(field);
      if (wanted && !isUntold) this.#sign(row, field, 'the member');
      else if (writer) this.report('lost', `${change}: what ${writer} wrote is gone`);
      else this.report('mixed', `${change}: nobody asked for that`);
    }
  }

  #fits(field: string, value: unknown, wanted: Fields[string] | undefined): boolean {
    if (typeof wanted !== 'object' || wanted === null) return isSame(value, wanted);
    const row = find(this.#world[REFERENCES[field]!], value);
    return row !== undefined && this.#hasAll(row, wanted);
  }

  #hasAll(row: Row, fields: Fields): boolean {
    return Object.entries(fields).every(([field, value]) => this.#fits(field, row[field], value));
  }

  #sign(row: Row, field: string, writer: string): void {
    this.#writers.set(row, { ...this.#writers.get(row), [field]: writer });
  }
}
