import type { KnownVersions } from '~/core/data/KnownVersions';
import { withChanges } from '~/core/data/withChanges';
import { writeOnTop } from '~/core/network/repeatLost';
import { FormatError, MessageError } from '~/core/utils/errors';
import { dataObject, isObject, listOf, onlyFilledText, onlyInteger, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { CatalogSuggestion } from '~/domain/entities/CatalogSuggestion';
import type { EngineSoundResult } from '~/domain/entities/EngineSoundResult';
import { JobRecord } from '~/domain/entities/JobRecord';
import { OrderJobForms } from '~/domain/entities/OrderJobForms';
import type {
  FilledJobForm,
  JobFormPayload,
  JobFormRepository,
  SaveJobFormOptions,
} from '~/domain/repositories/JobFormRepository';
import { creates, sets, unlooked } from './acts';
import { explained, ownSentence, said } from './apiErrors';
import { api, quietly, requests } from './requests';

/** Whatever the server itself says of a write is for the user to read. A page in place of JSON comes from elsewhere. */
const writes = requests(
  explained(
    ({ body }) => isObject(body),
    (body) => said(body, 'Kaydedilemedi.'),
  ),
);

function recordIn(body: unknown): JobRecord {
  const record = onlyObject(onlyObject(body)?.data);
  if (!record) throw new FormatError('a job record was expected');
  return JobRecord.fromJson(record);
}

const ticked = (codes: Iterable<string>) => Object.fromEntries([...codes].map((code) => [code, true]));

/** As `withChanges`, where each answer counts for itself. */
function merge(current: JobRecord, known: KnownVersions<JobRecord>, { values, share }: JobFormPayload): JobFormPayload {
  const shared = known.map((record) => ticked(JobRecord.shared(record)));
  const ticks = withChanges(ticked(JobRecord.shared(current)), shared, ticked(share));
  const entries = Object.entries(values).map(([code, value]) => ({ code, value, share: share.includes(code) }));
  const answers = known.map(JobRecord.values);
  known.push({ ...current, entries });
  return {
    values: withChanges(JobRecord.values(current), answers, values),
    share: Object.keys(ticks).filter((code) => ticks[code]),
  };
}

export class ApiJobFormRepository implements JobFormRepository {
  async getOrderJobForms(orderId: string) {
    return OrderJobForms.fromJson(dataObject(await api.get(path`/service-orders/${orderId}/job-records`)));
  }

  async save(
    orderId: string,
    { tradeKey, formCode, payload }: FilledJobForm,
    { known, idempotencyKey }: SaveJobFormOptions = {},
  ) {
    if (!known) {
      const form = { trade_key: tradeKey, form_code: formCode, ...payload };
      const made = await writes.post(path`/service-orders/${orderId}/job-records`, form, {
        ...creates(idempotencyKey),
        ...unlooked,
      });
      return recordIn(made);
    }
    return writeOnTop(
      () => this.getOrderJobForms(orderId),
      async ({ records }) => {
        const current = records.find(({ id }) => id === known[0].id) ?? known[0];
        return recordIn(await writes.put(path`/job-records/${current.id}`, merge(current, known, payload), unlooked));
      },
    );
  }

  async addWorkPlan(recordId: string) {
    return (
      ownSentence(await writes.post(path`/job-records/${recordId}/work-plan`, undefined, unlooked)) ??
      'İş kalemleri eklendi.'
    );
  }

  async createColorApprovalLink(recordId: string) {
    const { url } = dataObject(await writes.post(path`/job-records/${recordId}/color-approval-link`, undefined, sets));
    return onlyFilledText(url) ?? fail('Bağlantı oluşturulamadı.');
  }

  async uploadAudio(orderId: string, { bytes, durationMs, fileName }: EngineSoundResult) {
    const form = new FormData();
    const type = fileName.endsWith('.m4a') ? 'audio/mp4' : bytes.type;
    form.append('file', new File([bytes], fileName, { type }));
    form.append('duration_ms', String(durationMs));
    form.append('no_speech', '1');
    const { id } = dataObject(await writes.post(path`/service-orders/${orderId}/job-record-audios`, form, unlooked));
    return onlyInteger(id) ?? fail('Ses kaydı yüklenemedi.');
  }

  async searchCatalog(kind: string, query: string, vehicleKind: string) {
    const hits = await quietly(() => api.get('/catalog/search', { kind, q: query, vehicle_kind: vehicleKind }));
    return listOf(onlyObject(hits)?.data, CatalogSuggestion.tryParse);
  }
}

function fail(sentence: string): never {
  throw new MessageError(sentence);
}
