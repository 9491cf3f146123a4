import { isObject, type JsonObject, listOf, one, sentObjects, text } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { AdSubmissionItem } from '~/domain/entities/AdSubmissionItem';
import { BoostCampaign } from '~/domain/entities/BoostCampaign';
import { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { BoostSummary, MyBoosts } from '~/domain/entities/MyBoosts';
import type { BoostOrder, BoostRepository } from '~/domain/repositories/BoostRepository';
import { sets } from './acts';
import { explained, isClientError } from './apiErrors';
import { creates } from './creates';
import { requests } from './requests';
import { takes } from './takes';

const ads = requests(explained(isClientError, ({ message }) => [message]));

const boostOf = (body: unknown) => BusinessBoost.fromJson(one(body));

function orderToJson({ packageCode, campaign, weeks, district = '' }: BoostOrder): JsonObject {
  return {
    package_code: packageCode,
    payment_method: 'points',
    // The member has confirmed both before ordering.
    commercial_purpose: true,
    immediate_start_waiver: true,
    ...(campaign && { campaign: BoostCampaign.toJson(campaign) }),
    ...(weeks > 1 && { weeks }),
    ...(district.trim() && { district: district.trim() }),
  };
}

/** The server reads money in forms as a decimal. */
const decimalText = (value: unknown) => (Number.isInteger(value) ? `${value}.0` : String(value));

/** A form holds texts only: what is an object becomes "campaign[title]" and so on. */
function formOf(order: BoostOrder, creative: Blob): FormData {
  const form = new FormData();
  const { campaign, ...fields } = orderToJson(order);
  for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
  for (const [name, value] of Object.entries(campaign ?? {})) form.append(`campaign[${name}]`, decimalText(value));
  form.append('creative', creative, order.creativeFileName?.trim() || 'reklam.jpg');
  return form;
}

export class ApiBoostRepository implements BoostRepository {
  async getMyBoosts() {
    return MyBoosts.fromJson(one(await ads.get('/my-boosts')));
  }

  async getBoostSummary() {
    return BoostSummary.fromJson(one(await ads.get('/my-boosts/summary')));
  }

  async getAdSubmissions() {
    const { items } = one(await ads.get('/ad-submissions'));
    return listOf(items, (item) => (isObject(item) ? AdSubmissionItem.fromJson(item) : undefined));
  }

  async purchase(order: BoostOrder) {
    const body = order.creative ? formOf(order, order.creative) : orderToJson(order);
    return boostOf(await ads.post('/boosts/purchase', body, creates(order.idempotencyKey)));
  }

  async startTrial() {
    const running = async () => sentObjects(one(await ads.get('/my-boosts')).active_boosts);
    const before = new Set((await running()).map(({ id }) => text(id)));
    const find = async () => (await running()).find(({ id }) => !before.has(text(id)));
    return boostOf(await ads.post('/boosts/trial/start', undefined, takes(find)));
  }

  async updateCampaign(boostId: string, campaign: BoostCampaign) {
    return boostOf(
      await ads.put(path`/boosts/${boostId}/campaign`, { campaign: BoostCampaign.toJson(campaign) }, sets),
    );
  }

  async cancelBoost(boostId: string) {
    const find = async () =>
      sentObjects(one(await ads.get('/my-boosts')).recent_boosts).find(
        ({ id, status }) => text(id) === boostId && status === 'canceled',
      );
    return boostOf(await ads.post(path`/boosts/${boostId}/cancel`, undefined, takes(find)));
  }
}
