/*
 * Turns card actions into requests and maps the replies to entities through CardMapper. Scanned or
 * typed codes are normalized before they leave, and the writes, like the lookup, pass their
 * failures to throwCardError, which gives refusals a readable sentence. Writes that create
 * something carry an idempotency key; revoking and receiving instead bring a check that reads the
 * current state, so that a lost reply can be settled by looking. The plain reads of a vehicle's
 * card and of the credits leave errors as they come, and those checks are built on them.
 */
import { dataObject, dataOf, onlyObject, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { CardMapper } from '~/data/mappers/CardMapper';
import { CardCode } from '~/domain/entities/CardCode';
import type { CardShippingAddress } from '~/domain/entities/CardShippingAddress';
import type { CardRepository } from '~/domain/repositories/CardRepository';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import { explained, said } from './apiErrors';
import { checkEmpty } from './checkEmpty';
import { creates } from './creates';
import { api } from './requests';
import { takes } from './takes';

const isClosed = (body: unknown) => onlyObject(body)?.code === 'card_program_unavailable';

/**
 * The closed programme is tested by its code, since it arrives with a status such as 500 that is
 * otherwise left alone. An error without a status counts as 0 and is not explained.
 */
const throwCardError = explained(
  ({ status = 0, body }) => isClosed(body) || [403, 404, 409, 422].includes(status),
  (body) => (isClosed(body) ? [body.message, 'Bakım kartı programı şu an kapalı.'] : said(body)),
);

export class ApiCardRepository implements CardRepository {
  async lookup(code: string) {
    const card = await api.get(path`/cards/lookup/${CardCode.normalize(code)}`).catch(throwCardError);
    return CardMapper.cardFromJson(dataObject(card));
  }

  async activate(code: string, vehicleId: string, { idempotencyKey }: CreateOptions = {}) {
    // '20' is sent as 20; an id that is no integer goes out unchanged, so that the server can
    // judge it.
    const binding = { code: CardCode.normalize(code), vehicle_id: parseInteger(vehicleId) ?? vehicleId };
    const activation = await api.post('/cards/activate', binding, creates(idempotencyKey)).catch(throwCardError);
    return CardMapper.activationFromJson(dataObject(activation));
  }

  async reissue(cardId: string, newCode: string, { idempotencyKey }: CreateOptions = {}) {
    const binding = { code: CardCode.normalize(newCode) };
    const url = path`/cards/${cardId}/reissue`;
    const activation = await api.post(url, binding, creates(idempotencyKey)).catch(throwCardError);
    return CardMapper.activationFromJson(dataObject(activation));
  }

  async revoke(vehicleId: string, cardId: string, reason: string) {
    // True as well when the vehicle has no card at all, because undefined differs from cardId. A
    // replacement card also counts as revoked.
    const isRevoked = async () => (await this.vehicleCard(vehicleId))?.card.id !== cardId;
    await api.delete(path`/cards/${cardId}`, { reason }, takes(isRevoked)).catch(throwCardError);
  }

  async vehicleCard(vehicleId: string) {
    const activation = onlyObject(dataOf(await api.get(path`/vehicles/${vehicleId}/card`)));
    // Without a record in the reply there is no card, and the result is undefined, not a blank
    // activation.
    return activation && CardMapper.activationFromJson(activation);
  }

  async getCredits() {
    return CardMapper.creditsFromJson(dataObject(await api.get('/cards/credits')));
  }

  async requestShipment(
    quantity: number,
    { name, phone, address }: CardShippingAddress,
    { idempotencyKey }: CreateOptions = {},
  ) {
    const shipment = { quantity, shipping_name: name, shipping_phone: phone, shipping_address: address };
    // Has to be read before the order is posted. Afterwards the new batch would be among the known
    // ones and could not be recognized.
    const known = (await this.getCredits()).batches.map(({ id }) => id);
    const reply = await api.post('/cards/shipments', shipment, creates(idempotencyKey)).catch(throwCardError);
    // The quantity alone is not enough: with an older batch of 25, a second order of 25 is found
    // only by its new id.
    const isRequested = async () =>
      (await this.getCredits()).batches.some((batch) => batch.quantity === quantity && !known.includes(batch.id));
    await checkEmpty(reply, isRequested);
  }

  async markReceived(batchId: string) {
    // A batch that is merely listed does not do; its status must have become 'delivered'.
    const isReceived = async () =>
      (await this.getCredits()).batches.some(({ id, status }) => id === batchId && status === 'delivered');
    await api.post(path`/cards/shipments/${batchId}/received`, undefined, takes(isReceived)).catch(throwCardError);
  }
}
