/*
 * Draws one approval request as a card: its text, priced items, amount, times and history, and,
 * while it is pending, the buttons that act on it. Sharing and cancelling go through the order ops
 * repository with one shared `saving` flag, so a running change disables the three buttons
 * together. Sharing hands the request that comes back to `showApprovalLink`, cancelling asks for
 * confirmation first, and a phone approval is left to `PhoneApproval`. The card keeps no copy of
 * the request: what it shows follows from the `approval` it is given.
 */
import call from 'icon:call';
import factCheck from 'icon:fact_check';
import handyman from 'icon:handyman';
import share from 'icon:share';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { ApprovalEvent } from '~/domain/entities/ApprovalEvent';
import { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import { approvalStatusLabelTr } from '~/domain/enums/stateLabels';
import { approvalStatusStyle } from '~/shared/statusStyles';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Divider } from '~/ui/Divider';
import { Icon } from '~/ui/Icon';
import { useChange } from '~/ui/saving/useChange';
import classes from './ApprovalCard.module.css';
import { PhoneApproval } from './PhoneApproval';
import { StatusBadge } from './StatusBadge';
import { showApprovalLink } from './showApprovalLink';

/**
 * Shared by the card and its `Actions`. The order's id travels beside the request because
 * cancelling, the link sheet and the phone approval ask for it too.
 */
interface ApprovalProps {
  orderId: string;
  approval: ApprovalRequest;
}

/** One request, from what it asks to how it was answered. */
export function ApprovalCard({ orderId, approval }: ApprovalProps) {
  // The amount is compared with undefined further down, so a request over 0 still gets its row.
  const { title, description, amount, status, expiresAt, decidedAt, items, events } = approval;
  // Both are called without `FormatUtils` in front, so neither may come to depend on `this`.
  const { tl, dateTime } = FormatUtils;
  return (
    <SectionCard
      title={title}
      icon={factCheck}
      trailing={<StatusBadge status={approvalStatusStyle(status)} label={approvalStatusLabelTr(status)} />}
    >
      <p className={classes.description}>{description}</p>
      {items.length > 0 && (
        <>
          <ul className={classes.items}>
            {items.map(({ name, amount: price }, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
              <li key={i}>
                <Icon path={handyman} size={14} />
                <span>{name}</span>
                {price !== undefined && <b>{tl(price)}</b>}
              </li>
            ))}
          </ul>
          <Divider />
        </>
      )}
      {amount !== undefined && <InfoRow label="Tutar" value={tl(amount)} />}
      {expiresAt && <InfoRow label="Geçerlilik" value={dateTime(expiresAt)} />}
      {decidedAt && <InfoRow label="Karar zamanı" value={dateTime(decidedAt)} />}
      {ApprovalRequest.isPending(approval) && <Actions orderId={orderId} approval={approval} />}
      {events.length > 0 && (
        <>
          <Divider />
          <h3 className={classes.heading}>Olay Geçmişi</h3>
          <ul className={classes.events}>
            {events.map((event, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
              <li key={i}>{eventLine(event)}</li>
            ))}
          </ul>
        </>
      )}
    </SectionCard>
  );
}

/**
 * Joins the label, the note after a dash and the time in brackets, leaving out what is missing. A
 * label "Telefon onayı kaydedildi" with the note "Ahmet Bey" begins "Telefon onayı kaydedildi —
 * Ahmet Bey (", and the time follows.
 */
function eventLine(event: ApprovalEvent): string {
  const { note, happenedAt } = event;
  const said = note === undefined ? '' : ` — ${note}`;
  return ApprovalEvent.labelTr(event) + said + (happenedAt ? ` (${FormatUtils.dateTime(happenedAt)})` : '');
}

/** While nobody has answered. */
function Actions({ orderId, approval: { id, linkShareable } }: ApprovalProps) {
  const context = useAppContext();
  const ops = context.container.read(orderOpsRepositoryProvider);
  const { saving, change } = useChange();

  // The sheet gets the request as this call returned it, not the one the card was drawn with,
  // which may be older.
  const shareAgain = () =>
    change(() => ops.shareApprovalLink(id), {
      onSaved: (shared) => void showApprovalLink(context, orderId, shared, { again: true }),
    });
  const cancel = async () => {
    const isMeant = await confirmDestructive(context, {
      title: 'Onay talebi iptal edilsin mi?',
      message: 'Müşterideki onay linki çalışmaz olur; müşteri artık bu talebi onaylayamaz.',
      label: 'Talebi İptal Et',
    });
    // The answer may come after the page was left, so the context is asked again before anything
    // is sent.
    if (!isMeant || !context.mounted) return;
    change(() => ops.cancelApproval(orderId, id), { done: 'Onay talebi iptal edildi.' });
  };

  // Just the share button hangs on `linkShareable`; a pending request can be approved by phone or
  // cancelled without a link to share.
  return (
    <div className={classes.actions}>
      {linkShareable && (
        <Button variant="tonal" icon={share} enabled={!saving} onPressed={shareAgain} dataKey={`approval-share-${id}`}>
          Bağlantıyı paylaş
        </Button>
      )}
      <Button
        variant="outlined"
        icon={call}
        enabled={!saving}
        onPressed={() => void context.router.show(<PhoneApproval orderId={orderId} approvalId={id} />)}
        dataKey={`approval-phone-${id}`}
      >
        Telefon Onayı
      </Button>
      <Button variant="text" color={SignalColor.red} enabled={!saving} onPressed={() => void cancel()}>
        İptal Et
      </Button>
    </div>
  );
}
