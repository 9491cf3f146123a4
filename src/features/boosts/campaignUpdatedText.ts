/*
 * Says when a corrected text appears: at the ad's start, or within seconds.
 */
import { BusinessBoost } from '~/domain/entities/BusinessBoost';

export const campaignUpdatedText = (boost: BusinessBoost): string =>
  `Kampanya metniniz güncellendi; ${BusinessBoost.isScheduled(boost) ? 'reklam başlayınca' : 'birkaç saniye içinde'} sitede görünür.`;
