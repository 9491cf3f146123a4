import type { KnownVersions } from '~/core/data/KnownVersions';
import { isSame } from '~/core/data/merge';
import { writeInto } from '~/core/data/writeOnTop';
import { dataObject, dataOf, envelope, integer, listOf, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { differences, withChanges } from '~/domain/changes/withChanges';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { ReplyTemplate, type ReplyTemplateExample, ReplyTemplateSet } from '~/domain/entities/ReplyTemplate';
import { WorkPriceChange, WorkPriceList } from '~/domain/entities/WorkPriceList';
import { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import type { WorkToolsRepository } from '~/domain/repositories/WorkToolsRepository';
import { asks, edits, removes } from './acts';
import { explained, isClientError, said } from './apiErrors';
import { editRecord } from './editRecord';
import { requests } from './requests';
import { makes } from './takes';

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

interface Stored {
  readonly id: number;
}

/** The record as it stands now. Whether one that is gone can still be written is for the server to say. */
const withId = <T extends Stored>(records: readonly T[], loaded: T): T =>
  records.find(({ id }) => id === loaded.id) ?? loaded;

const rowWithId = (reply: unknown, { id }: Stored) =>
  listOf(dataOf(reply), onlyObject).find((row) => integer(row.id) === id);

export class ApiWorkToolsRepository implements WorkToolsRepository {
  async orderTemplates() {
    return listOf(dataOf(await workTools.get('/service-order-templates')), storedTemplate);
  }

  async saveOrderTemplate(template: OrderTemplate, known?: KnownVersions<OrderTemplate>) {
    if (!known) {
      const sent = OrderTemplate.toJson(template);
      // One that says the same will do, here and below.
      const find = async () =>
        (await this.orderTemplates()).find((stored) => isSame(OrderTemplate.toJson(stored), sent));
      const made = await workTools.post('/service-order-templates', sent, makes(find));
      return OrderTemplate.fromJson({ ...sent, id: envelope(made).id ?? (await find())?.id });
    }
    const [opened] = known;
    const reply = await editRecord({
      of: OrderTemplate,
      known,
      edited: template,
      read: async () =>
        rowWithId(await workTools.get('/service-order-templates'), opened) ?? OrderTemplate.toJson(opened),
      write: async (body) => {
        await workTools.put(path`/service-order-templates/${opened.id}`, body, edits);
        return { data: { ...body, id: opened.id } };
      },
    });
    return OrderTemplate.fromJson(dataObject(reply));
  }

  async deleteOrderTemplate(id: number) {
    await workTools.delete(path`/service-order-templates/${id}`, undefined, removes);
  }

  async draftFromOrder(orderId: string) {
    const draft = dataObject(await workTools.post(path`/service-orders/${orderId}/save-as-template`, undefined, asks));
    return { ...OrderTemplate.fromJson(draft), id: 0 };
  }

  async replyTemplates(kind: ReplyTemplateKind) {
    const set = await workTools.get('/reply-templates', { kind: ReplyTemplateKind[kind].wire });
    return ReplyTemplateSet.fromJson(dataObject(set));
  }

  async saveReplyTemplate(template: ReplyTemplateExample, known?: KnownVersions<ReplyTemplate>) {
    if (!known) {
      const sent = replyToJson(template);
      const find = async () =>
        (await this.replyTemplates(template.kind)).templates.find((stored) => isSame(replyToJson(stored), sent));
      await workTools.post('/reply-templates', sent, makes(find));
      return;
    }
    const [loaded] = known;
    await writeInto<ReplyTemplateSet, unknown>(
      [ReplyTemplate, loaded.id],
      () => this.replyTemplates(loaded.kind),
      ({ templates }) => {
        const current = withId(templates, loaded);
        const changed = withChanges(ReplyTemplate.fieldNames, current, known, { ...loaded, ...template });
        if (differences(current, changed).length === 0) return undefined;
        return () => workTools.put(path`/reply-templates/${loaded.id}`, replyToJson(changed), edits);
      },
    );
  }

  async deleteReplyTemplate(id: number) {
    await workTools.delete(path`/reply-templates/${id}`, undefined, removes);
  }

  async priceList() {
    const reply = await workTools.get('/work-catalog/price-list');
    return WorkPriceList.fromJson(dataOf(reply), onlyObject(reply)?.meta);
  }

  savePrice(change: WorkPriceChange, known: KnownVersions<WorkPriceChange>) {
    return writeInto(
      [WorkPriceChange, change.id],
      () => this.priceList(),
      ({ rows, canSeePrices }) => {
        const row = rows.find(({ id }) => id === change.id);
        const current = canSeePrices && row ? WorkPriceChange.of(row) : known[0];
        const wanted = withChanges(WorkPriceChange.fieldNames, current, known, change);
        // Where nothing is missing, it is as the member wants it.
        return differences(current, wanted).length > 0 ? () => this.savePrices([wanted]) : 1;
      },
    );
  }

  async savePrices(changes: readonly WorkPriceChange[]) {
    let saved = 0;
    for (let from = 0; from < changes.length; from += BATCH) {
      const items = changes.slice(from, from + BATCH).map(WorkPriceChange.toJson);
      const reply = await workTools.put('/work-catalog/price-list', { items }, edits);
      saved += integer(dataObject(reply).saved) ?? items.length;
    }
    return saved;
  }
}
