/*
 * Turns the JSON of a job lead into a typed object and gives the Turkish words for its codes.
 * `tryParse` refuses a value without an id or a title; for other fields it falls back to a default
 * or undefined, and it hands nested objects to the parsers of their own entities. Status, urgency
 * and distance stay raw codes in the lead, so logic compares codes while the `...Tr` functions
 * look up the words when they are shown.
 */
import { filledText, isTrue, listOf, moment, onlyInteger, onlyObject, onlyText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { openVocabulary } from '~/domain/enums/openVocabulary';
import { JobPoolAvailability } from './JobPoolAvailability';
import { JobPoolContact } from './JobPoolContact';
import { JobPoolOffer } from './JobPoolOffer';
import { JobPoolPhoto } from './JobPoolPhoto';
import { JobPoolQuestion } from './JobPoolQuestion';
import { JobPoolVerification } from './JobPoolVerification';

/** A job that a workshop passes on to others. */
export interface JobPoolLead {
  /**
   * Text even when the server sends a number: 7 is kept as "7".
   */
  readonly id: string;
  readonly status: string;
  /**
   * The label sent, else the trade's key, else empty, so it can be shown without a check.
   */
  readonly tradeLabel: string;
  readonly title: string;
  readonly description?: string;
  /**
   * A plain string rather than a key of `jobPoolUrgencies`, so a code missing from that table is
   * still kept.
   */
  readonly urgency: string;
  readonly vehicleStatus?: string;
  readonly brand?: string;
  readonly model?: string;
  readonly year?: number;
  readonly kmBand?: string;
  readonly budgetBand?: string;
  readonly city?: string;
  readonly district?: string;
  /**
   * 0 when the server sends no whole number; it is not derived from `offers`, so the two may
   * differ.
   */
  readonly offerCount: number;
  /** Posted by the signed-in workshop. */
  readonly isOwn: boolean;
  /**
   * Comes from the nested `poster` object, like the district below, and is undefined when that
   * object is missing.
   */
  readonly posterName?: string;
  readonly posterDistrict?: string;
  readonly contact?: JobPoolContact;
  readonly plateDisplay?: string;
  readonly offers: readonly JobPoolOffer[];
  /**
   * Undefined when `my_offer` is missing or has no readable id.
   */
  readonly myOffer?: JobPoolOffer;
  readonly myOfferSelected: boolean;
  readonly photos: readonly JobPoolPhoto[];
  /** As the server counts them; `photos` may hold fewer. */
  readonly photoCount: number;
  readonly distanceHint?: string;
  readonly questions: readonly JobPoolQuestion[];
  /** Offered to the poster's circle only. */
  readonly circleExclusive: boolean;
  /** The poster's, like `verification`. */
  readonly availability?: JobPoolAvailability;
  readonly verification?: JobPoolVerification;
  readonly hiddenAt?: Moment;
  readonly sponsored: boolean;
  readonly boostEndsAt?: Moment;
}

const statusLabel = openVocabulary({
  draft: 'Taslak',
  open: 'Açık',
  reserved: 'Onay Bekliyor',
  accepted: 'Kabul Edildi',
  in_progress: 'Devam Ediyor',
  completion_requested: 'Tamamlama Onayı Bekliyor',
  completed: 'Tamamlandı',
  cancelled: 'İptal Edildi',
  expired: 'Süresi Doldu',
  disputed: 'Anlaşmazlık',
});

export const jobPoolUrgencies = { normal: 'Normal', urgent: 'Acil', planned: 'Planlı' };

const urgencyLabel = openVocabulary(jobPoolUrgencies);

/**
 * Codes outside this table have no words: `distanceHintTr` then gives undefined instead of showing
 * the raw code.
 */
const DISTANCES = new Map([
  ['same_district', 'Aynı ilçe'],
  ['neighbor_district', 'Komşu ilçe'],
  ['same_city', 'Şehir içinde'],
]);

export const JobPoolLead = {
  tryParse(value: unknown): JobPoolLead | undefined {
    // Anything but an object becomes an empty one, which then fails the check for id and title, so
    // null and arrays need no branch of their own.
    const json = onlyObject(value) ?? {};
    const id = filledText(json.id);
    const title = onlyText(json.title);
    // Without these two the whole lead is dropped, and a caller reading a list can skip it and
    // keep the rest.
    if (id === undefined || title === undefined) return undefined;
    // The empty object lets the poster's fields below be read without null checks; each then comes
    // out undefined.
    const poster = onlyObject(json.poster) ?? {};
    return {
      id,
      status: onlyText(json.status) ?? 'open',
      tradeLabel: onlyText(json.trade_label) ?? onlyText(json.trade_key) ?? '',
      title,
      description: onlyText(json.description),
      urgency: onlyText(json.urgency) ?? 'normal',
      vehicleStatus: onlyText(json.vehicle_status),
      brand: onlyText(json.brand),
      model: onlyText(json.model),
      year: onlyInteger(json.year),
      kmBand: onlyText(json.km_band),
      budgetBand: onlyText(json.budget_band),
      city: onlyText(json.city),
      district: onlyText(json.district),
      offerCount: onlyInteger(json.offer_count) ?? 0,
      isOwn: isTrue(json.is_own),
      posterName: onlyText(poster.name),
      posterDistrict: onlyText(poster.district),
      contact: JobPoolContact.tryParse(json.contact),
      plateDisplay: onlyText(json.plate_display),
      offers: listOf(json.offers, JobPoolOffer.tryParse),
      myOffer: JobPoolOffer.tryParse(json.my_offer),
      myOfferSelected: isTrue(json.my_offer_selected),
      photos: listOf(json.photos, JobPoolPhoto.tryParse),
      photoCount: onlyInteger(json.photo_count) ?? (Array.isArray(json.photos) ? json.photos.length : 0),
      distanceHint: onlyText(json.distance_hint),
      questions: listOf(json.questions, JobPoolQuestion.tryParse),
      circleExclusive: isTrue(json.circle_exclusive),
      availability: JobPoolAvailability.tryParse(poster.availability),
      verification: JobPoolVerification.tryParse(poster.verification),
      hiddenAt: moment(json.hidden_at),
      sponsored: isTrue(json.sponsored),
      boostEndsAt: moment(json.boost_ends_at),
    };
  },

  // A lead sent without a readable status was given "open" by `tryParse`, so it counts as open
  // here.
  isOpen: ({ status }: JobPoolLead): boolean => status === 'open',

  statusTr: ({ status }: JobPoolLead): string => statusLabel(status),

  urgencyTr: ({ urgency }: JobPoolLead): string => urgencyLabel(urgency),

  // A missing hint is looked up as an empty string, which is no key of the table, so the result is
  // undefined.
  distanceHintTr: ({ distanceHint = '' }: JobPoolLead): string | undefined => DISTANCES.get(distanceHint),
};
