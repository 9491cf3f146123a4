import { dataObject, dataOf, integer, listOf, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { type ReplyTemplateExample, ReplyTemplateSet } from '~/domain/entities/ReplyTemplate';
import { WorkPriceChange, WorkPriceList } from '~/domain/entities/WorkPriceList';
import { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import type { WorkToolsRepository } from '~/domain/repositories/WorkToolsRepository';
import { throwExplained } from './apiErrors';
import { requests } from './requests';

/** What the server takes at a time. */
const BATCH = 200;

const workTools = requests(throwExplained((status) => status >= 400 && status < 500, 'İşlem yapılamadı.'));

function storedTemplate(value: unknown): OrderTemplate | undefined {
  const json = onlyObject(value) ?? {};
  return integer(json.id) === undefined ? undefined : OrderTemplate.fromJson(json);
}

export class ApiWorkToolsRepository implements WorkToolsRepository {
  async orderTemplates() {
    return listOf(dataOf(await workTools.get('/service-order-templates')), storedTemplate);
  }

  async saveOrderTemplate(template: OrderTemplate, id?: number) {
    const body = OrderTemplate.toJson(template);
    if (id === undefined) await workTools.post('/service-order-templates', body);
    else await workTools.put(path`/service-order-templates/${id}`, body);
  }

  async deleteOrderTemplate(id: number) {
    await workTools.delete(path`/service-order-templates/${id}`);
  }

  async draftFromOrder(orderId: string) {
    const draft = dataObject(await workTools.post(path`/service-orders/${orderId}/save-as-template`));
    return { ...OrderTemplate.fromJson(draft), id: 0 };
  }

  async replyTemplates(kind: ReplyTemplateKind) {
    const set = await workTools.get('/reply-templates', { kind: ReplyTemplateKind[kind].wire });
    return ReplyTemplateSet.fromJson(dataObject(set));
  }

  async saveReplyTemplate({ kind, title, body }: ReplyTemplateExample, id?: number) {
    const template = { kind: ReplyTemplateKind[kind].wire, title: title.trim(), body: body.trim() };
    if (id === undefined) await workTools.post('/reply-templates', template);
    else await workTools.put(path`/reply-templates/${id}`, template);
  }

  async deleteReplyTemplate(id: number) {
    await workTools.delete(path`/reply-templates/${id}`);
  }

  async priceList() {
    const reply = await workTools.get('/work-catalog/price-list');
    return WorkPriceList.fromJson(dataOf(reply), onlyObject(reply)?.meta);
  }

  async savePrices(changes: readonly WorkPriceChange[]) {
    let saved = 0;
    for (let from = 0; from < changes.length; from += BATCH) {
      const items = changes.slice(from, from + BATCH).map(WorkPriceChange.toJson);
      const reply = await workTools.put('/work-catalog/price-list', { items });
      saved += integer(dataObject(reply).saved) ?? items.length;
    }
    return saved;
  }
}
