import { filledText, type JsonObject, moment, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** Lets the customer of one order write a review. */
export interface ReviewInvite {
  /** On the web site that customers see. */
  readonly publicPath: string;
  /** Whether the server has mailed it already, or why not. */
  readonly emailState?: string;
  readonly emailedAt?: Moment;
}

export const ReviewInvite = {
  fromJson: (json: JsonObject): ReviewInvite => ({
    publicPath: text(json.public_path) || `/yorum/${text(json.invite_token)}`,
    emailState: filledText(json.email_state),
    emailedAt: moment(json.emailed_at),
  }),
};
