import { AppSettings } from '~/core/constants/AppSettings';
import { writeOnTop } from '~/core/network/repeatLost';
import { FormatError, MessageError } from '~/core/utils/errors';
import { fieldMessage } from '~/core/utils/errorText';
import { type JsonObject, onlyObject, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { JobPoolCircleOverview } from '~/domain/entities/JobPoolCircleOverview';
import { JobPoolDistrictOptions } from '~/domain/entities/JobPoolDistrictOptions';
import { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import { JobPoolPartnerMetrics } from '~/domain/entities/JobPoolPartnerMetrics';
import { JobPoolPhoto } from '~/domain/entities/JobPoolPhoto';
import type { JobPoolPhotoUpload, JobPoolRepository, PublishOptions } from '~/domain/repositories/JobPoolRepository';
import { creates, removes, sets, unlooked } from './acts';
import { explained } from './apiErrors';
import { requests } from './requests';

const throwPoolError = explained(
  () => true,
  ({ message, errors }) => [message, fieldMessage(errors), 'İşlem tamamlanamadı. Lütfen tekrar deneyin.'],
);

const pool = requests(throwPoolError);

const keyed = () => creates(`mob-${crypto.randomUUID()}`);

const dataIn = (reply: unknown): JsonObject | undefined => onlyObject(onlyObject(reply)?.data);

/** What a reply is about, such as "Teklif", and how it is read. */
const reader =
  <T>(subject: string, parse: (data: JsonObject) => T | undefined) =>
  async (request: Promise<unknown>): Promise<T> => {
    const data = dataIn(await request);
    const record = data && parse(data);
    if (record === undefined) throw new MessageError(`${subject} yanıtı çözümlenemedi.`);
    return record;
  };

const lead = reader('İlan', JobPoolLead.tryParse);
const offer = reader('Teklif', JobPoolOffer.tryParse);
const photo = reader('Fotoğraf', JobPoolPhoto.tryParse);
const circle = reader('Usta Çevrem', JobPoolCircleOverview.parse);
const metrics = reader('İş sayacı', JobPoolPartnerMetrics.parse);

async function districts(request: Promise<unknown>): Promise<JobPoolDistrictOptions> {
  const data = dataIn(await request);
  if (!data) throw new FormatError('an object was expected');
  return JobPoolDistrictOptions.parse(data);
}

const isOwnHost = (url: string) => url.startsWith(`${new URL(AppSettings.apiHost).origin}/`);

/** From wherever a reply points to: nobody there learns who the member is, and no refusal ends the session. */
async function fetchAnonymously(url: string): Promise<Blob | undefined> {
  const reply = await fetch(url, { credentials: 'omit', referrerPolicy: 'no-referrer' });
  return reply.ok ? reply.blob() : undefined;
}

const numbered = (offerId: string) => ({ offer_id: parseInteger(offerId) ?? offerId });

export class ApiJobPoolRepository implements JobPoolRepository {
  createDraft(body: JsonObject) {
    return lead(pool.post('/job-pool/leads', body, unlooked));
  }

  uploadPhoto(leadId: string, { bytes, fileName, cropDone, blurDone }: JobPoolPhotoUpload) {
    const form = new FormData();
    form.append('file', bytes, fileName);
    form.append('crop_done', cropDone ? '1' : '0');
    form.append('blur_done', blurDone ? '1' : '0');
    return photo(pool.post(path`/job-pool/leads/${leadId}/photos`, form, keyed()));
  }

  publish(leadId: string, { photosConfirmed, circleFirst }: PublishOptions) {
    const confirmed = {
      photos_confirmed: photosConfirmed || undefined,
      content_confirmed: true,
      circle_first: circleFirst || undefined,
    };
    return lead(pool.post(path`/job-pool/leads/${leadId}/publish`, confirmed, keyed()));
  }

  leadDetail(leadId: string) {
    return lead(pool.get(path`/job-pool/leads/${leadId}`));
  }

  async photoBytes(url: string) {
    const photo = await (isOwnHost(url) ? pool.getBytes(url) : fetchAnonymously(url));
    if (!photo?.size) throw new MessageError('Fotoğraf alınamadı.');
    return photo;
  }

  submitOffer(leadId: string, input: JobPoolOfferInput) {
    return offer(pool.post(path`/job-pool/leads/${leadId}/offers`, JobPoolOfferInput.toJson(input), keyed()));
  }

  reviseOffer(leadId: string, input: JobPoolOfferInput) {
    return offer(pool.put(path`/job-pool/leads/${leadId}/offer`, JobPoolOfferInput.toJson(input), unlooked));
  }

  selectOffer(leadId: string, offerId: string) {
    return lead(pool.post(path`/job-pool/leads/${leadId}/select-offer`, numbered(offerId), sets));
  }

  confirmOffer(leadId: string, offerId: string) {
    return lead(pool.post(path`/job-pool/leads/${leadId}/confirm-offer`, numbered(offerId), keyed()));
  }

  start(leadId: string) {
    return this.#moveTo('in_progress', leadId, () =>
      pool.post(path`/job-pool/leads/${leadId}/start`, undefined, unlooked),
    );
  }

  requestCompletion(leadId: string) {
    return lead(pool.post(path`/job-pool/leads/${leadId}/request-completion`, undefined, keyed()));
  }

  confirmCompletion(leadId: string) {
    return lead(pool.post(path`/job-pool/leads/${leadId}/confirm-completion`, undefined, keyed()));
  }

  cancel(leadId: string, reason: string) {
    const cancel = () => pool.post(path`/job-pool/leads/${leadId}/cancel`, { cancel_reason: reason }, unlooked);
    return this.#moveTo('cancelled', leadId, cancel);
  }

  extend(leadId: string) {
    return lead(pool.post(path`/job-pool/leads/${leadId}/extend`, undefined, unlooked));
  }

  async reportLead(leadId: string, reason: string, note = '') {
    await pool.post(path`/job-pool/leads/${leadId}/report`, { reason, note: note.trim() || undefined }, unlooked);
  }

  async askQuestion(leadId: string, text: string) {
    await pool.post(path`/job-pool/leads/${leadId}/questions`, { question_text: text }, unlooked);
  }

  async answerQuestion(questionId: string, text: string, visibility: string) {
    await pool.post(path`/job-pool/questions/${questionId}/answer`, { answer_text: text, visibility }, unlooked);
  }

  districtOptions() {
    return districts(pool.get('/job-pool/districts'));
  }

  updateServiceDistricts(chosen: readonly string[]) {
    return districts(pool.put('/job-pool/service-districts', { districts: chosen }, unlooked));
  }

  circleOverview() {
    return circle(pool.get('/job-pool/circle'));
  }

  linkBusiness(businessId: string, type: string) {
    return circle(pool.put(path`/job-pool/circle/${businessId}`, { type }, sets));
  }

  unlinkBusiness(businessId: string) {
    return circle(pool.delete(path`/job-pool/circle/${businessId}`, undefined, removes));
  }

  partnerMetrics(businessId: string) {
    return metrics(pool.get(path`/job-pool/partners/${businessId}`));
  }

  #moveTo(status: string, leadId: string, step: () => Promise<unknown>): Promise<JobPoolLead> {
    return writeOnTop(
      () => this.leadDetail(leadId),
      async (now) => (now.status === status ? now : lead(step())),
    );
  }
}
