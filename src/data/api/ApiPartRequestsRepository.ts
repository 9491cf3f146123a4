/*
 * Loads the part request network and lets a workshop publish, answer and close requests. The
 * writes return a sentence for the user and carry a check that loads the network again to see
 * whether the change is there. All traffic passes through one wrapper that turns a lock of the
 * network into an error of its own.
 */
import { isSame } from '~/core/data/merge';
import { HttpError } from '~/core/network/HttpError';
import { errorText } from '~/core/utils/errorText';
import { dataObject, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { type PartRequest, PartRequestsData } from '~/domain/entities/PartRequest';
import { PartRequestsLocked } from '~/domain/entities/PartRequestsLocked';
import type { NewPartRequest, PartRequestsRepository } from '~/domain/repositories/PartRequestsRepository';
import { ownSentence } from './apiErrors';
import { requests } from './requests';
import { makes, takes } from './takes';

const network = requests((error) => {
  // Status and code must both match, since a 403 can also be an ordinary refusal. Other errors are
  // thrown on unchanged, and the lock keeps the original as its cause.
  const isLocked =
    error instanceof HttpError && error.status === 403 && onlyObject(error.body)?.code === 'trade_locked';
  throw isLocked ? new PartRequestsLocked(errorText(error), { cause: error }) : error;
});

const filled = (text: string) => text.trim() || undefined;

/**
 * Serves for sending and for comparing: a stored request is put through the same trimming, so '
 * Honda ' and 'Honda' are equal.
 */
const toJson = ({ brand, model = '', partName, note = '' }: Pick<PartRequest, keyof NewPartRequest>) => ({
  brand: brand.trim(),
  model: filled(model),
  part_name: partName.trim(),
  note: filled(note),
});

export class ApiPartRequestsRepository implements PartRequestsRepository {
  async load() {
    return PartRequestsData.fromJson(dataObject(await network.get('/part-requests')));
  }

  async create(wanted: NewPartRequest, known: readonly number[] = []) {
    const sent = toJson(wanted);
    // Whoever asks again after the part was found needs another one.
    const isSent = (request: PartRequest) =>
      request.isOpen && !known.includes(request.id) && isSame(toJson(request), sent);
    // Looks only among the workshop's own requests, as another one may want the same part.
    const isThere = async () => (await this.load()).mine.some(isSent);
    const reply = await network.post('/part-requests', sent, makes(isThere));
    // The server's sentence comes first; the fixed one fills in when the answer has none or only
    // blanks.
    return ownSentence(reply) ?? 'İlan yayına alındı.';
  }

  async reply(requestId: number, note: string) {
    // Replies go to requests in the open list, which is where the replied mark is looked up.
    const isReplied = async () => (await this.load()).open.some(({ id, replied }) => id === requestId && replied);
    const address = path`/part-requests/${requestId}/replies`;
    const reply = await network.post(address, { note: filled(note) }, takes(isReplied));
    return ownSentence(reply) ?? 'Yanıtınız kaydedildi.';
  }

  async close(requestId: number) {
    // The request has to be found and be closed; one that is missing from the list does not count
    // as closed.
    const isClosed = async () => (await this.load()).mine.some(({ id, isOpen }) => id === requestId && !isOpen);
    const reply = await network.post(path`/part-requests/${requestId}/close`, undefined, takes(isClosed));
    return ownSentence(reply) ?? 'İlan kapatıldı.';
  }
}
