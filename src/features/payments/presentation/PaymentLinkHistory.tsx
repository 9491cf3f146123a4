import copy from 'icon:content_copy';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { PaymentLink } from '~/domain/entities/PaymentLink';
import { paymentLinkStatusStyle } from '~/shared/statusStyles';
import { ToneChip } from '~/shared/widgets/ToneChip';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import classes from './RemoteCollectionSection.module.css';

export function PaymentLinkHistory({ links }: { links: readonly PaymentLink[] }) {
  if (links.length === 0) {
    return <Text color={rvTokens.textMuted}>Bu iş emri için henüz ödeme linki oluşturulmadı.</Text>;
  }
  return (
    <ul className={classes.links}>
      {links.map((link) => (
        <PaymentLinkEntry key={link.url} link={link} />
      ))}
    </ul>
  );
}

function PaymentLinkEntry({ link }: { link: PaymentLink }) {
  const context = useAppContext();
  const { url, amount, status, paidAt, createdAt } = link;
  const copyLink = () => copyWithNotice(context, url, 'Ödeme linki', { notice: 'Ödeme linki kopyalandı.' });
  return (
    <li>
      <Row wrap={false} align="center">
        <b className={classes.amount}>{FormatUtils.tl(amount)}</b>
        <PaymentLinkStatusChip status={status} />
        <IconButton icon={copy} size={20} tooltip="Linki kopyala" onPressed={() => void copyLink()} />
      </Row>
      <Note faint>
        {status === 'paid'
          ? `Ödendi: ${FormatUtils.dateTime(paidAt)}`
          : `Oluşturma: ${FormatUtils.dateTime(createdAt)}`}
      </Note>
      <Note faint maxLines={1}>
        {url}
      </Note>
    </li>
  );
}

const PaymentLinkStatusChip = ({ status }: Pick<PaymentLink, 'status'>) => (
  <ToneChip status={paymentLinkStatusStyle(status)} compact />
);
