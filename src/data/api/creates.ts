import { once, sets } from './acts';
import type { Act } from './HttpRequest';
import { lasting } from './lasting';

/**
 * Makes something new. The server recognises a repetition by its key, and answers with what it made the first time:
 * whoever may ask again keeps one key for one wish. Without a key, it is sent once.
 */
export const creates = (idempotencyKey: string | undefined): Act =>
  idempotencyKey ? { ...lasting(sets), headers: { 'Idempotency-Key': idempotencyKey } } : once;
