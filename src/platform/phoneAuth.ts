import { AppSettings } from '~/core/constants/AppSettings';
import { isObject, onlyText } from '~/core/utils/json';

/** Shows that somebody has read the code that was sent to a phone. */
export interface PhoneCredential {
  readonly verificationId: string;
  readonly code: string;
}

/** What comes of a verification. More than one of these may be called, and some of them late. */
export interface PhoneAuthListeners {
  readonly onCodeSent: (verificationId: string) => void;
  /** The phone has read the code by itself: nobody has to type it. */
  readonly onVerified: (credential: PhoneCredential) => void;
  readonly onFailed: (error: unknown) => void;
  /** From now on only a typed code will do. */
  readonly onReadingEnded: (verificationId: string) => void;
}

/** Proves that a phone number is somebody's own, by a code that is sent to it. Its failures are `PhoneAuthError`s. */
export interface PhoneAuth {
  /** To a number such as "+905321234567". */
  verify(phone: string, listeners: PhoneAuthListeners): void;
  /** Gives the proof, which the server can check. */
  signIn(credential: PhoneCredential): Promise<string | undefined>;
  signOut(): Promise<void>;
}

export class PhoneAuthError extends Error {
  override name = 'PhoneAuthError';

  /** `code` is the service's own word, such as "session-expired". */
  constructor(
    readonly code: string,
    options?: ErrorOptions,
  ) {
    super(code, options);
  }
}

/** A browser can't read messages: a service beside the API sends the codes and checks them. */
export class BrowserPhoneAuth implements PhoneAuth {
  readonly #fetch: typeof fetch;

  constructor(send: typeof fetch = (...request) => fetch(...request)) {
    this.#fetch = send;
  }

  verify(phone: string, { onCodeSent, onFailed }: PhoneAuthListeners): void {
    this.#ask('', { phone }, 'verification_id').then(onCodeSent, onFailed);
  }

  signIn({ verificationId, code }: PhoneCredential): Promise<string> {
    return this.#ask('/confirm', { verification_id: verificationId, code }, 'id_token');
  }

  async signOut(): Promise<void> {}

  async #ask(path: string, sent: object, wanted: string): Promise<string> {
    const request = { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(sent) };
    const reply = await this.#fetch(`${AppSettings.apiBase}/phone-codes${path}`, request).catch((cause) => {
      throw new PhoneAuthError('network-request-failed', { cause });
    });
    const body: unknown = await reply.json().catch(() => undefined);
    const answer = isObject(body) ? body : {};
    const value = reply.ok ? onlyText(answer[wanted]) : undefined;
    if (!value) throw new PhoneAuthError(onlyText(answer.code) ?? 'unavailable');
    return value;
  }
}
