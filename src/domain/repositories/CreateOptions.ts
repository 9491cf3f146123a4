/** For what is made once, however often it has to be sent. */
export interface CreateOptions {
  /** It stays for every attempt. */
  readonly idempotencyKey?: string;
}
