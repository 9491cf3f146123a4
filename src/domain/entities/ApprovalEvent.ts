/*
 * Reads one entry of an approval request's history and gives the Turkish words for it. The event
 * stays an open text: reading does not check it against the vocabulary.
 */
import { filledText, type JsonObject, moment, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { openVocabulary } from '~/domain/enums/openVocabulary';

/** Something that happened to an approval request. */
export interface ApprovalEvent {
  readonly event: string;
  readonly note?: string;
  readonly happenedAt?: Moment;
}

/**
 * The keys are the server's event names and must match them exactly. Code elsewhere compares an
 * event with a request's status, as for "phone_approved".
 */
const label = openVocabulary({
  created: 'Talep oluşturuldu',
  viewed: 'Müşteri görüntüledi',
  approved: 'Müşteri onayladı',
  rejected: 'Müşteri reddetti',
  phone_approved: 'Telefon onayı kaydedildi',
  canceled: 'İptal edildi',
  expired: 'Süresi doldu',
  link_shared: 'Bağlantı yeniden paylaşıldı',
});

export const ApprovalEvent = {
  fromJson: (json: JsonObject): ApprovalEvent => ({
    event: text(json.event),
    note: filledText(json.note),
    happenedAt: moment(json.happened_at),
  }),

  labelTr: ({ event }: ApprovalEvent): string => label(event),
};
