import { expect, onTestFinished, test } from 'vitest';
import { toE164 } from '~/core/utils/toE164';
import { installPlatform } from '~/platform';
import { type PhoneAuth, PhoneAuthError, type PhoneAuthListeners, type PhoneCredential } from '~/platform/phoneAuth';
import { FirebasePhoneCodeGateway } from './FirebasePhoneCodeGateway';

/** A service that says only what a test has it say. */
class ScriptedPhoneAuth implements PhoneAuth {
  readonly runs: PhoneAuthListeners[] = [];
  signedIn: PhoneCredential | undefined;
  failure: PhoneAuthError | undefined;

  verify(_: string, listeners: PhoneAuthListeners) {
    this.runs.push(listeners);
  }
  async signIn(credential: PhoneCredential) {
    this.signedIn = credential;
    if (this.failure) throw this.failure;
    return `${credential.verificationId}:${credential.code}`;
  }
  async signOut() {
    this.signedIn = undefined;
  }
}

function start() {
  const phoneAuth = new ScriptedPhoneAuth();
  onTestFinished(installPlatform({ phoneAuth }));
  return { phoneAuth, gateway: new FirebasePhoneCodeGateway() };
}

test('only the newest code counts, whatever is still said about an earlier one', async () => {
  const { phoneAuth, gateway } = start();
  await expect(gateway.confirm('1')).rejects.toMatchObject({ message: 'Önce kod iste.', code: 'no_code' });
  void gateway.send('+905320000001');
  const second = gateway.send('+905320000002');
  phoneAuth.runs[1]!.onCodeSent('second');
  await second;
  phoneAuth.runs[0]!.onVerified({ verificationId: 'first', code: '111111' });
  expect(await gateway.confirm('222222')).toBe('second:222222');
  phoneAuth.runs[1]!.onVerified({ verificationId: 'second', code: '333333' });
  expect(await gateway.confirm('anything')).toBe('second:333333');
  expect(phoneAuth.signedIn).toBeUndefined();
});

test.each([
  ['invalid-verification-code', 'Kod hatalı.', 'invalid_code', 422],
  ['code-expired', 'Kodun süresi doldu. Yeni kod iste.', 'expired', 422],
  ['quota-exceeded', 'Çok sık denedin. Biraz bekleyip tekrar dene.', 'throttled', 429],
  ['network-request-failed', 'İnternet bağlantını kontrol et.', 'network', undefined],
  ['internal-error', 'Kod gönderilemedi. Lütfen tekrar dene.', undefined, undefined],
])('"%s" is put into words, and nobody stays signed in', async (reason, message, code, statusCode) => {
  const { phoneAuth, gateway } = start();
  const sent = gateway.send('+905320000001');
  phoneAuth.runs[0]!.onFailed(new PhoneAuthError(reason));
  await expect(sent).rejects.toMatchObject({ message, code, statusCode });
  phoneAuth.runs[0]!.onReadingEnded('late');
  phoneAuth.failure = new PhoneAuthError(reason);
  await expect(gateway.confirm('123456')).rejects.toMatchObject({ message, code, statusCode });
  expect(phoneAuth.signedIn).toBeUndefined();
});

test.each([
  ['0532 123 45 67', '+905321234567'],
  ['(532) 123-45-67', '+905321234567'],
  ['+90 532 123 45 67', '+905321234567'],
  ['0090 532 123 45 67', '+905321234567'],
  ['+90 (0) 532 123 45 67', '+905321234567'],
  ['+53 21234567', undefined],
  ['0212 123 45 67', undefined],
  ['0532 123 45 6', undefined],
  ['90 0532 123 45 67', undefined],
])('%s as a mobile number: %s', (typed, number) => expect(toE164(typed)).toBe(number));
