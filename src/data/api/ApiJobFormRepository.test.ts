/*
 * Tests job forms from filing to searching the catalogue, with a signed-in user and a world whose
 * rows can be changed directly. Changing a row between opening and saving plays the colleague who
 * edits the same form. `deaf` loses replies after the server has acted, and `intercept` either
 * answers in place of the world or, by returning undefined, lets the request through.
 */
import { expect, test } from 'vitest';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { Repetition } from '~/core/network/repeatLost';
import { errorText } from '~/core/utils/errorText';
import { type FiledForm, JobRecord } from '~/domain/entities/JobRecord';
import type { JobFormPayload } from '~/domain/repositories/JobFormRepository';
import { signIn } from '~/testing/session';
import { ApiJobFormRepository } from './ApiJobFormRepository';

const forms = new ApiJobFormRepository();

/**
 * The bytes are webm whatever the name says, so an upload as 'audio/mp4' can only come from the
 * name.
 */
const sound = (fileName: string) => ({
  bytes: new Blob(['an engine'], { type: 'audio/webm' }),
  durationMs: 4_200,
  fileName,
});

/**
 * Gives the sentence that a user would read for the error. A request that succeeds gives 'nothing
 * failed', so an expected failure cannot pass unnoticed.
 */
const failure = (request: Promise<unknown>) => request.then(() => 'nothing failed', errorText);

/** An order that is still being worked on, with a maintenance card. */
async function openCard() {
  const session = await signIn();
  const { jobRecords, serviceOrders } = session.world;
  const order = serviceOrders.find(
    ({ id, status }) =>
      status !== 'delivered' &&
      jobRecords.some((row) => row.service_order_id === id && row.form_code === 'mekanik_bakim'),
  )!;
  // `row` is the live row of the server and `record` the form as it was opened. Later changes to
  // `row` do not reach `record`, which is what the tests of merging rely on.
  const row = jobRecords.find((record) => record.service_order_id === order.id)!;
  const orderId = String(order.id);
  const { records } = await forms.getOrderJobForms(orderId);
  return { ...session, orderId, row, record: records[0]! };
}

test('a form that was filed is among the records of its order', async () => {
  const { world, orderId } = await openCard();
  const payload = { values: { obd_kodlari: 'P0300' }, share: ['obd_kodlari'] };
  const form = { tradeKey: 'mekanik', formCode: 'obd_ariza', payload };
  const made = await forms.save(orderId, form);
  expect(world.requests.at(-1)).toMatchObject({
    path: `/api/service-orders/${orderId}/job-records`,
    body: { trade_key: 'mekanik', form_code: 'obd_ariza', ...payload },
  });
  const { records, availableForms, vehicleKind } = await forms.getOrderJobForms(orderId);
  // The record returned by `save` must equal the one listed afterwards, and there must be exactly
  // one.
  expect(records.filter(({ formCode }) => formCode === 'obd_ariza')).toEqual([made]);
  expect([availableForms.length, vehicleKind]).toEqual([8, 'car']);
});

test('a new form whose reply is lost is not sent again unasked: the server knows no key for it', async () => {
  const { world, network, orderId } = await openCard();
  const count = world.jobRecords.length;
  // With no pause to wait for, a repeated request would follow at once and show up as more than
  // `count + 1` records.
  Repetition.pausesMs = [0];
  network.deaf = true;
  const form = { tradeKey: 'mekanik', formCode: 'obd_ariza', payload: { values: { obd_kodlari: 'P0300' }, share: [] } };
  await expect(forms.save(orderId, form)).rejects.toThrow();
  expect(world.jobRecords).toHaveLength(count + 1);
});

test('an edit keeps what a colleague has changed since the form was opened', async () => {
  const { world, orderId, row, record } = await openCard();
  // Taking `hidrolik_nem` out of the values plays a user who clears that answer. It must also be
  // gone from the row in the end.
  const { hidrolik_nem: _, ...values } = JobRecord.values(record);
  // The colleague fills in `yag_litre` and `disk` and shares the former, none of which the opened
  // form knows.
  row.values = { ...row.values, yag_litre: 5, disk: { on_aks: 22 } };
  row.share = [...row.share, 'yag_litre'];
  const payload = { values: { ...values, km: 99_000 }, share: ['km', 'balata', 'filtreler', 'yag_viskozite'] };
  await forms.save(
    orderId,
    { tradeKey: 'mekanik', formCode: 'mekanik_bakim', payload },
    { known: [JobRecord.filed(record)] },
  );
  expect(world.requests.at(-1)).toMatchObject({ method: 'PUT', path: `/api/job-records/${row.id}` });
  // Both sides survive: the km and the cleared answer of the user, and the two answers of the
  // colleague.
  expect(row.values).toEqual({ ...values, km: 99_000, yag_litre: 5, disk: { on_aks: 22 } });
  // Shared codes are compared sorted, as their order does not matter here.
  expect(row.share.toSorted()).toEqual(['balata', 'filtreler', 'km', 'yag_litre', 'yag_viskozite']);
});

test('an answer that is put back after a lost reply is stored again', async () => {
  const { network, orderId, row, record } = await openCard();
  const known: KnownVersions<FiledForm> = [JobRecord.filed(record)];
  const { values, share } = JobRecord.filed(record);
  const save = (payload: JobFormPayload) =>
    forms.save(orderId, { tradeKey: 'mekanik', formCode: 'mekanik_bakim', payload }, { known });
  // The reads before the write still get their replies; from the first PUT on every reply is lost.
  // So the km of 99,000 is stored while `save` rejects.
  network.intercept = ({ method }) => {
    network.deaf ||= method === 'PUT';
    return undefined;
  };
  await expect(save({ values: { ...values, km: 99_000 }, share: [] })).rejects.toThrow();
  network.intercept = undefined;
  network.deaf = false;
  // A colleague's answer arrives between the two attempts and has to outlast the second.
  row.values = { ...row.values, yag_litre: 5 };
  // Compared with the opened form alone these values hold no change at all, yet the 99,000 stored
  // by the lost write has to be undone.
  await save({ values, share });
  expect(row.values).toEqual({ ...values, yag_litre: 5 });
  expect(row.share.toSorted()).toEqual(share.toSorted());
});

test('planned work joins the order once', async () => {
  const { world, orderId, record } = await openCard();
  expect(record.workPlan).toEqual(['Ön aks balata değişimi × 1']);
  expect(await forms.addWorkPlan(orderId, record)).toBe('1 iş kalemi eklendi.');
  // The second call is refused in the server's words, and the count below shows that it added
  // nothing to any order.
  expect(await failure(forms.addWorkPlan(orderId, record))).toBe('Bu iş kalemleri zaten ekli.');
  const added = world.workItems.filter(({ name }) => name === 'Ön aks balata değişimi');
  expect(added.map(({ service_order_id }) => String(service_order_id))).toEqual([orderId]);
});

test('a colour is agreed to at the address that was made last', async () => {
  const { world } = await signIn();
  // The record is one whose values ask for the colour to be approved, but for which no link exists
  // yet.
  const { id, service_order_id } = world.jobRecords.find(({ values }) => values.renk_onayi_iste)!;
  const asked = async () => {
    const { records } = await forms.getOrderJobForms(String(service_order_id));
    return records.find((record) => record.id === String(id))!;
  };
  expect(await asked()).toMatchObject({ colorApprovalRequested: true, colorLinkActive: false });
  const first = await forms.createColorApprovalLink(String(id));
  // Each call makes a new address, so a caller must show the one it received last.
  expect(await forms.createColorApprovalLink(String(id))).not.toBe(first);
  expect(await asked()).toMatchObject({ colorLinkActive: true, customerConfirmed: false });
});

test.each([
  ['motor-sesi.m4a', 'audio/mp4'],
  ['motor-sesi.webm', 'audio/webm'],
])('%s is uploaded as %s', async (fileName, type) => {
  const { world, orderId } = await openCard();
  const id = await forms.uploadAudio(orderId, sound(fileName));
  // Only the file name differs between the two cases; the type stored must follow it.
  const [stored] = world.jobAudios;
  expect(stored).toMatchObject({ id, duration_ms: 4_200, no_speech: true, file: { name: fileName, type } });
});

test('a recording whose reply was lost is sent again, and kept once', async () => {
  const { world, network, orderId } = await openCard();
  Repetition.pausesMs = [0];
  // The first upload finds no audio stored, so it is kept but its reply is lost. By the repeat
  // there is one, the reply gets through, and the id returned must be that of the single recording
  // kept.
  network.intercept = () => {
    network.deaf = world.jobAudios.length === 0;
    return undefined;
  };
  expect(await forms.uploadAudio(orderId, sound('motor-sesi.m4a'))).toBe(world.jobAudios.at(-1)!.id);
  expect(world.jobAudios).toHaveLength(1);
});

/**
 * One call for each kind of write. They must all explain a failure in the same words, so the table
 * below runs against the four together.
 */
const all = [
  () => forms.save('1', { tradeKey: 'mekanik', formCode: 'obd_ariza', payload: { values: {}, share: [] } }),
  () => forms.addWorkPlan('1', { id: '1', workPlan: [] }),
  () => forms.createColorApprovalLink('1'),
  () => forms.uploadAudio('1', sound('motor-sesi.m4a')),
];

// The first sentence about a field wins over the general message, which serves when the field has
// none or `errors` is a list. An empty object leaves the fallback for writes. For the 401 the app
// uses its own sentence and not the server's, and a page in place of JSON is explained by its
// status.
test.each<[number, unknown, string]>([
  [422, { message: 'Form eksik.', errors: { km: ['Kilometre yazın.', 'Sayı girin.'] } }, 'Kilometre yazın.'],
  [422, { message: 'Form eksik.', errors: { km: [] } }, 'Form eksik.'],
  [409, { message: 'Form kilitli.', errors: ['x'], code: 'locked' }, 'Form kilitli.'],
  [400, {}, 'Kaydedilemedi.'],
  [401, { message: 'Unauthenticated.' }, 'Oturumunuzun süresi doldu. Çıkış yapıp yeniden giriş yapın.'],
  [502, '<html>', 'Sunucuda geçici bir hata var. Birkaç dakika sonra tekrar deneyin.'],
])('a %i with %j reads "%s"', async (status, body, words) => {
  const { network } = await signIn();
  network.intercept = () =>
    typeof body === 'string' ? new Response(body, { status }) : Response.json(body, { status });
  expect(await Promise.all(all.map((write) => failure(write())))).toEqual(all.map(() => words));
});

test('a reply without what was asked for is no success', async () => {
  const { network } = await signIn();
  // An id that is text and an empty url are both useless to the caller, so these calls must fail
  // despite the status of 200.
  network.intercept = () => Response.json({ data: { id: '12', url: '' } });
  expect(await failure(forms.uploadAudio('1', sound('motor-sesi.m4a')))).toBe('Ses kaydı yüklenemedi.');
  expect(await failure(forms.createColorApprovalLink('1'))).toBe('Bağlantı oluşturulamadı.');
  // Here nothing essential is missing: the reply merely has no sentence of its own, so a general
  // one is returned.
  expect(await forms.addWorkPlan('1', { id: '2', workPlan: [] })).toBe('İş kalemleri eklendi.');
  // The sign-in page of a hotel's network.
  network.intercept = () => new Response('<!doctype html>');
  expect(await failure(forms.addWorkPlan('1', { id: '1', workPlan: [] }))).toContain('beklenmeyen bir yanıt');
});

test('the catalogue is searched by kind, and without it nothing is proposed', async () => {
  const { network, world } = await signIn();
  const [oil] = await forms.searchCatalog('product', '5w-30', 'car');
  expect(oil!.label).toBe('5W-30 tam sentetik motor yağı 4 L');
  expect(world.requests.at(-1)!.path).toBe('/api/catalog/search?kind=product&q=5w-30&vehicle_kind=car');
  // An empty query is still sent, and lists what there is of the kind.
  expect(await forms.searchCatalog('tire', '', 'car')).toHaveLength(3);
  // Hit 2 has no label and is dropped, '1' is a text and no number and goes too, and 3.7 is cut to
  // 3.
  network.intercept = () => Response.json({ data: [{ id: '1', label: 'a' }, { id: 2 }, { id: 3.7, label: 'b' }] });
  expect(await forms.searchCatalog('part', 'a', 'car')).toEqual([{ id: 3, label: 'b' }]);
  // Suggestions are only a help while typing, so a dead network gives none instead of an error.
  network.down = true;
  expect(await forms.searchCatalog('part', 'a', 'car')).toEqual([]);
});
