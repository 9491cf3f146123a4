import { HttpError } from '~/core/network/HttpError';
import { FormatError } from '~/core/utils/errors';
import { type BoardPayload, parseBoardPayload } from '~/domain/entities/BoardPayload';
import { BoardUnavailableException } from '~/domain/entities/BoardUnavailableException';
import type { BoardMode } from '~/domain/enums/BoardMode';
import type { WorkshopBoardRepository } from '~/domain/repositories/WorkshopBoardRepository';
import { ownSentence } from './apiErrors';
import { DioClient } from './DioClient';

const NOT_MODIFIED = 304;

function throwUnavailable(error: unknown): never {
  if (!(error instanceof HttpError) || (error.status !== 403 && error.status !== 404)) throw error;
  const reason = error.status === 403 ? ownSentence(error.body) : undefined;
  throw new BoardUnavailableException(reason ?? 'Atölye panosu şu an kullanılamıyor.', { cause: error });
}

/** A board hangs on the wall for days and asks every half minute: while nothing changes, no board travels. */
export class ApiWorkshopBoardRepository implements WorkshopBoardRepository {
  /** By workshop and mode, so that no workshop is ever shown the plates of another. */
  readonly #known = new Map<string, { readonly etag: string; readonly payload: BoardPayload }>();

  async fetch(mode: BoardMode, businessId: string) {
    const board = `${businessId}/${mode}`;
    const known = this.#known.get(board);
    const { status, data, header } = await DioClient.instance.dio
      .get('/workshop-board', {
        params: { mode },
        headers: known && { 'If-None-Match': known.etag },
      })
      .catch(throwUnavailable);
    if (known && status === NOT_MODIFIED) return known.payload;
    const payload = parseBoardPayload(data);
    if (!payload) throw new FormatError('pano yükü');
    const etag = header('ETag');
    if (etag) this.#known.set(board, { etag, payload });
    return payload;
  }
}
