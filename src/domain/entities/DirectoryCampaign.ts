/*
 * Reads one campaign together with the workshop that runs it from a JSON object holding the two
 * side by side. A campaign without a readable business, a title or a text gives undefined; the
 * end, the earlier price and the picture may be missing.
 */
import { moment, onlyNumber, onlyObject, trimmed } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { DirectoryBusiness } from './DirectoryBusiness';

/** What a workshop offers for a while. */
export interface DirectoryCampaign {
  readonly business: DirectoryBusiness;
  readonly title: string;
  readonly text: string;
  readonly endsAt?: Moment;
  /** In lira, before the campaign. */
  readonly previousPrice?: number;
  /**
   * The business's ad_image comes first, then the thumbnail of its cover photo, then the full
   * cover photo.
   */
  readonly image?: string;
}

export const DirectoryCampaign = {
  fromJson(value: unknown): DirectoryCampaign | undefined {
    const json = onlyObject(value);
    const [business, campaign] = [DirectoryBusiness.fromJson(json?.business), onlyObject(json?.campaign)];
    const [title, text] = [trimmed(campaign?.title), trimmed(campaign?.text)];
    if (!business || !title || !text) return undefined;
    const { coverPhoto } = business;
    return {
      business,
      title,
      text,
      endsAt: moment(campaign?.ends_at),
      previousPrice: onlyNumber(campaign?.previous_price),
      image: trimmed(onlyObject(json?.business)?.ad_image) ?? coverPhoto?.thumb ?? coverPhoto?.url,
    };
  },
};
