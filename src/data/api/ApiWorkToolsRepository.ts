import type { KnownVersions } from '~/core/data/KnownVersions';
import { withChanges } from '~/core/data/withChanges';
import { writeOnTop } from '~/core/network/repeatLost';
import { dataObject, dataOf, integer, listOf, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { type ReplyTemplate, type ReplyTemplateExample, ReplyTemplateSet } from '~/domain/entities/ReplyTemplate';
import { WorkPriceChange, WorkPriceList, type WorkPriceRow } from '~/domain/entities/WorkPriceList';
import { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import type { WorkToolsRepository } from '~/domain/repositories/WorkToolsRepository';
import { removes, sets, unlooked } from './acts';
import { explained, isClientError, said } from './apiErrors';
import { requests } from './requests';

/** What the server takes at a time. */
const BATCH = 200;

const workTools = requests(explained(isClientError, (body) => said(body, 'İşlem yapılamadı.')));

function storedTemplate(value: unknown): OrderTemplate | undefined {
  const json = onlyObject(value) ?? {};
  return integer(json.id) === undefined ? undefined : OrderTemplate.fromJson(json);
}

const replyToJson = ({ kind, title, body }: ReplyTemplateExample) => ({
  kind: ReplyTemplateKind[kind].wire,
  title: title.trim(),
  body: body.trim(),
});

/** The record as it stands now. Whether one that is gone can still be written is for the server to say. */
const withId = <T extends { readonly id: number }>(records: readonly T[], loaded: T): T =>
  records.find(({ id }) => id === loaded.id) ?? loaded;

export class ApiWorkToolsRepository implements WorkToolsRepository {
  async orderTemplates() {
    return listOf(dataOf(await workTools.get('/service-order-templates')), storedTemplate);
  }

  async saveOrderTemplate(template: OrderTemplate, known?: KnownVersions<OrderTemplate>) {
    if (!known) {
      await workTools.post('/service-order-templates', OrderTemplate.toJson(template), unlooked);
      return;
    }
    const [opened] = known;
    await writeOnTop(
      async () => withChanges(withId(await this.orderTemplates(), opened), known, template),
      (changed) => workTools.put(path`/service-order-templates/${opened.id}`, OrderTemplate.toJson(changed), unlooked),
    );
  }

  async deleteOrderTemplate(id: number) {
    await workTools.delete(path`/service-order-templates/${id}`, undefined, removes);
  }

  async draftFromOrder(orderId: string) {
    const draft = dataObject(await workTools.post(path`/service-orders/${orderId}/save-as-template`, undefined, sets));
    return { ...OrderTemplate.fromJson(draft), id: 0 };
  }

  async replyTemplates(kind: ReplyTemplateKind) {
    const set = await workTools.get('/reply-templates', { kind: ReplyTemplateKind[kind].wire });
    return ReplyTemplateSet.fromJson(dataObject(set));
  }

  async saveReplyTemplate(template: ReplyTemplateExample, loaded?: ReplyTemplate) {
    if (!loaded) {
      await workTools.post('/reply-templates', replyToJson(template), unlooked);
      return;
    }
    await writeOnTop(
      async () => {
        const { templates } = await this.replyTemplates(loaded.kind);
        return withChanges(withId(templates, loaded), [loaded], { ...loaded, ...template });
      },
      (changed) => workTools.put(path`/reply-templates/${loaded.id}`, replyToJson(changed), unlooked),
    );
  }

  async deleteReplyTemplate(id: number) {
    await workTools.delete(path`/reply-templates/${id}`, undefined, removes);
  }

  async priceList() {
    const reply = await workTools.get('/work-catalog/price-list');
    return WorkPriceList.fromJson(dataOf(reply), onlyObject(reply)?.meta);
  }

  savePrice(change: WorkPriceChange, loaded: WorkPriceRow) {
    return writeOnTop(
      () => this.priceList(),
      ({ rows, canSeePrices }) => {
        const current = canSeePrices ? withId(rows, loaded) : loaded;
        return this.savePrices([withChanges(WorkPriceChange.of(current), [WorkPriceChange.of(loaded)], change)]);
      },
    );
  }

  async savePrices(changes: readonly WorkPriceChange[]) {
    let saved = 0;
    for (let from = 0; from < changes.length; from += BATCH) {
      const items = changes.slice(from, from + BATCH).map(WorkPriceChange.toJson);
      const reply = await workTools.put('/work-catalog/price-list', { items }, unlooked);
      saved += integer(dataObject(reply).saved) ?? items.length;
    }
    return saved;
  }
}
