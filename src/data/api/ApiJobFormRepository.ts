/*
 * Reads the job forms of an order, files new ones, edits filed ones, and handles what hangs on
 * them: work plan, colour approval link, engine sound and catalogue search. Writes go through
 * `writes`, which turns a refusal into a sentence for the user, while plain reads use `api`.
 * `save` takes one of two paths: without `known` it creates a record, with it the edit is merged
 * into what the server holds now.
 */
import { keyOf } from '~/core/container/keyOf';
import { writeInto } from '~/core/data/writeOnTop';
import { FormatError, MessageError } from '~/core/utils/errors';
import { dataObject, isObject, list, listOf, onlyFilledText, onlyInteger, onlyObject, text } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { differences, withChanges } from '~/domain/changes/withChanges';
import { CatalogSuggestion } from '~/domain/entities/CatalogSuggestion';
import type { EngineSoundResult } from '~/domain/entities/EngineSoundResult';
import { JobRecord } from '~/domain/entities/JobRecord';
import { OrderJobForms } from '~/domain/entities/OrderJobForms';
import type { FilledJobForm, JobFormRepository, SaveJobFormOptions } from '~/domain/repositories/JobFormRepository';
import { asks, edits, sets } from './acts';
import { explained, ownSentence, said } from './apiErrors';
import { api, quietly, requests } from './requests';
import { makes, takes } from './takes';

/** Whatever the server itself says of a write is for the user to read. A page in place of JSON comes from elsewhere. */
const writes = requests(
  explained(
    ({ body }) => isObject(body),
    (body) => said(body, 'Kaydedilemedi.'),
  ),
);

/**
 * Both levels have to be objects. Otherwise it throws, so a reply without a record never passes
 * for a saved form.
 */
function recordIn(body: unknown): JobRecord {
  const record = onlyObject(onlyObject(body)?.data);
  if (!record) throw new FormatError('a job record was expected');
  return JobRecord.fromJson(record);
}

/**
 * Only the codes in the payload are compared, by content through `keyOf`; further answers in the
 * stored record do not count against it. What is shared is not compared either.
 */
function saysSame(record: JobRecord, { tradeKey, formCode, payload }: FilledJobForm): boolean {
  const stored = JobRecord.values(record);
  const isStored = ([code, value]: [string, unknown]) => keyOf(stored[code]) === keyOf(value);
  return record.tradeKey === tradeKey && record.formCode === formCode && Object.entries(payload.values).every(isStored);
}

export class ApiJobFormRepository implements JobFormRepository {
  async getOrderJobForms(orderId: string) {
    return OrderJobForms.fromJson(dataObject(await api.get(path`/service-orders/${orderId}/job-records`)));
  }

  async save(orderId: string, form: FilledJobForm, { known, others = [] }: SaveJobFormOptions = {}) {
    const { tradeKey, formCode, payload } = form;
    if (!known) {
      const records = path`/service-orders/${orderId}/job-records`;
      // `others` are records that the caller already knows of. An older form with the same answers
      // must not pass for the one just made.
      const isMade = (record: JobRecord) => !others.some(({ id }) => id === record.id) && saysSame(record, form);
      // The record found is wrapped in `data` like the reply to the POST, so that `recordIn` can
      // read either.
      const find = async () => {
        const all = listOf(dataObject(await api.get(records)).records, onlyObject);
        const made = all.find((record) => isMade(JobRecord.fromJson(record)));
        return made && { data: made };
      };
      return recordIn(
        await writes.post(records, { trade_key: tradeKey, form_code: formCode, ...payload }, makes(find)),
      );
    }
    // The first known version is the form as it was opened; its id names the record to edit.
    const [opened] = known;
    return writeInto(
      [JobRecord, opened.id],
      () => this.getOrderJobForms(orderId),
      ({ records }) => {
        const now = records.find(({ id }) => id === opened.id);
        // If the order no longer lists the record, the opened version stands in for the current
        // one.
        const current = now ? JobRecord.filed(now) : opened;
        // Answers are kept as the server sends them: there is nothing to restore in them.
        const { id, ...answers } = withChanges(JobRecord.fieldNames(opened, now?.entries), current, known, {
          ...opened,
          ...payload,
        });
        // When merging changes nothing, the current record is returned as it is and no PUT is
        // sent.
        if (now && differences(current, { id, ...answers }).length === 0) return now;
        // The write is handed back as a function, not run here. The id goes into the path and is
        // left out of the body.
        return async () => recordIn(await writes.put(path`/job-records/${id}`, answers, edits));
      },
    );
  }

  async addWorkPlan(orderId: string, { id, workPlan }: Pick<JobRecord, 'id' | 'workPlan'>) {
    // Tells after a lost reply whether the plan has already been added. A planned line may carry a
    // quantity that the item's name lacks: 'Ön aks balata değişimi × 1' matches an item called 'Ön
    // aks balata değişimi'. An empty plan counts as added.
    const isAdded = async () => {
      const items = list(await api.get(path`/service-orders/${orderId}/work-items`)).map(({ name }) => text(name));
      return workPlan.every((work) => items.some((name) => work === name || work.startsWith(`${name} × `)));
    };
    const added = await writes.post(path`/job-records/${id}/work-plan`, undefined, takes(isAdded));
    return ownSentence(added) ?? 'İş kalemleri eklendi.';
  }

  async createColorApprovalLink(recordId: string) {
    const { url } = dataObject(await writes.post(path`/job-records/${recordId}/color-approval-link`, undefined, sets));
    // A missing or blank address is an error, as there would be nothing to pass on to the
    // customer.
    return onlyFilledText(url) ?? fail('Bağlantı oluşturulamadı.');
  }

  async uploadAudio(orderId: string, { bytes, durationMs, fileName }: EngineSoundResult) {
    const form = new FormData();
    // The name decides for .m4a, whatever type the recorded bytes claim; other files keep the type
    // of their bytes.
    const type = fileName.endsWith('.m4a') ? 'audio/mp4' : bytes.type;
    form.append('file', new File([bytes], fileName, { type }));
    form.append('duration_ms', String(durationMs));
    form.append('no_speech', '1');
    // Nobody hears of one before a record names it: another does no harm.
    const { id } = dataObject(await writes.post(path`/service-orders/${orderId}/job-record-audios`, form, asks));
    // The id is needed to name the recording in a form, so a reply without an integer is a failure
    // even though the upload went through.
    return onlyInteger(id) ?? fail('Ses kaydı yüklenemedi.');
  }

  async searchCatalog(kind: string, query: string, vehicleKind: string) {
    // A failed search leaves no object to read `data` from, and the list comes out empty. Hits
    // that cannot be parsed are skipped one by one.
    const hits = await quietly(() => api.get('/catalog/search', { kind, q: query, vehicle_kind: vehicleKind }));
    return listOf(onlyObject(hits)?.data, CatalogSuggestion.tryParse);
  }
}

/**
 * Returning `never` lets it stand to the right of `??` without widening the type of the value on
 * the left.
 */
function fail(sentence: string): never {
  throw new MessageError(sentence);
}
