import { StateError } from '~/core/utils/errors';

/** The server shows this member no workshop board; the message says why. */
export class BoardUnavailableException extends StateError {
  override name = 'BoardUnavailableException';
}
