import { bumpDataVersion } from '~/core/data/dataVersion';
import type { AppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { reviewRepositoryProvider } from '~/data/providers/reviewRepositoryProvider';
import type { ReviewInvite } from '~/domain/entities/ReviewInvite';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { showAppSnack } from '~/ui/showAppSnack';
import { reviewInviteEmailStatus } from '../reviewInviteEmailStatus';
import { showReviewInviteSheet } from './showReviewInviteSheet';

/** Asks the customer of a delivered order for a review. For members who may answer reviews. */
export async function createAndShareReviewInvite(context: AppContext, orderId: string): Promise<void> {
  const business = context.container.read(currentBusinessProvider);
  if (!business) return;
  let invite: ReviewInvite;
  try {
    invite = await context.container.read(reviewRepositoryProvider).createInvite(orderId);
  } catch (error) {
    showAppSnack(context, `Davet linki oluşturulamadı. ${errorText(error)}`, 'error');
    return;
  }
  bumpDataVersion(context);
  if (!context.mounted) return;
  await showReviewInviteSheet(context, business.name, invite.publicPath, {
    emailStatus: reviewInviteEmailStatus(invite),
  });
}
