/*
 * Turns the calls of the job pool into HTTP requests and their replies into domain entities. A
 * request runs through pool, which words errors for the member, and then through a reader that
 * parses the data of the reply or throws. Writes whose reply may get lost carry an act with a
 * lookup that tells from the lead whether the server has already taken them; some also carry a key
 * of their own. Leads are not cached, so each lookup asks the server again. The only state kept
 * between calls is the set of unheard reports.
 */
import { AppSettings } from '~/core/constants/AppSettings';
import { isRefusal } from '~/core/data/outcome';
import { FormatError, MessageError } from '~/core/utils/errors';
import { errorText, fieldMessage } from '~/core/utils/errorText';
import { type JsonObject, listOf, onlyObject, parseInteger, text } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { JobPoolCircleOverview } from '~/domain/entities/JobPoolCircleOverview';
import { JobPoolDistrictOptions } from '~/domain/entities/JobPoolDistrictOptions';
import { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import { JobPoolPartnerMetrics } from '~/domain/entities/JobPoolPartnerMetrics';
import { JobPoolPhoto } from '~/domain/entities/JobPoolPhoto';
import { JobPoolQuestion } from '~/domain/entities/JobPoolQuestion';
import type {
  JobPoolAnswer,
  JobPoolPhotoUpload,
  JobPoolRepository,
  PublishOptions,
} from '~/domain/repositories/JobPoolRepository';
import { edits, removes, sets } from './acts';
import { explained } from './apiErrors';
import { creates } from './creates';
import type { Act } from './HttpRequest';
import { requests } from './requests';
import { takes } from './takes';

/**
 * The sentences are listed in order of preference. For a 422 with the message "The given data was
 * invalid." and the title error "Başlık uzun.", the generic text is passed over and the field's
 * sentence is shown. The last entry is the fallback when neither can be shown.
 */
const throwPoolError = explained(
  () => true,
  ({ message, errors }) => [message, fieldMessage(errors), 'İşlem tamamlanamadı. Lütfen tekrar deneyin.'],
);

/**
 * Calls made through this client fail with the wording chosen above, so the methods below need no
 * error handling of their own unless they add to it.
 */
const pool = requests(throwPoolError);

/** The key is for the attempts of one request: the next one has its own. */
const keyed = (act: Act): Act => ({ ...creates(`mob-${crypto.randomUUID()}`), ...act });

/**
 * Gives undefined when the reply or its data is not an object, for instance for { data: [] }, so
 * callers can chain on it without checking the reply first.
 */
const dataIn = (reply: unknown): JsonObject | undefined => onlyObject(onlyObject(reply)?.data);

/** What a reply is about, such as "Teklif", and how it is read. */
const reader =
  <T>(subject: string, parse: (data: JsonObject) => T | undefined) =>
  async (request: Promise<unknown>): Promise<T> => {
    // A request that fails rejects here and passes through unchanged; only a reply that arrived
    // but cannot be read gets the message below.
    const data = dataIn(await request);
    const record = data && parse(data);
    // Compared with undefined because that is how a tryParse reports a record it cannot use: {
    // data: { id: 1 } } is an object, yet not a lead.
    if (record !== undefined) return record;
    const cause = new FormatError('the reply lacks its record');
    throw new MessageError(`${subject} yanıtı çözümlenemedi.`, { cause });
  };

/**
 * The subject becomes the start of the error sentence, as in "İlan yanıtı çözümlenemedi."
 */
const lead = reader('İlan', JobPoolLead.tryParse);
const offer = reader('Teklif', JobPoolOffer.tryParse);
const photo = reader('Fotoğraf', JobPoolPhoto.tryParse);
const circle = reader('Usta Çevrem', JobPoolCircleOverview.parse);
const metrics = reader('İş sayacı', JobPoolPartnerMetrics.parse);

/**
 * Unlike the readers above, this throws a bare FormatError, so callers can tell unreadable
 * districts from a message meant for the member.
 */
async function districts(request: Promise<unknown>): Promise<JobPoolDistrictOptions> {
  const data = dataIn(await request);
  if (!data) throw new FormatError('an object was expected');
  return JobPoolDistrictOptions.parse(data);
}

const fetchLead = (leadId: string) => pool.get(path`/job-pool/leads/${leadId}`);

/** What the server takes once, and the lead shows from then on. */
const step = (leadId: string, isTaken: (lead: JsonObject) => boolean): Act =>
  takes(async () => {
    // Asks the server at the moment of the lookup, because a lead read earlier could not show
    // whether the request got through.
    const now = await fetchLead(leadId);
    // The whole reply is returned, not just a yes, so it can be read as a lead like the reply that
    // was lost. Without an object in it, the check runs on an empty one and finds nothing taken.
    return isTaken(dataIn(now) ?? {}) && now;
  });

/**
 * Holds for steps that leave the lead in a status of its own. If it has already moved past that
 * status, the lookup does not count the step as taken.
 */
const stepTo = (status: string, leadId: string) => step(leadId, (now) => now.status === status);

const isOwnHost = (url: string) => url.startsWith(`${new URL(AppSettings.apiHost).origin}/`);

/** From wherever a reply points to: nobody there learns who the member is, and no refusal ends the session. */
async function fetchAnonymously(url: string): Promise<Blob | undefined> {
  // Plain fetch goes around the pool client, so no authorization header is added. Cookies and the
  // referrer are left out explicitly.
  const reply = await fetch(url, { credentials: 'omit', referrerPolicy: 'no-referrer' });
  return reply.ok ? reply.blob() : undefined;
}

/**
 * The id travels as a number, so '12' is sent as 12. One that is no integer is sent as it stands,
 * which leaves the refusal to the server.
 */
const numbered = (offerId: string) => ({ offer_id: parseInteger(offerId) ?? offerId });

export class ApiJobPoolRepository implements JobPoolRepository {
  /** Leads with a report of which nobody knows whether it has arrived. */
  readonly #unheardReports = new Set<string>();

  createDraft(body: JsonObject) {
    // Nobody can look for one, nor sees it before it is published.
    return lead(pool.post('/job-pool/leads', body, creates(undefined)));
  }

  /**
   * The lookup counts a photo as this one when the lead lists more than known. With known at 2 and
   * three photos listed, the last is taken; with two, the upload has not arrived. A caller adding
   * to existing photos therefore has to pass their number.
   */
  uploadPhoto(leadId: string, { bytes, fileName, cropDone, blurDone }: JobPoolPhotoUpload, known = 0) {
    // A form carries only texts and files, hence '1' and '0' for the two flags.
    const form = new FormData();
    form.append('file', bytes, fileName);
    form.append('crop_done', cropDone ? '1' : '0');
    form.append('blur_done', blurDone ? '1' : '0');
    const find = async () => {
      const photos = listOf(dataIn(await fetchLead(leadId))?.photos, onlyObject);
      // Wrapped in data so that the photo reader finds it where it would be in the reply to the
      // upload.
      return photos.length > known && { data: photos.at(-1) };
    };
    return photo(pool.post(path`/job-pool/leads/${leadId}/photos`, form, keyed(takes(find))));
  }

  publish(leadId: string, { photosConfirmed, circleFirst }: PublishOptions) {
    // False becomes undefined, which JSON leaves out, so a confirmation is either sent as true or
    // not sent at all.
    const confirmed = {
      photos_confirmed: photosConfirmed || undefined,
      content_confirmed: true,
      circle_first: circleFirst || undefined,
    };
    return lead(pool.post(path`/job-pool/leads/${leadId}/publish`, confirmed, keyed(stepTo('open', leadId))));
  }

  leadDetail(leadId: string) {
    return lead(fetchLead(leadId));
  }

  async photoBytes(url: string) {
    // Both ways can end without a usable picture: a refusal elsewhere gives undefined, and a reply
    // may have no bytes. The size check below covers the two together.
    const photo = await (isOwnHost(url) ? pool.getBytes(url) : fetchAnonymously(url));
    if (!photo?.size) throw new MessageError('Fotoğraf alınamadı.');
    return photo;
  }

  submitOffer(leadId: string, input: JobPoolOfferInput) {
    // An offer counts as sent only if the one standing has the same terms and is still active.
    // After an offer at 900 was withdrawn, the old record does not pass for a new one at 900.
    const find = async () => {
      const data = dataIn(await fetchLead(leadId))?.my_offer;
      const standing = JobPoolOffer.tryParse(data);
      const isSent = standing && JobPoolOfferInput.termsOf(standing) === JobPoolOfferInput.termsOf(input);
      return isSent && JobPoolOffer.isActive(standing) && { data };
    };
    const sent = JobPoolOfferInput.toJson(input);
    return offer(pool.post(path`/job-pool/leads/${leadId}/offers`, sent, keyed(takes(find))));
  }

  reviseOffer(leadId: string, input: JobPoolOfferInput) {
    // Puts the terms in place of the standing ones, so sending them twice leaves the same offer
    // and no lookup is needed.
    return offer(pool.put(path`/job-pool/leads/${leadId}/offer`, JobPoolOfferInput.toJson(input), sets));
  }

  selectOffer(leadId: string, offerId: string) {
    // The lead has to show this very offer as reserved; the status alone would also fit a lead
    // reserved for another one. The id is compared as text, since the reply may hold a number.
    const select = step(leadId, ({ reserved_offer_id }) => text(reserved_offer_id) === offerId);
    return lead(pool.post(path`/job-pool/leads/${leadId}/select-offer`, numbered(offerId), select));
  }

  confirmOffer(leadId: string, offerId: string) {
    const confirm = keyed(stepTo('accepted', leadId));
    return lead(pool.post(path`/job-pool/leads/${leadId}/confirm-offer`, numbered(offerId), confirm));
  }

  start(leadId: string) {
    return lead(pool.post(path`/job-pool/leads/${leadId}/start`, undefined, stepTo('in_progress', leadId)));
  }

  requestCompletion(leadId: string) {
    const request = keyed(stepTo('completion_requested', leadId));
    return lead(pool.post(path`/job-pool/leads/${leadId}/request-completion`, undefined, request));
  }

  confirmCompletion(leadId: string) {
    const confirm = keyed(stepTo('completed', leadId));
    return lead(pool.post(path`/job-pool/leads/${leadId}/confirm-completion`, undefined, confirm));
  }

  cancel(leadId: string, reason: string) {
    const cancellation = { cancel_reason: reason };
    return lead(pool.post(path`/job-pool/leads/${leadId}/cancel`, cancellation, stepTo('cancelled', leadId)));
  }

  async extend(leadId: string) {
    // Has to be read before the request goes out: an extension does not change the status, so a
    // different expiry is the only sign that it was taken. If this read fails, nothing is sent.
    const before = dataIn(await fetchLead(leadId))?.expires_at;
    const extend = step(leadId, (now) => now.expires_at !== before);
    return lead(pool.post(path`/job-pool/leads/${leadId}/extend`, undefined, extend));
  }

  async reportLead(leadId: string, reason: string, note = '') {
    const report = { reason, note: note.trim() || undefined };
    // There is no way to look.
    const act = takes(async () => void this.#unheardReports.add(leadId));
    try {
      await pool.post(path`/job-pool/leads/${leadId}/report`, report, act);
    } catch (cause) {
      // Other errors pass unchanged: a refusal of a lead with no unheard report is just that, and
      // a lost connection says nothing about arrival. The id stays in the set, so later refusals
      // of the same lead are worded this way too.
      if (!this.#unheardReports.has(leadId) || !isRefusal(cause)) throw cause;
      throw new MessageError(`Şikayetiniz ulaşmış olabilir. ${errorText(cause)}`, { cause });
    }
  }

  async askQuestion(leadId: string, words: string) {
    // A question that was answered does not count, so the same words can be asked again later. An
    // unanswered one with the same words is taken for this one.
    const isAsked = (question: JobPoolQuestion) =>
      question.questionText === words && !JobPoolQuestion.isAnswered(question);
    const act = takes(async () => (await this.leadDetail(leadId)).questions.some(isAsked));
    await pool.post(path`/job-pool/leads/${leadId}/questions`, { question_text: words }, act);
  }

  async answerQuestion(leadId: string, questionId: string, { text: words, visibility }: JobPoolAnswer) {
    // The text is compared too, because another answer to the same question does not mean that
    // this one arrived.
    const isAnswered = ({ id, answerText }: JobPoolQuestion) => id === questionId && answerText === words;
    // leadId serves only this lookup; the request itself is addressed by the question.
    const act = takes(async () => (await this.leadDetail(leadId)).questions.some(isAnswered));
    await pool.post(path`/job-pool/questions/${questionId}/answer`, { answer_text: words, visibility }, act);
  }

  districtOptions() {
    return districts(pool.get('/job-pool/districts'));
  }

  updateServiceDistricts(chosen: readonly string[]) {
    return districts(pool.put('/job-pool/service-districts', { districts: chosen }, edits));
  }

  circleOverview() {
    return circle(pool.get('/job-pool/circle'));
  }

  linkBusiness(businessId: string, type: string) {
    return circle(pool.put(path`/job-pool/circle/${businessId}`, { type }, sets));
  }

  unlinkBusiness(businessId: string) {
    const unlinked = pool.delete(path`/job-pool/circle/${businessId}`, undefined, removes);
    // A reply without a body gives nothing to parse, so the circle is fetched afresh once the
    // removal is through.
    return circle(unlinked.then((reply) => reply ?? pool.get('/job-pool/circle')));
  }

  partnerMetrics(businessId: string) {
    return metrics(pool.get(path`/job-pool/partners/${businessId}`));
  }
}
