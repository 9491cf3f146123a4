import { HttpError } from '~/core/network/HttpError';
import { errorText } from '~/core/utils/errorText';
import { dataObject, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { PartRequestsData } from '~/domain/entities/PartRequest';
import { PartRequestsLocked } from '~/domain/entities/PartRequestsLocked';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type {
  NewPartReply,
  NewPartRequest,
  PartRequestsRepository,
} from '~/domain/repositories/PartRequestsRepository';
import { creates, sets, unlooked } from './acts';
import { ownSentence } from './apiErrors';
import { requests } from './requests';

const network = requests((error) => {
  const isLocked =
    error instanceof HttpError && error.status === 403 && onlyObject(error.body)?.code === 'trade_locked';
  throw isLocked ? new PartRequestsLocked(errorText(error), { cause: error }) : error;
});

const filled = (text: string) => text.trim() || undefined;

export class ApiPartRequestsRepository implements PartRequestsRepository {
  async load() {
    return PartRequestsData.fromJson(dataObject(await network.get('/part-requests')));
  }

  async create({ brand, model, partName, note }: NewPartRequest, { idempotencyKey }: CreateOptions = {}) {
    const request = { brand: brand.trim(), model: filled(model), part_name: partName.trim(), note: filled(note) };
    return (
      ownSentence(await network.post('/part-requests', request, { ...creates(idempotencyKey), ...unlooked })) ??
      'İlan yayına alındı.'
    );
  }

  async reply({ requestId, note }: NewPartReply, { idempotencyKey }: CreateOptions = {}) {
    const address = path`/part-requests/${requestId}/replies`;
    const reply = await network.post(address, { note: filled(note) }, creates(idempotencyKey));
    return ownSentence(reply) ?? 'Yanıtınız kaydedildi.';
  }

  async close(id: number) {
    return ownSentence(await network.post(path`/part-requests/${id}/close`, undefined, sets)) ?? 'İlan kapatıldı.';
  }
}
