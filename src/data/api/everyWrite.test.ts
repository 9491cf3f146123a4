/*
 * Puts the writes of the tables through a network that fails in chosen ways, and compares what the
 * user is told and how many records there are with a plain run. The first test reads the
 * repositories' source to find the methods that write, so that a new one can't go without a table
 * entry or a place in `ELSEWHERE`. The others run `trying`, which asks `fateOf` what becomes of
 * each request other than a read. Which fates are tried, and what may be told, depends on the kind
 * of write.
 */
import { describe, expect, test } from 'vitest';
import { isConnectionError, replyIn } from '~/core/network/HttpError';
import { Repetition } from '~/core/network/repeatLost';
import { startSession } from '~/testing/session';
import type { EditedRecord, Kind, Write, Writes } from '~/testing/writes/Writes';
import type { World } from '../../../backend/world';

const tables = Object.values(import.meta.glob<Writes>('../../testing/writes/*.ts', { import: 'writes', eager: true }));
const sources = import.meta.glob<string>('./*Repository.ts', { query: '?raw', import: 'default', eager: true });

/** The methods that send something other than a read. */
function writersIn(source: string): string[] {
  // Cuts the source at names that stand exactly two spaces deep with a bracket behind them, which
  // is how methods are laid out in a class; deeper calls don't match. The lookahead keeps the name
  // at the start of its piece, and `slice(1)` drops what comes before the first method.
  const methods = source.split(/^ {2}(?:async )?(?=#?\w+[(<])/m).slice(1);
  return methods
    .filter((method) => /\.(post|put|patch|delete)\(/.test(method))
    .map((method) => method.split(/[(<]/)[0]!);
}

/** What signs in to look, or can't be looked at, is tested with its repository. */
const ELSEWHERE = [
  ...['register', 'verifyEmail', 'loginWithCode', 'resetPassword', 'deleteAccount'].map(
    (method) => `CustomerAccountRepository.${method}`,
  ),
  'CustomerSettingsRepository.changePassword',
  'DirectoryRepository.recordEvent',
  'JobFormRepository.uploadAudio',
  'JobPoolRepository.createDraft',
  'JobPoolRepository.reportLead',
  'LoginSecurityRepository.scanQr',
  'VehicleRepository.checkCreating',
];

test('no write is left out', () => {
  const named = tables.flatMap((kinds = {}) => Object.values(kinds).flatMap(Object.keys));
  // './ApiJobPoolRepository.ts' with a method `submitOffer` becomes
  // 'JobPoolRepository.submitOffer', the form of the names in the tables.
  const written = Object.entries(sources).flatMap(([file, source]) =>
    writersIn(source).map((method) => `${file.replace(/^\.\/(Api)?|\.ts$/g, '')}.${method}`),
  );
  // Works both ways: a method without an entry fails, and so does an entry whose method is gone or
  // no longer writes.
  expect([...new Set([...named, ...ELSEWHERE])].toSorted()).toEqual(written.toSorted());
});

/** What becomes of an attempt to write. */
type Fate =
  'arrives' | 'arrives twice' | 'is lost' | 'loses its reply' | 'outlasts its gateway' | 'is refused' | 'meets a hotel';

interface Trial {
  readonly times?: number;
  /** For what looks by a request that is no read. */
  readonly isLook?: (url: string) => boolean;
}

/** Somebody tries it `times` times, and hears what came of it each time: nothing when it is done. */
async function trying(
  write: Write,
  fateOf: (attempt: number, isKnown: boolean) => Fate,
  { times = 1, isLook = () => false }: Trial = {},
) {
  const { world, network, client, backend } = startSession({ as: 'owner', customer: 1 });
  await client.loadToken();
  Repetition.pausesMs = [0];
  const sent: string[] = [];
  network.intercept = async (request) => {
    const { method, url } = request;
    // Set back for each request, so that a read after a lost reply is heard again.
    network.deaf = false;
    if (method === 'GET' || isLook(url)) return undefined;
    // Both arguments are taken before this request is noted: the first one is attempt 0 and not
    // known. The count runs on through all the `times`.
    const fate = fateOf(sent.length, sent.includes(method + url));
    sent.push(method + url);
    if (fate === 'is lost') throw new TypeError('Failed to fetch');
    if (fate === 'meets a hotel') return new Response('<!doctype html><title>Otel Wi-Fi</title>');
    if (fate === 'is refused') return Response.json({ message: 'Bu zaten yapıldı.' }, { status: 422 });
    // Falls through to the end, so the same request reaches the backend a second time.
    if (fate === 'arrives twice') await backend.fetch(request);
    network.deaf = fate === 'loses its reply';
    if (fate === 'outlasts its gateway') {
      await backend.fetch(request);
      return new Response('<h1>502 Bad Gateway</h1>', { status: 502 });
    }
    return undefined;
  };
  // One entry for each try, `undefined` for a good end, so `[undefined]` means tried once and
  // done.
  const told: unknown[] = [];
  for (let i = 0; i < times; i++) {
    await write(world).then(
      () => told.push(undefined),
      (error) => told.push(error),
    );
  }
  return { told, made: sizes(world) };
}

/** How many records of each sort there are. */
const sizes = ({ requests, ...records }: World) =>
  Object.entries(records).flatMap(([name, rows]) => (Array.isArray(rows) ? [[name, rows.length]] : []));

const isUnknown = (error: unknown) => isConnectionError(replyIn(error));

/** Somebody opens the record, and saves it with a change. */
const editing =
  ({ open, entered: [mine] }: EditedRecord): Write =>
  async (world) =>
    (await open(world))(mine);

/**
 * Turns each edit into an ordinary write, so that edits go through the same trials as the other
 * kinds. Tables without edits get no such row.
 */
const rows = tables.flatMap(({ edits, ...others } = {}) => {
  const edited = edits && Object.entries(edits).map(([name, record]) => [name, editing(record)]);
  return Object.entries({ ...others, ...(edited && { edits: Object.fromEntries(edited) }) }) as [
    Kind,
    Record<string, Write>,
  ][];
});

describe.each(rows)('%s', (kind, writes) => {
  test.each(Object.entries(writes))('%s', async (_, write) => {
    const plain = await trying(write, () => 'arrives');
    expect(plain.told).toEqual([undefined]);

    expect(await trying(write, () => 'arrives twice')).toEqual(plain);

    // Whoever can sign in with a password has set it.
    const isLook = (url: string) => kind === 'takes' && url.endsWith('/auth/login');
    // Each address loses its first reply and is heard from the second time on. The repetition must
    // not make a second record.
    const oneLost = await trying(write, (_, isKnown) => (isKnown ? 'arrives' : 'loses its reply'), { isLook });
    expect(oneLost.made).toEqual(plain.made);
    // Some are read again and repeated by the feature that sends them.
    if (kind !== 'once') expect(oneLost.told).toEqual([undefined]);

    if (kind === 'takes') {
      // Now the server refuses the repetition because it has the first one. That must still end as
      // done, so the write has to find its record by looking.
      const repeated = (_: number, isKnown: boolean) => (isKnown ? 'is refused' : 'loses its reply');
      expect(await trying(write, repeated, { isLook })).toEqual(plain);
    } else {
      // The first two requests lose their replies, counted over all three tries. Trying again by
      // hand must leave no more records than one plain run, and the third try has to end well.
      const allLost = await trying(write, (attempt) => (attempt < 2 ? 'loses its reply' : 'arrives'), { times: 3 });
      expect(allLost.made).toEqual(plain.made);
      if (kind !== 'once' && kind !== 'edits') expect(allLost.told[0]).toSatisfy(isUnknown);
      expect(allLost.told[2]).toBeUndefined();
    }

    // The change is stored although the reply is a 502. Reading the record again shows that it has
    // everything, which has to count as done.
    if (kind === 'edits') expect(await trying(write, () => 'outlasts its gateway')).toEqual(plain);

    const neverThere = await trying(write, () => 'is lost', { isLook });
    expect(neverThere.told).toEqual([expect.toSatisfy(isUnknown)]);

    // A sign-in page comes with status 200, so the status alone would pass for success. No
    // `isLook` is given, so a login sent as a look meets the page too.
    const inHotel = await trying(write, () => 'meets a hotel');
    expect(inHotel.told).not.toEqual([undefined]);
  });
});
