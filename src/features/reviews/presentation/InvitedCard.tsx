import hourglass from 'icon:hourglass_top';
import share from 'icon:share';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { path } from '~/core/utils/path';
import type { BusinessReview } from '~/domain/entities/BusinessReview';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { showReviewInviteSheet } from './showReviewInviteSheet';

/** A customer who has the link to write a review, and has not done so yet. */
export function InvitedCard({ review }: { review: BusinessReview }) {
  const { id, inviteToken, inviteEmailedAt, createdAt, customerName } = review;
  const context = useAppContext();
  const shareAgain = (token: string) => {
    const name = context.container.read(currentBusinessProvider)?.name || 'İşletmemiz';
    void showReviewInviteSheet(context, name, path`/yorum/${token}`);
  };
  const emailed = inviteEmailedAt && (
    <span data-key={`review-invite-emailed-${id}`}>E-postayla gönderildi: {FormatUtils.date(inviteEmailedAt)}</span>
  );
  return (
    <Card>
      <ListTile
        icon={<Icon path={hourglass} color={SignalColor.orange} />}
        title={<b>{joined([customerName, 'Davet hazır, yorum bekleniyor'])}</b>}
        subtitle={emailed ?? (createdAt && `Oluşturuldu: ${FormatUtils.date(createdAt)}`)}
        trailing={
          <IconButton
            icon={share}
            tooltip="Linki tekrar paylaş"
            enabled={Boolean(inviteToken)}
            onPressed={() => inviteToken && shareAgain(inviteToken)}
            dataKey={`review-invite-share-${id}`}
          />
        }
      />
    </Card>
  );
}
