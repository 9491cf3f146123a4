import { enumTable } from '~/core/utils/enums';

/** What a ready answer is for. */
export const ReplyTemplateKind = enumTable({
  reviewReply: 'Yorum cevabı',
  quoteNote: 'Teklif notu',
  appointmentNote: 'Randevu yanıtı',
});
export type ReplyTemplateKind = keyof typeof ReplyTemplateKind;
