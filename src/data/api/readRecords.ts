import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { breathe } from '~/core/utils/breathe';
import { FormatError } from '~/core/utils/errors';
import { type JsonObject, list } from '~/core/utils/json';

/** In characters: about 50 orders. */
const PIECE = 50_000;

/** Half of a frame: the other half is left to the page. */
const STRETCH_MS = 8;

const BEGINNING = /^\s*(?:\{\s*"data"\s*:\s*)?\[/;

/** None when it is no JSON. */
export function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Finds the records in a reply, or in a piece of one. */
export type RecordsOf = (body: unknown) => JsonObject[];

/** The records of a list, piece by piece. */
function* pieces(reply: string, recordsOf: RecordsOf): Generator<JsonObject[], undefined> {
  const [beginning] = BEGINNING.exec(reply) ?? [''];
  let from = beginning.length;
  let length = PIECE;
  while (beginning) {
    const end = reply.indexOf('},{', from + length);
    if (end < 0) break;
    // In the middle of a text, or of a list that a record holds, this is no JSON: then the piece has to be longer.
    const piece = parsed(`[${reply.slice(from, end + 1)}]`);
    length = piece ? PIECE : 1.1 * (end - from);
    if (!piece) continue;
    yield recordsOf(piece);
    from = end + 2;
  }
  yield recordsOf(parsed(beginning + reply.slice(from)));
  return undefined;
}

async function readOn<T>(
  first: readonly T[],
  rest: Iterable<JsonObject[]>,
  read: (json: JsonObject) => T[],
): Promise<T[]> {
  const records = [...first];
  let until = 0;
  for (const piece of rest) {
    if (performance.now() >= until) {
      await breathe('user-visible');
      until = performance.now() + STRETCH_MS;
    }
    for (const json of piece) records.push(...read(json));
  }
  return records;
}

let reading: Promise<unknown> = Promise.resolve();

const drawn = () => breathe('background');

/** One odd record must not close the page of all others: it is left out, and reported without what it holds. */
const leavingOut =
  <T>(read: (json: JsonObject) => T) =>
  (json: JsonObject): T[] => {
    try {
      return [read(json)];
    } catch (error) {
      if (!(error instanceof FormatError)) throw error;
      CrashReporter.captureException(error);
      return [];
    }
  };

interface ReadOptions<T> {
  /** Whatever is no list of objects is refused when absent. */
  readonly recordsOf?: RecordsOf;
  /** Gets the first records of a long list, to be drawn before the others are read. */
  readonly begin?: (first: T[]) => void;
}

/**
 * The records of a list that grows with the workshop, with or without a `data` envelope around it. Read at a stretch, 5,000 of them would hold a phone up
 * for half a second; like this, the page goes on drawing and taking taps meanwhile. A second long list waits until the
 * first has been drawn: read by turns, both would come last.
 */
export async function readRecords<T>(
  request: Promise<string>,
  read: (json: JsonObject) => T,
  { recordsOf = list, begin }: ReadOptions<T> = {},
): Promise<T[]> {
  const reply = await request;
  const readSound = leavingOut(read);
  if (reply.length < PIECE) return recordsOf(parsed(reply)).flatMap(readSound);
  const rest = pieces(reply, recordsOf);
  const first = (rest.next().value ?? []).flatMap(readSound);
  begin?.(first);
  const records = (begin ? reading.then(drawn) : reading).then(() => readOn(first, rest, readSound));
  reading = records.then(drawn, drawn);
  return records;
}
