/*
 * Reads and changes the days on which a business is closed, and fetches the dashboard digest.
 * Dates and reasons are put into wire form here, while ClosureItem and DashboardDigest read the
 * replies.
 */
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { dataObject, dataOf, listOf } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { ClosureItem } from '~/domain/entities/ClosureItem';
import { DashboardDigest } from '~/domain/entities/DashboardDigest';
import { ClosureReason } from '~/domain/enums/ClosureReason';
import type { ClosuresRepository, NewClosure } from '~/domain/repositories/ClosuresRepository';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import { removes } from './acts';
import { ownSentence } from './apiErrors';
import { creates } from './creates';
import { api } from './requests';

export class ApiClosuresRepository implements ClosuresRepository {
  async list() {
    return listOf(dataObject(await api.get('/business/closures')).items, ClosureItem.fromJson);
  }

  async add({ startsOn, endsOn, publicReason, reason }: NewClosure, { idempotencyKey }: CreateOptions = {}) {
    // Days go out as plain dates. A reason of blanks becomes undefined, which JSON leaves out, so
    // no empty text is stored.
    const closure = {
      starts_on: IstanbulTime.ymd(startsOn),
      ends_on: IstanbulTime.ymd(endsOn),
      public_reason: ClosureReason[publicReason].wire,
      reason: reason?.trim() || undefined,
    };
    // The result can be undefined when the reply holds no readable closure, so callers have to
    // allow for that.
    return ClosureItem.fromJson(dataOf(await api.post('/business/closures', closure, creates(idempotencyKey))));
  }

  async remove(id: number) {
    const reply = await api.delete(path`/business/closures/${id}`, undefined, removes);
    // The server's sentence comes first, since it can say what happens to bookings; the fixed one
    // covers a reply without words.
    return ownSentence(reply) ?? 'Kapalı gün silindi.';
  }

  async digest() {
    return DashboardDigest.fromJson(dataOf(await api.get('/dashboard/digest')));
  }
}
