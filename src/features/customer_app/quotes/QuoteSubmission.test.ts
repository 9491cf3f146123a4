/*
 * Plays whole submissions against the session's backend while replies get lost, files vanish or
 * the server refuses. `start` gives each test a filled form, a log of what was sent and ways to
 * lose a reply; the tests then send again and look at what the backend holds. The form object is
 * the same for all attempts of a test, since it carries what an attempt leaves for the next.
 */
import { expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { ApiQuoteRepository } from '~/data/api/ApiQuoteRepository';
import { QuoteReach } from '~/domain/entities/customer_quotes/QuoteReach';
import { startSession } from '~/testing/session';
import { NewQuote } from './NewQuote';
import { QuoteSubmission } from './QuoteSubmission';

const quotes = new ApiQuoteRepository();

/**
 * Name, key and content are the same word, so `textsOf` can tell which photographs arrived.
 */
const photo = (name: string) => ({ key: name, file: new File([name], `${name}.jpg`, { type: 'image/jpeg' }) });

const textsOf = (files: readonly (File | null)[]) => Promise.all(files.map((file) => file?.text()));

function start() {
  const session = startSession({ customer: 1 });
  const { world, network } = session;
  const quote = new NewQuote({ phone: '0532 555 01 55' });
  quote.texts.description.text = 'Soğukken motordan takırtı geliyor.';
  quote.texts.plate.text = '34 ABC 12';
  const video = new File(['takırtı'], 'ses.mp4', { type: 'video/mp4' });
  quote.change({ trade: 'mekanik', shots: ['a', 'b', 'c'].map(photo), video, privacyOk: true });
  const sent: string[] = [];
  /**
   * What is done with the request to which nobody gets an answer, nor to any that follow in this attempt if it `isCut`.
   */
  let lost: RegExp | undefined;
  let isCut = false;
  network.intercept = async (request) => {
    // What follows `/quotes` is the step. Making a draft leaves nothing there, hence the pattern
    // `POST ` with a blank at its end.
    const line = `${request.method} ${request.url.replace(/.*\/quotes/, '')}`;
    // Reading is not logged, and every number becomes 1, so expectations don't hang on ids. A
    // request is logged even if its reply is lost afterwards.
    if (request.method !== 'GET') sent.push(line.replace(/\d+/g, '1'));
    if (!lost?.test(line)) return undefined;
    // Cleared before anything else happens, so the pattern costs one reply and the next attempt
    // gets through.
    lost = undefined;
    network.down = isCut;
    // The backend does its work first and only then does the caller see a failure: the request
    // took effect, and nobody heard of it.
    await session.backend.fetch(request);
    throw new TypeError('Failed to fetch');
  };
  const rules = { city: 'İstanbul', reach: QuoteReach.fromJson({ count: 4 }), questions: new Map() };
  return {
    ...session,
    quote,
    sent,
    // Each attempt is a new `QuoteSubmission` on the same form, with the network up again.
    // Whatever has to survive a failure must therefore lie in `NewQuote`.
    send: () => {
      network.down = false;
      return new QuoteSubmission(quote, { quotes, token: 'mst_first', rules }).send();
    },
    lose: (line: RegExp) => {
      lost = line;
    },
    cut: (line: RegExp) => {
      lost = line;
      isCut = true;
    },
    // The newest request comes first; tests that make two rely on it.
    made: () => world.customerQuotes.filter(({ id }) => id > 4),
  };
}

test.each([
  ['the draft', /^POST $/],
  ['a photograph', /photos$/],
  ['the video', /video$/],
  ['the publication', /publish$/],
])('the reply to %s is lost: the next attempt makes one whole request of it', async (_, line) => {
  const { quote, send, cut, made, sent } = start();
  cut(line);
  await expect(send()).rejects.toMatchObject({ code: 'network' });
  expect(quote.state).toMatchObject({ error: expect.stringMatching(/^Sunucuya ulaşılamadı/), status: undefined });
  // If the publication was the last thing sent, the request is out and the new brand comes too
  // late: the brand stays `null`, and the customer is told so. At the earlier steps the draft is
  // still open and takes `Opel`.
  const wasPublished = sent.at(-1)!.endsWith('publish');
  quote.texts.brand.text = 'Opel';
  expect(await send()).toMatch(wasPublished ? /daha önce gönderilmiş/ : /yayında/);

  const [request, ...others] = made();
  expect(others).toEqual([]);
  expect(request).toMatchObject({ status: 'open', vehicle: { brand: wasPublished ? null : 'Opel' } });
  expect((await textsOf(request!.photos.map(({ file }) => file))).sort()).toEqual(['a', 'b', 'c']);
  expect(await textsOf([request!.video])).toEqual(['takırtı']);
});

test('what is typed for the next vehicle after a lost reply is a request of its own', async () => {
  const { quote, send, cut, made } = start();
  cut(/publish$/);
  await expect(send()).rejects.toThrow();
  // Another plate is what makes this the next request. It goes out in the same attempt, without an
  // error in between.
  quote.texts.plate.text = '06 XYZ 99';
  quote.change({ shots: ['d', 'e', 'f'].map(photo), video: undefined });
  expect(await send()).toMatch(/yayında/);
  const [next, first] = made();
  expect([next, first]).toMatchObject([
    { status: 'open', plate: '06 XYZ 99', video: null },
    { status: 'open', plate: '34 ABC 12', photos: [{}, {}, {}] },
  ]);
  expect(await textsOf(next!.photos.map(({ file }) => file))).toEqual(['d', 'e', 'f']);
});

test.each<[string, (quote: NewQuote) => void]>([
  ['words', ({ texts }) => texts.description.enter('Soğukken takırtı geliyor, rölantide de.')],
  ['a photograph', (quote) => quote.change({ shots: [...quote.state.shots, photo('d')] })],
  ['a video', (quote) => quote.change({ video: new File(['gıcırtı'], 'fren.mp4') })],
])('%s that came too late for the request stay in the form, for another one', async (_, add) => {
  const { quote, send, cut, made } = start();
  cut(/publish$/);
  await expect(send()).rejects.toThrow();
  add(quote);
  // The plate is the same, so it stays unclear whether another request is wanted. This attempt
  // only says so and lets go of the old one; the next attempt makes the second request.
  await expect(send()).rejects.toThrow(/daha önce gönderilmiş/);
  expect(quote.state).toMatchObject({ error: expect.stringMatching(/yeni talep açılır\.$/), showsQuotes: true });
  expect(made()).toHaveLength(1);
  await send();
  expect(made()).toMatchObject([{ status: 'open', description: quote.texts.description.text }, { status: 'open' }]);
});

test('a photo that never left the phone is not taken for one that was sent meanwhile', async () => {
  const { quote, send, network, backend, made } = start();
  const [a, b, c] = quote.state.shots;
  network.intercept = (request) => {
    // Thrown before the backend sees anything, unlike in `start`, so no photograph has arrived.
    if (request.url.endsWith('photos')) throw new TypeError('Failed to fetch');
    return backend.fetch(request);
  };
  await expect(send()).rejects.toThrow();
  network.intercept = undefined;
  // Now `b` is the first to be sent. If it were taken for the failed `a`, one of the three would
  // be missing in the end.
  quote.change({ shots: [b!, c!, a!] });
  await send();
  expect((await textsOf(made()[0]!.photos.map(({ file }) => file))).sort()).toEqual(['a', 'b', 'c']);
});

test.each([/^POST $/, /photos$/, /publish$/])(
  'a single lost reply to %s costs neither a tap nor a photograph',
  async (line) => {
    const { send, lose, made, sent } = start();
    // Leaves one repetition without a wait, so the lost request is made up for within the same
    // `send`.
    Repetition.pausesMs = [0];
    lose(line);
    expect(await send()).toMatch(/yayında/);
    expect(made()).toMatchObject([{ status: 'open', photos: [{}, {}, {}] }]);
    // The upload whose reply was lost is in the log too. Three in all means that it was not sent a
    // second time.
    expect(sent.filter((line) => line.endsWith('photos'))).toHaveLength(3);
  },
);

test('what the server has already is not sent again, and what was taken out of the form is taken out there', async () => {
  const { quote, send, cut, sent, made, world } = start();
  cut(/publish$/);
  await expect(send()).rejects.toThrow();
  // Nobody knows of the publication, nor does the server.
  made()[0]!.status = 'draft';
  world.quoteRequests.shift();
  const [first, ...others] = quote.state.shots;
  // The id was noted in the form as soon as the upload was answered, so it outlives the failed
  // publication.
  expect(first?.photoId).toBeDefined();
  quote.change({ shots: [...others, photo('d')], video: undefined });
  // Emptied in place, because the log in `start` is this same array.
  sent.length = 0;
  await send();
  expect(sent).toEqual(['PATCH /1', 'DELETE /1/photos/1', 'POST /1/photos', 'DELETE /1/video', 'POST /1/publish']);
});

test('a video that the draft has lost is sent once more', async () => {
  const { send, cut, made, sent } = start();
  cut(/publish$/);
  await expect(send()).rejects.toThrow();
  // The form still remembers the video as sent. What the draft itself says has to count for more,
  // or the request would go out without it.
  Object.assign(made()[0]!, { status: 'draft', video: null });
  sent.length = 0;
  await send();
  expect(sent).toEqual(['PATCH /1', 'POST /1/video', 'POST /1/publish']);
});

test('a draft that was deleted elsewhere is made anew, with every file of this phone', async () => {
  const { quote, send, cut, made, world } = start();
  cut(/video$/);
  await expect(send()).rejects.toThrow();
  world.customerQuotes = world.customerQuotes.filter((row) => row !== made()[0]);
  // The form still has the id of the deleted draft, so its update finds nothing. That failure
  // makes the form forget the draft, and the third attempt can make a new one.
  await expect(send()).rejects.toMatchObject({ code: 'not_found' });
  expect(quote.state.error).toMatch(/^Taslağın silinmiş/);
  await send();
  expect(made()).toMatchObject([{ status: 'open', photos: [{}, {}, {}], video: expect.any(File) }]);
});

test('a file that has gone from the phone is no lost connection', async () => {
  const { quote, send } = start();
  // Stands for a file that can be chosen but no longer read.
  const gone = Object.assign(new File([], 'ses.mp4'), { arrayBuffer: () => Promise.reject(new Error('NotFound')) });
  quote.change({ video: gone });
  await expect(send()).rejects.toThrow(/telefonda bulunamadı/);
  // The form shows trouble with any file under `photos`, a video included.
  expect(quote.state.problems).toEqual({ photos: quote.state.error });
});

// Words for a field that is in the form stand at that field. There are no trade questions in these
// rules, so `Kaç?` has no field and is added to the general sentence. A refusal that names no
// field shows its own message.
test.each([
  [{ code: 'blocked_request', message: 'Telefon yazma.' }, { description: 'Telefon yazma.' }, /^Düzeltilmesi gereken/],
  [{ code: 'plate_active', message: 'Bu plakanın açık talebi var.' }, {}, /^Bu plakanın/],
  [
    {
      code: 'photos_required',
      message: 'Fotoğraf ekle.',
      errors: { photos: ['En az 4.'], 'trade_details.km': ['Kaç?'] },
    },
    { photos: 'En az 4.' },
    /^Düzeltilmesi gereken .* bak\. Kaç\?$/,
  ],
  [{ code: 'target_unavailable', message: 'İşletme kapandı.' }, {}, /^İşletme kapandı\.$/],
])('a refusal of %j stands where it belongs', async (refusal, problems, error) => {
  const { quote, send, network } = start();
  // Answers every request, so already the making of the draft is refused.
  network.intercept = () => Response.json(refusal, { status: 422 });
  await expect(send()).rejects.toThrow();
  expect(quote.state).toMatchObject({
    error: expect.stringMatching(error),
    showsQuotes: refusal.code === 'plate_active',
  });
  expect(quote.state.problems).toEqual(problems);
});
