/*
 * Renders the workshop's card credits as a summary and keeps no state: everything comes from the
 * credits passed in. The balance and the three counts below it show even at zero, whereas the
 * monthly grant, the pending quantity, the next grant date and the expiry warning show only when
 * there is something to tell.
 */
import wallet from 'icon:account_balance_wallet';
import addCard from 'icon:add_card';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { CardCredits } from '~/domain/entities/CardCredits';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Text } from '~/ui/Text';
import classes from './cards.module.css';

export function BalanceCard({ credits }: { credits: CardCredits }) {
  const { balance, monthlyGrant, pendingQuantity, nextGrantAt, expiringSoon } = credits;
  // The amounts are compared with 0 and not used as conditions themselves, because React prints
  // the 0 that `0 && …` yields. So a pendingQuantity of 0 gives no row, and 50 gives one that
  // reads 50.
  return (
    <SectionCard title="Kart hakkım" icon={wallet}>
      <RvSplitWrap>
        <p>
          <b className={classes.balance} data-key="card-balance">
            {balance}
          </b>{' '}
          kart hakkı
        </p>
        {monthlyGrant > 0 && <RvPill label={CardCredits.grantText(credits)} color={SignalColor.green} icon={addCard} />}
      </RvSplitWrap>
      <InfoRow label="Aktif kart" value={`${credits.activeCards} araçta`} />
      <InfoRow label="Tezgâhta boş kart" value={`${credits.unassignedCards}`} />
      <InfoRow label="Gönderilen" value={`${credits.shippedTotal}`} />
      {pendingQuantity > 0 && <InfoRow label="Hazırlanan" value={`${pendingQuantity}`} />}
      {nextGrantAt && <InfoRow label="Sonraki tahakkuk" value={FormatUtils.date(nextGrantAt)} />}
      {expiringSoon > 0 && (
        <Text weight={700} color={accentText(SignalColor.amber)}>
          {`${expiringSoon} kart hakkı 30 gün içinde düşecek — sevkiyat isteyin.`}
        </Text>
      )}
    </SectionCard>
  );
}
