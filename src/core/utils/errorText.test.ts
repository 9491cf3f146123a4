/*
 * Checks that errorText turns each kind of failure into the right Turkish sentence, and that
 * saveErrorText adds its advice only where it fits. Small builders make the errors, a table pairs
 * each with its sentence, and two further tests cover odd thrown values and failed saves.
 */
import { expect, test } from 'vitest';
import { HttpError, type HttpErrorKind } from '../network/HttpError';
import { FormatError, MessageError, StateError, TimeoutError } from './errors';
import { errorText, saveErrorText } from './errorText';

/**
 * Without a status, replyText counts it as 0, hence the "kod 0" row.
 */
const refused = (status?: number, body?: unknown) => new HttpError('badResponse', { status, body });
/**
 * The cause matters only for the kind "unknown", where httpText looks in it for a lost connection
 * or a malformed reply.
 */
const failed = (kind: HttpErrorKind, cause?: unknown) => new HttpError(kind, { cause });
const says = (message: string) => ({ message });

/**
 * The sentences are written out again instead of imported, so a changed word in errorText.ts fails
 * here.
 */
const appError = 'İşlem tamamlanamadı (uygulama hatası). Tekrar deneyin; sürerse uygulamayı güncelleyin.';
const noConnection = 'İnternet bağlantısı yok. Bağlantınızı kontrol edip tekrar deneyin.';
const timeout = 'Sunucu zamanında yanıt vermedi. Bağlantınızı kontrol edip tekrar deneyin.';
const unexpectedReply = 'Sunucudan beklenmeyen bir yanıt geldi. Tekrar deneyin; sürerse uygulamayı güncelleyin.';
const routeMissing = 'Bu bölüm şu an sunucuda açık değil. Uygulama ya da sunucu güncellenince açılır.';
const notFound = 'Kayıt bulunamadı; silinmiş olabilir. Listeyi yenileyip tekrar deneyin.';
const serverFault = 'Sunucuda geçici bir hata var. Birkaç dakika sonra tekrar deneyin.';
const tooMany = 'Çok fazla deneme yaptınız. Birkaç dakika sonra tekrar deneyin.';
/**
 * The last resort for a refusal: no sentence of its own for the status, and nothing readable from
 * the server.
 */
const rejected = (status: number) => `İstek kabul edilmedi (kod ${status}). Bilgileri kontrol edip tekrar deneyin.`;

// Several rows guard an order or an exception. A 503 shows the server's own words, a 500 with the
// same words does not. A 404 about a route is told apart from a 404 about a record before the
// server's message is used. "Exception: Bad state: " has to be cut off before the check for
// technical words, since "Exception" is one of them and would turn the sentence into the app
// error. A TypeError that only mentions fetch must not pass for a lost connection.
test.each<[string, unknown, string]>([
  [
    'first message of the first field',
    refused(422, { ...says('Özet.'), errors: { plate: ['Plaka kayıtlı.', 'x'] } }),
    'Plaka kayıtlı.',
  ],
  [
    'summary when the fields say nothing',
    refused(422, { ...says('Stok yetersiz.'), errors: { plate: [] } }),
    'Stok yetersiz.',
  ],
  ['English summary', refused(422, says('The given data was invalid.')), rejected(422)],
  ['no status and no body', refused(), rejected(0)],
  ['missing route', refused(404, says('The route api/x could not be found.')), routeMissing],
  ['wrong method', refused(405, says('The PUT method is not supported for route api/x.')), routeMissing],
  ['missing record, told in Turkish', refused(404, says('Sipariş silinmiş.')), 'Sipariş silinmiş.'],
  ['missing record, told in English', refused(404, says('No query results for model [App\\Order]')), notFound],
  ['maintenance', refused(503, says('Bakımdayız.')), 'Bakımdayız.'],
  ['server fault', refused(500, says('Bakımdayız.')), serverFault],
  ['expired session', refused(401, says('Hayır.')), 'Oturumunuzun süresi doldu. Çıkış yapıp yeniden giriş yapın.'],
  ['missing right', refused(403, 'Forbidden'), 'Bu işlem için yetkiniz yok. İşletme sahibinize danışın.'],
  ['large file', refused(413, '<html>'), 'Dosya çok büyük. Daha küçük bir dosyayla tekrar deneyin.'],
  ['stale page', refused(419, says('Hayır.')), tooMany],
  ['too many requests', refused(429, says('Hayır.')), tooMany],
  ['slow connection', failed('connectionTimeout'), timeout],
  ['slow upload', failed('sendTimeout'), timeout],
  ['slow reply', failed('receiveTimeout'), timeout],
  [
    'certificate',
    failed('badCertificate'),
    'Güvenli bağlantı kurulamadı. Başka bir ağla (ör. mobil veri) tekrar deneyin.',
  ],
  ['cancelled request', failed('cancel'), 'İşlem iptal edildi.'],
  ['no way to the server', failed('connectionError'), noConnection],
  ['unknown, the connection', failed('unknown', new TypeError('Failed to fetch')), noConnection],
  ['unknown, the reply', failed('unknown', new SyntaxError('Unexpected token <')), unexpectedReply],
  [
    'unknown',
    failed('unknown', new Error('?')),
    'Sunucuya ulaşılamadı. İnternet bağlantınızı kontrol edip tekrar deneyin.',
  ],
  ['fetch without a connection', new TypeError('Failed to fetch'), noConnection],
  [
    'fault in our code that mentions fetch',
    new TypeError("Cannot read properties of undefined (reading 'fetch')"),
    appError,
  ],
  ['time-out', new TimeoutError(), timeout],
  ['time-out of the browser', new DOMException('signal timed out', 'TimeoutError'), timeout],
  [
    'a phone without space',
    new DOMException('', 'QuotaExceededError'),
    'Telefonda yer kalmadı. Yer açıp tekrar deneyin.',
  ],
  ['malformed record', new FormatError('legal'), unexpectedReply],
  ['own sentence', new MessageError('Randevu dolu.'), 'Randevu dolu.'],
  ['own refusal', new StateError('Vardiya açık.'), 'Vardiya açık.'],
  ['sentence behind a type name', new MessageError('Exception: Bad state: Randevu dolu.'), 'Randevu dolu.'],
  ['technical refusal', new StateError('Null check operator used on a null value'), appError],
  ['database text', new MessageError('SQLSTATE[42S02]'), appError],
  ['library error in English', new Error('no available backend'), appError],
])('%s', (_, error, expected) => {
  expect(errorText(error)).toBe(expected);
});

test('whatever is thrown, there is a sentence for it', () => {
  // Turning this object into a text throws. ownWords takes only strings and the message of a
  // MessageError, so it has no need to try.
  const hostile = {
    toString() {
      throw new Error();
    },
  };
  // None of these brings words along: the strings are blank, the MessageError is empty, and values
  // of other types count as ''. userText answers blank words with the app error.
  const thrown = [undefined, null, '', ' ', 0, {}, hostile, Object.create(null), Symbol('x'), new MessageError()];
  for (const error of thrown) expect(errorText(error)).toBe(appError);
});

test('a failed save says that the form keeps its data only when trying again may help', () => {
  // Starts with a blank because it follows straight on the error's sentence. "bu ekranda" is the
  // default of `keptIn`.
  const kept = ' Girdiğiniz bilgiler bu ekranda duruyor; bağlantı gelince yeniden kaydedin.';
  expect(saveErrorText(failed('sendTimeout'))).toBe(`Kaydedilemedi. ${timeout}${kept}`);
  // A plain TypeError gets the advice too: what is no HttpError is judged by isSocketError alone.
  expect(saveErrorText(new TypeError('Failed to fetch'))).toBe(`Kaydedilemedi. ${noConnection}${kept}`);
  // Here a reply did arrive, so the kind is "badResponse" and waiting for the connection would not
  // help. The sentence stands without the advice.
  expect(saveErrorText(refused(500))).toBe(`Kaydedilemedi. ${serverFault}`);
});
