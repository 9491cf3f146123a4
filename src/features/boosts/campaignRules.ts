/*
 * Checks what a workshop types into a campaign and words the messages around correcting one. The
 * three validators return an error text, or undefined when the input is fine.
 */
import { cleanReason } from '~/core/utils/cleanReason';
import { BoostCampaign } from '~/domain/entities/BoostCampaign';
import { BusinessBoost } from '~/domain/entities/BusinessBoost';

/**
 * Limits apply to the trimmed text and count UTF-16 units, so most emoji take two or more.
 */
export const MOST_TITLE = 60;
export const MOST_TEXT = 160;

export function campaignTitleError(typed: string): string | undefined {
  const title = typed.trim();
  if (!title) return 'Başlık gerekli.';
  return title.length > MOST_TITLE ? `En fazla ${MOST_TITLE} karakter.` : undefined;
}

export function campaignTextError(typed: string): string | undefined {
  const text = typed.trim();
  if (!text) return 'Metin gerekli.';
  return text.length > MOST_TEXT ? `En fazla ${MOST_TEXT} karakter.` : undefined;
}

/** `texts`: what might promise a discount. */
export function previousPriceError(typed: string, texts: readonly string[]): string | undefined {
  // The price is optional until a text claims a discount. Input that doesn't parse is an error
  // either way; blank input is one only when such a claim is found.
  if (BoostCampaign.parsePrice(typed) !== undefined) return undefined;
  if (typed.trim()) return 'Geçerli bir fiyat yazın (ör. 1.500).';
  return texts.some(BoostCampaign.claimsDiscount)
    ? 'Metinde indirim iddiası var: indirimden önceki fiyatı yazın (son 30 günde uyguladığınız en düşük fiyat).'
    : undefined;
}

/** Why the workshop may want to correct the text of an ad. */
export function campaignFixMessage({ source, metadata: { campaign } }: BusinessBoost): string {
  // A boost without a campaign takes this branch too.
  if (!campaign?.moderationHidden) {
    const author = source === 'dealer' ? 'bayiniz' : 'Ravelo';
    return `Bu kampanyayı ${author} tanımladı. Metin size ait değilse düzeltin.`;
  }
  // An empty reason leaves out the whole 'Gerekçe' sentence, not just its value.
  const reason = cleanReason(campaign.moderationReason);
  const why = reason ? `Gerekçe: ${reason}. ` : '';
  return `Kampanya metniniz yayından kaldırıldı. ${why}Düzeltip yeniden gönderebilirsiniz; reklam süreniz işlemeye devam ediyor.`;
}

/**
 * Whether the ad is still scheduled at this instant decides between the two waits.
 */
export const campaignUpdatedText = (boost: BusinessBoost, now: Temporal.Instant): string =>
  `Kampanya metniniz güncellendi; ${BusinessBoost.isScheduled(boost, now) ? 'reklam başlayınca' : 'birkaç saniye içinde'} sitede görünür.`;
