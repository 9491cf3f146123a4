import type { JsonObject } from '~/core/utils/json';
import type { JobPoolCircleOverview } from '~/domain/entities/JobPoolCircleOverview';
import type { JobPoolDistrictOptions } from '~/domain/entities/JobPoolDistrictOptions';
import type { JobPoolLead } from '~/domain/entities/JobPoolLead';
import type { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import type { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import type { JobPoolPartnerMetrics } from '~/domain/entities/JobPoolPartnerMetrics';
import type { JobPoolPhoto } from '~/domain/entities/JobPoolPhoto';

/** A picture for a lead, after its editor has cropped it and covered what others must not see. */
export interface JobPoolPhotoUpload {
  readonly bytes: Blob;
  readonly fileName: string;
  readonly cropDone: boolean;
  readonly blurDone: boolean;
}

export interface PublishOptions {
  /** Whether the member has checked the pictures, too; needed as soon as there are some. */
  readonly photosConfirmed: boolean;
  /** Opens the lead to the workshop's circle alone for the first hours. */
  readonly circleFirst?: boolean;
}

export interface JobPoolAnswer {
  readonly text: string;
  /** Who gets to read it. */
  readonly visibility: 'asker' | 'all';
}

/** Jobs that workshops pass on to each other. Every failure comes as a sentence for the user. */
export interface JobPoolRepository {
  createDraft(body: JsonObject): Promise<JobPoolLead>;
  /** Adds a photo to the `known` ones, by their number. */
  uploadPhoto(leadId: string, upload: JobPoolPhotoUpload, known?: number): Promise<JobPoolPhoto>;
  /** For a lead whose content the member has checked. */
  publish(leadId: string, options: PublishOptions): Promise<JobPoolLead>;
  leadDetail(leadId: string): Promise<JobPoolLead>;
  /** A lead's photo, by its whole address. */
  photoBytes(url: string): Promise<Blob>;
  submitOffer(leadId: string, offer: JobPoolOfferInput): Promise<JobPoolOffer>;
  reviseOffer(leadId: string, offer: JobPoolOfferInput): Promise<JobPoolOffer>;
  /** The poster chooses an offer. */
  selectOffer(leadId: string, offerId: string): Promise<JobPoolLead>;
  /** The workshop that was chosen takes the job. */
  confirmOffer(leadId: string, offerId: string): Promise<JobPoolLead>;
  start(leadId: string): Promise<JobPoolLead>;
  requestCompletion(leadId: string): Promise<JobPoolLead>;
  confirmCompletion(leadId: string): Promise<JobPoolLead>;
  cancel(leadId: string, reason: string): Promise<JobPoolLead>;
  extend(leadId: string): Promise<JobPoolLead>;
  reportLead(leadId: string, reason: string, note?: string): Promise<void>;
  askQuestion(leadId: string, text: string): Promise<void>;
  answerQuestion(leadId: string, questionId: string, answer: JobPoolAnswer): Promise<void>;
  districtOptions(): Promise<JobPoolDistrictOptions>;
  updateServiceDistricts(districts: readonly string[]): Promise<JobPoolDistrictOptions>;
  circleOverview(): Promise<JobPoolCircleOverview>;
  /** `type` is "circle" or "blocked". */
  linkBusiness(businessId: string, type: string): Promise<JobPoolCircleOverview>;
  unlinkBusiness(businessId: string): Promise<JobPoolCircleOverview>;
  partnerMetrics(businessId: string): Promise<JobPoolPartnerMetrics>;
}
