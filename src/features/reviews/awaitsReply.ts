import type { BusinessReview } from '~/domain/entities/BusinessReview';

/** Whether customers can read the review, but no answer to it. */
export const awaitsReply = ({ status, pendingLabel, replyText }: BusinessReview): boolean =>
  status === 'published' && !pendingLabel && !replyText;
