/*
 * Checks which message wins for a failed send, with a fresh draft, one whose vehicle is made, and
 * no draft.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { IntakeDraft } from './IntakeDraft';
import { intakeFailureText } from './intakeFailureText';

const begun = IntakeDraft.start('1', '2');
/**
 * A vehicleId is what turns a timeout or a plain 422 into the partly sent text.
 */
const partly = { ...begun, customerId: '7', vehicleId: '8' };
const reply = (status: number, body?: object) => new HttpError('badResponse', { status, body });

// The expected texts are fragments, matched with toContain. Both 409 rows carry a draft with a
// vehicle and still expect their own text, because the code in the reply is looked up before
// vehicleId is.
test.each<[string, unknown, IntakeDraft | undefined, string]>([
  ['a dropped connection', new HttpError('connectionError'), begun, 'Bağlantı yok.'],
  ['a slow server', new HttpError('receiveTimeout'), undefined, 'Bağlantı yok.'],
  ['a slow server, vehicle made', new HttpError('receiveTimeout'), partly, 'Müşteri ve araç kaydedildi;'],
  ['a server fault', reply(503), begun, 'Sunucuda geçici bir hata var. Kabul bilgileri bu telefonda'],
  ['a refused order, vehicle made', reply(422), partly, 'Müşteri ve araç kaydedildi;'],
  ['a refusal', reply(422, { message: 'Plaka geçersiz.' }), begun, 'Plaka geçersiz. Bilgiler bu telefonda taslak'],
  ['other data', reply(409, { code: 'idempotency_payload_mismatch' }), partly, 'Bu kabul daha önce farklı'],
  ['a deleted record', reply(409, { code: 'idempotent_resource_gone' }), partly, 'Bu taslakla açılan kayıt silinmiş.'],
])('%s', (_, error, draft, expected) => {
  expect(intakeFailureText(error, draft)).toContain(expected);
});
