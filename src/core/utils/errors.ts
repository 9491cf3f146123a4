/** A failure that carries its own Turkish sentence: shown as it stands. It decides nothing else. */
export class MessageError extends Error {
  override name = 'MessageError';
}

/** The Turkish sentence of somebody who refuses, such as the server. */
export class StateError extends MessageError {
  override name = 'StateError';
}

/** Outside data that does not have the promised form. */
export class FormatError extends Error {
  override name = 'FormatError';
}

export class TimeoutError extends Error {
  override name = 'TimeoutError';
}

/** The name of an error's type, for logs: never its message, which may hold personal data. */
export function errorType(error: unknown): string {
  if (error instanceof Error) return error.name;
  return error === null ? 'null' : typeof error;
}

/** There is no space left for what the app wanted to store. */
export const isPhoneFull = (error: unknown): boolean => errorType(error) === 'QuotaExceededError';

/** The error and what it was caused by, down to the first. */
export function errorChain(error: unknown): Error[] {
  return error instanceof Error ? [error, ...errorChain(error.cause)] : [];
}
