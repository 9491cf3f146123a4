import { attempt } from '~/core/utils/attempt';
import { platform } from '~/platform/basics';

/**
 * Proves to the server that a request comes from the app itself. Without a proof the request goes out all the same, and
 * the server decides.
 */
export class AppCheckTokenSource {
  static readonly instance = new AppCheckTokenSource(() => attestationToken());

  readonly #fetchToken: (() => Promise<string | undefined>) | undefined;

  constructor(fetchToken?: () => Promise<string | undefined>) {
    this.#fetchToken = fetchToken;
  }

  async token(): Promise<string | undefined> {
    if (!this.#fetchToken) return undefined;
    return (await attempt(this.#fetchToken, '[AppCheck] belirteç alınamadı: ')) || undefined;
  }
}

let activation: Promise<void> | undefined;

/** One activation for as long as the app runs, be it a failed one. */
async function attestationToken(): Promise<string | undefined> {
  if (!platform.attestation) return undefined;
  activation ??= platform.attestation.activate();
  await activation;
  return platform.attestation.token();
}
