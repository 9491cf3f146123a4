/*
 * Runs the job pool repository against the simulated backend that signIn sets up, and checks both
 * what callers get back and what was sent. The backend keeps its rows and the recorded requests in
 * world, while network can lose replies, cut the connection or answer in its place. Most tests
 * follow a lead through its states, so the order of calls inside a test matters: each step relies
 * on the status the one before it left. Refusals are matched by the Turkish sentence that a member
 * would read.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { FormatError } from '~/core/utils/errors';
import { signIn } from '~/testing/session';
import type { LeadRow } from '../../../backend/seeds/jobPool';
import { ApiJobPoolRepository } from './ApiJobPoolRepository';

/**
 * Shared by the tests below, so a report it remembers as unheard stays remembered for the rest of
 * the run.
 */
const pool = new ApiJobPoolRepository();

/**
 * Compared with poster_id and completion_asked_by to tell the signed-in workshop's side of a lead
 * from the other side.
 */
const ME = 1;
const FAILED = 'İşlem tamamlanamadı. Lütfen tekrar deneyin.';

/** The demo workshop, and the ids of its own lead and another's that have this status. */
async function start(status: string) {
  // Signing in comes first, because the ids are looked up in the world that this session brings.
  const session = await signIn();
  // When no lead fits, String turns the missing id into the text 'undefined', so a gap in the
  // seeds shows up as a failing request and not here.
  const idOf = (isLike: (lead: LeadRow) => boolean) =>
    String(session.world.poolLeads.find((lead) => lead.status === status && isLike(lead))?.id);
  return { ...session, own: idOf((lead) => lead.poster_id === ME), foreign: idOf((lead) => lead.poster_id !== ME) };
}

/**
 * Passing false gives a picture whose privacy step was left out, which the upload must refuse.
 */
const photo = (blurDone = true) => ({
  bytes: new Blob(['jpg'], { type: 'image/jpeg' }),
  fileName: 'havuz-foto.jpg',
  cropDone: true,
  blurDone,
});

// The draft has no pictures at first. One upload without the blur is refused and one with it
// passes, which is why photoCount ends at 1.
test('a lead is published with pictures that hide what they must, after both were checked', async () => {
  const { world } = await signIn();
  const draft = { trade_key: 'kaportaci', title: 'Kapı', urgency: 'normal', source_vehicle_id: 1 };
  const { id, status, plateDisplay } = await pool.createDraft(draft);
  expect([status, plateDisplay]).toEqual(['draft', '34 KLM 482']);
  await expect(pool.uploadPhoto(id, photo(false))).rejects.toThrow('gizlilik editöründen');
  expect((await pool.uploadPhoto(id, photo())).url).toMatch(/^http/);
  await expect(pool.publish(id, { photosConfirmed: false })).rejects.toThrow('kontrol ettiğinizi onaylayın');
  // A false confirmation is left out of the body instead of being sent as false, and so is
  // circle_first when it is not given.
  expect(world.requests.at(-1)!.body).toStrictEqual({ content_confirmed: true });
  expect(await pool.publish(id, { photosConfirmed: true, circleFirst: true })).toMatchObject({
    status: 'open',
    circleExclusive: true,
    photoCount: 1,
  });
  // The lead is open by now, so publishing it a second time is a conflict with its status.
  await expect(pool.publish(id, { photosConfirmed: true })).rejects.toThrow('durumu değişmiş');
  // The last two requests are the two publish calls. Each has a key of its own, since a shared one
  // would make the second look like another attempt at the first.
  const keys = world.requests.slice(-2).map(({ headers }) => headers['idempotency-key']);
  expect(keys).toEqual([expect.stringMatching(/^mob-[\da-f-]{36}$/), expect.stringMatching(/^mob-/)]);
  expect(keys[0]).not.toBe(keys[1]);
});

// Reserving an offer closes the choice: neither another offer nor an extension is accepted
// afterwards, but the poster can still cancel.
test('the poster chooses one offer, and learns whom to call only when it is taken', async () => {
  const { own, world } = await start('open');
  const { offers, contact } = await pool.leadDetail(own);
  expect([offers.length > 1, contact]).toEqual([true, undefined]);
  // A withdrawn offer is still listed, so the refusal has to come from the server and not from the
  // offer being absent.
  const gone = offers.find(({ status }) => status === 'withdrawn')!;
  await expect(pool.selectOffer(own, gone.id)).rejects.toThrow('artık geçerli değil');
  expect((await pool.selectOffer(own, offers[0]!.id)).status).toBe('reserved');
  expect(world.requests.at(-1)!.body).toStrictEqual({ offer_id: Number(offers[0]!.id) });
  await expect(pool.selectOffer(own, offers[1]!.id)).rejects.toThrow('Başka bir teklif seçilmiş.');
  await expect(pool.extend(own)).rejects.toThrow('durumu değişmiş');
  expect((await pool.cancel(own, 'diger')).status).toBe('cancelled');
});

// A second offer is refused even with the same terms; changing the price from 900 to 850 has to go
// through reviseOffer.
test('a workshop offers once, and asks', async () => {
  const { foreign } = await start('open');
  const offer = { offerType: 'fixed', price: 900, message: '' };
  await pool.submitOffer(foreign, offer);
  await expect(pool.submitOffer(foreign, offer)).rejects.toThrow('zaten teklif verdiniz');
  expect(await pool.reviseOffer(foreign, { ...offer, price: 850 })).toMatchObject({ status: 'revised', price: 850 });
  // The offer is of the fixed type, for which a price is required, so removing it is refused.
  await expect(pool.reviseOffer(foreign, { ...offer, price: undefined })).rejects.toThrow('fiyat zorunludur');
  await pool.askQuestion(foreign, 'Parça sizden mi?');
  // Someone else's open lead hides the contact, the plate and the offers list, even from a
  // workshop that has made an offer.
  expect(await pool.leadDetail(foreign)).toMatchObject({ contact: undefined, plateDisplay: undefined, offers: [] });
  expect((await pool.leadDetail(foreign)).questions.at(-1)!.questionText).toBe('Parça sizden mi?');
});

// Here the workshop is the chosen one on another's reserved lead: it confirms, starts and then
// asks for completion, in that order.
test('a job goes from hand to hand until both say that it is done', async () => {
  const { foreign, own, world } = await start('reserved');
  const { myOffer, myOfferSelected } = await pool.leadDetail(foreign);
  expect(myOfferSelected).toBe(true);
  // The id '1' is not that of the workshop's own offer. Only confirming the right one brings the
  // phone number.
  await expect(pool.confirmOffer(foreign, '1')).rejects.toThrow('seçilen teklif sizinki değil');
  expect((await pool.confirmOffer(foreign, myOffer!.id)).contact?.phone).toBeDefined();
  // Confirming gives the status accepted, and completion can be asked for only once the job has
  // been started.
  await expect(pool.requestCompletion(foreign)).rejects.toThrow('durumu değişmiş');
  await pool.start(foreign);
  expect((await pool.requestCompletion(foreign)).status).toBe('completion_requested');
  // Whoever asked for completion cannot confirm it too; that is left to the other side.
  await expect(pool.confirmCompletion(foreign)).rejects.toThrow('karşı taraf onaylar');
  await expect(pool.start(own)).rejects.toThrow('teklifi kabul edilen işletme');

  // Leads for which this workshop asked are passed over, because the confirmation below must come
  // from the side that did not ask.
  const asked = world.poolLeads.find(({ completion_asked_by }) => completion_asked_by && completion_asked_by !== ME)!;
  // Read before the confirmation, so that the count can be compared with a rise of exactly one.
  const before = await pool.partnerMetrics(String(asked.poster_id));
  expect((await pool.confirmCompletion(String(asked.id))).status).toBe('completed');
  const after = await pool.partnerMetrics(String(asked.poster_id));
  expect(after.completedTogether).toBe(before.completedTogether + 1);
});

// Linking a candidate lengthens the circle by one, and unlinking brings back the same list of
// candidates as before.
test('the circle takes those with whom a job was done, and the districts are kept', async () => {
  await signIn();
  const { candidates, circle } = await pool.circleOverview();
  const { businessId } = candidates[0]!;
  expect((await pool.linkBusiness(businessId, 'circle')).circle).toHaveLength(circle.length + 1);
  expect((await pool.unlinkBusiness(businessId)).candidates).toEqual(candidates);
  expect((await pool.updateServiceDistricts(['Tuzla'])).serviceDistricts).toEqual(['Tuzla']);
  expect(await pool.districtOptions()).toMatchObject({ city: 'İstanbul', serviceDistricts: ['Tuzla'] });
});

test('a report says more only if there is more to say', async () => {
  const { foreign, world } = await start('open');
  // The note holds nothing but blanks, so it is trimmed away and the body has the reason alone.
  await pool.reportLead(foreign, 'diger', '  ');
  expect(world.requests.at(-1)!.body).toStrictEqual({ reason: 'diger' });
  // Both calls answer the same question, so the second finds it answered already, although its
  // text differs.
  const answer = (text: string) => pool.answerQuestion('2', '1', { text, visibility: 'all' });
  await answer('Evet');
  await expect(answer('Hayır')).rejects.toThrow('cevaplanmış');
});

// Losing the reply does not undo the request: the draft is stored although its sender is told that
// it failed.
test('where nobody can look, a draft is sent once, and a report that is refused may have arrived', async () => {
  const { foreign, world, network } = await start('open');
  // One repetition without a pause keeps the test quick.
  Repetition.pausesMs = [0];
  let sent = 0;
  // The replies to the first two POSTs are lost. Other methods do not move the counter, because
  // the method is compared first.
  network.intercept = ({ method }) => {
    network.deaf = method === 'POST' && sent++ < 2;
    return undefined;
  };
  const before = world.poolLeads.length;
  await expect(pool.createDraft({ trade_key: 'turbo', title: 'Turbo', urgency: 'normal' })).rejects.toThrow(FAILED);
  // Exactly one new lead shows that the draft was not sent again after its reply was lost.
  expect(world.poolLeads).toHaveLength(before + 1);
  // The counter starts anew, so that the replies to the report are lost as well.
  sent = 0;
  const arrived = 'Şikayetiniz ulaşmış olabilir. Bu ilanı zaten şikayet ettiniz.';
  await expect(pool.reportLead(foreign, 'diger')).rejects.toThrow(FAILED);
  // This time the refusal is heard. Since an earlier report may have got through, the message says
  // so before it gives the server's reason.
  await expect(pool.reportLead(foreign, 'diger')).rejects.toThrow(arrived);
});

// A readable message wins, even with status 500. The generic 422 text gives way to the field's own
// sentence, and database wording or a blank message ends in the common one. The last row succeeds
// but holds no complete lead.
test.each([
  [409, { message: 'Dolu.' }, 'Dolu.'],
  [500, { message: 'Bakımdayız.' }, 'Bakımdayız.'],
  [422, { message: 'The given data was invalid.', errors: { title: ['Başlık uzun.'] } }, 'Başlık uzun.'],
  [409, { message: ' ', errors: { title: ['SQLSTATE[23000]'] } }, FAILED],
  [200, { data: { id: 1 } }, 'İlan yanıtı çözümlenemedi.'],
])('%i %j: %s', async (status, body, sentence) => {
  const { network } = await signIn();
  network.intercept = () => Response.json(body, { status });
  await expect(pool.start('1')).rejects.toThrow(sentence);
});

// An unreadable counter gives a sentence for the member, while unreadable districts give a
// FormatError.
test('a lost connection has the same words, and districts that cannot be read are no message', async () => {
  const { network } = await signIn();
  network.down = true;
  await expect(pool.leadDetail('1')).rejects.toThrow(FAILED);
  network.down = false;
  network.intercept = () => Response.json({ data: [] });
  await expect(pool.districtOptions()).rejects.toBeInstanceOf(FormatError);
  await expect(pool.partnerMetrics('1')).rejects.toThrow('İş sayacı yanıtı çözümlenemedi.');
});

test('only the own server learns who looks at a photo', async () => {
  const { own, world } = await start('open');
  const { photos } = await pool.leadDetail(own);
  expect((await pool.photoBytes(photos[0]!.url!)).type).toBe('image/svg+xml');
  expect(world.requests.at(-1)!.headers.authorization).toMatch(/^Bearer /);

  // Stands in for the network from here on, so the requests to the other host can be inspected
  // without being sent.
  const foreign = vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('jpg'));
  // Restores fetch even when an expectation below fails, which keeps the stub out of other tests.
  onTestFinished(() => foreign.mockRestore());
  const before = world.requests.length;
  // The host merely begins like localhost, so a plain prefix comparison without the closing slash
  // could take it for the own server.
  await pool.photoBytes('https://localhost.example/api/1.jpg');
  expect(foreign.mock.lastCall![1]).toEqual({ credentials: 'omit', referrerPolicy: 'no-referrer' });
  foreign.mockResolvedValue(new Response('', { status: 401 }));
  await expect(pool.photoBytes('https://localhost.example/api/1.jpg')).rejects.toThrow('Fotoğraf alınamadı.');
  // Neither picture request was recorded by the simulated backend; both went to the stub.
  expect(world.requests.length).toBe(before);
});
