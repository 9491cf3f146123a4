/** For what is made once, however often it has to be sent. */
export interface CreateOptions {
  /** The same for every attempt. */
  readonly idempotencyKey?: string;
}
