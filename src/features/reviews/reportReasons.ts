/** Why a review should not stand, as the server knows it and as the workshop reads it. */
export const reportReasons = {
  personal_data: 'Kişisel veri içeriyor',
  insult: 'Hakaret, küfür ya da tehdit',
  fake: 'Sahte ya da işi yaptırmamış biri yazmış',
  irrelevant: 'İşle ilgisiz, reklam ya da bağlantı',
  other: 'Diğer',
};
export type ReportReason = keyof typeof reportReasons;

export interface ReviewReport {
  readonly reason: ReportReason;
  readonly note: string;
}
