import { CustomerApiException } from '~/core/network/CustomerApiException';
import { platform } from '~/platform';
import { PhoneAuthError, type PhoneCredential } from '~/platform/phoneAuth';

type Refusal = [message: string, code?: string, statusCode?: number];

const EXPIRED: Refusal = ['Kodun süresi doldu. Yeni kod iste.', 'expired', 422];
const THROTTLED: Refusal = ['Çok sık denedin. Biraz bekleyip tekrar dene.', 'throttled', 429];

const REFUSALS = new Map<string, Refusal>([
  ['invalid-verification-code', ['Kod hatalı.', 'invalid_code', 422]],
  ['session-expired', EXPIRED],
  ['code-expired', EXPIRED],
  ['too-many-requests', THROTTLED],
  ['quota-exceeded', THROTTLED],
  ['invalid-phone-number', ['Telefon numarası geçersiz. 05 ile başlayan cep numaranı yaz.', undefined, 422]],
  ['network-request-failed', ['İnternet bağlantını kontrol et.', 'network']],
]);

function friendly(error: unknown): unknown {
  if (!(error instanceof PhoneAuthError)) return error;
  const [message, code, statusCode] = REFUSALS.get(error.code) ?? ['Kod gönderilemedi. Lütfen tekrar dene.'];
  return new CustomerApiException(message, { code, statusCode }, { cause: error });
}

/** What is known of the code that was sent last. */
interface Verification {
  id?: string;
  /** The phone has read the code by itself. */
  credential?: PhoneCredential;
}

/** Has a code sent to a phone, and turns it into the proof that the server takes. */
export class FirebasePhoneCodeGateway {
  static readonly instance = new FirebasePhoneCodeGateway();

  /** Ends with the app: whoever has asked for the code keeps the id. */
  latest: Verification = {};

  /** Ends once the service has taken the request. Whatever it says later belongs to this code, not to the next one. */
  send(phone: string): Promise<void> {
    const verification: Verification = {};
    this.latest = verification;
    return new Promise((resolve, reject) => {
      platform.phoneAuth.verify(phone, {
        onCodeSent(id) {
          verification.id = id;
          resolve();
        },
        onVerified(credential) {
          verification.credential = credential;
          resolve();
        },
        onFailed: (error) => reject(friendly(error)),
        onReadingEnded(id) {
          verification.id ??= id;
        },
      });
    });
  }

  /** The session that the proof comes from ends at once. */
  async confirm(code: string): Promise<string> {
    const { id, credential = id && { verificationId: id, code } } = this.latest;
    if (!credential) throw new CustomerApiException('Önce kod iste.', { code: 'no_code' });
    const { phoneAuth } = platform;
    try {
      const proof = await phoneAuth.signIn(credential);
      if (!proof) throw new CustomerApiException('Kod doğrulanamadı. Yeni kod isteyip tekrar dene.');
      return proof;
    } catch (error) {
      throw friendly(error);
    } finally {
      await phoneAuth.signOut().catch(() => {});
    }
  }
}
