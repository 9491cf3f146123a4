import { bitByBit } from '~/core/utils/bitByBit';
import { breathe } from '~/core/utils/breathe';
import { FormatError } from '~/core/utils/errors';
import { type JsonObject, list } from '~/core/utils/json';
import type { ListReply } from './KnownLists';
import { leavingOut } from './readList';

/** In characters: about 50 orders. */
const PIECE = 50_000;

/** In bytes. */
const BIT = 250_000;

const BEGINNING = /^\s*(?:\{\s*"data"\s*:\s*)?\[/;

/** None when it is no JSON. */
function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** A page in place of JSON, or nothing at all, does not say that a list is empty. */
function bodyOf(text: string): unknown {
  const body = parsed(text);
  if (body === undefined) throw new FormatError('JSON was expected');
  return body;
}

/** Finds the records in a reply, or in a piece of one. */
type RecordsOf = (body: unknown) => JsonObject[];

/** The text of a reply, bit by bit: to turn 27 MB of it into a text at once would hold a phone up as well. */
async function* bits(sent: Blob): AsyncGenerator<string, undefined> {
  const decoder = new TextDecoder();
  for (let from = 0; from < sent.size; from += BIT) {
    yield decoder.decode(await sent.slice(from, from + BIT).arrayBuffer(), { stream: true });
  }
  return undefined;
}

/** The records of a list, piece by piece. */
async function* pieces(sent: Blob, recordsOf: RecordsOf): AsyncGenerator<JsonObject[], undefined> {
  let beginning: string | undefined;
  let text = '';
  let length = PIECE;
  for await (const bit of bits(sent)) {
    text += bit;
    if (beginning === undefined) {
      [beginning] = BEGINNING.exec(text) ?? [''];
      text = text.slice(beginning.length);
    }
    while (beginning) {
      const end = text.indexOf('},{', length);
      if (end < 0) break;
      // In the middle of a text, or of a list that a record holds, this is no JSON: then the piece has to be longer.
      const piece = parsed(`[${text.slice(0, end + 1)}]`);
      length = piece ? PIECE : 1.1 * end;
      if (!piece) continue;
      yield recordsOf(piece);
      text = text.slice(end + 2);
    }
  }
  yield recordsOf(bodyOf(beginning + text));
  return undefined;
}

async function readOn<T>(
  first: readonly T[],
  rest: AsyncIterable<JsonObject[]>,
  read: (json: JsonObject) => T[],
): Promise<T[]> {
  const records = [...first];
  await bitByBit(rest, (piece) => {
    for (const json of piece) records.push(...read(json));
  });
  return records;
}

let reading: Promise<unknown> = Promise.resolve();

const drawn = () => breathe('background');

interface ReadOptions<T> {
  /** Whatever is no list of objects is refused when absent. */
  readonly recordsOf?: RecordsOf;
  /** Gets the first records of a long list, to be drawn before the others are read. */
  readonly begin?: (first: T[]) => void;
}

/**
 * Read at a stretch, 5,000 records would hold a phone up for half a second; like this, the page goes on drawing and
 * taking taps meanwhile. A second long list waits until the first has been drawn: read by turns, both would come last.
 */
async function readPieces<T>(
  sent: Blob,
  read: (json: JsonObject) => T,
  { recordsOf = list, begin }: ReadOptions<T>,
): Promise<T[]> {
  const readSound = leavingOut(read);
  if (sent.size < PIECE) return recordsOf(bodyOf(await sent.text())).flatMap(readSound);
  const rest = pieces(sent, recordsOf);
  const first = ((await rest.next()).value ?? []).flatMap(readSound);
  begin?.(first);
  const records = (begin ? reading.then(drawn) : reading).then(() => readOn(first, rest, readSound));
  reading = records.then(drawn, drawn);
  return records;
}

/**
 * The records of a list that grows with the workshop, with or without a `data` envelope around it. One address is
 * always read in the same way: what has not changed since is not read again.
 */
export async function readRecords<T extends object | undefined>(
  request: Promise<ListReply>,
  read: (json: JsonObject) => T,
  options: ReadOptions<T> = {},
): Promise<T[]> {
  const reply = await request;
  if ('known' in reply) return reply.known as T[];
  const records = await readPieces(reply.sent, read, options);
  reply.keep(records);
  return records;
}
