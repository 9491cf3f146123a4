import allInclusive from 'icon:all_inclusive';
import { useNow } from '~/core/data/useNow';
import { SignalColor } from '~/core/theme/SignalColor';
import { joined } from '~/core/utils/joined';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { QuoteVehicle } from '~/domain/entities/quote_center/QuoteVehicle';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { RvPill } from '~/shared/widgets/RvPill';
import { Card } from '~/ui/Card';
import { Text } from '~/ui/Text';
import { quoteSlotLabel } from '../quoteLabels';
import { QuoteChannelPill } from './QuoteChannelPill';
import { QuoteCountdownPill } from './QuoteCountdownPill';
import classes from './QuoteRequestParts.module.css';
import { QuoteStatePill } from './QuoteStatePill';

const COUNTS_DOWN = ['fresh', 'offered', 'reported'];

/** Which vehicle, where, and how much time there is. */
export function QuoteInfoCard({ request }: { request: QuoteRequestDetail }) {
  const now = useNow();
  const { tradeLabel, district, city, vehicle, plateMasked, offersCloseAt, openEnded, contact } = request;
  const state = QuoteRequestDetail.businessState(request, now);
  const isOwnOpen = QuoteRequestDetail.isOwnWindowOpen(request, now);
  const deadline = QuoteRequestDetail.ownDeadline(request);
  const place = joined([district, city], ', ');
  const othersHaveLonger = offersCloseAt && deadline && !offersCloseAt.equals(deadline);
  return (
    <Card padding={14}>
      <Text heading size={18} weight={800}>
        {tradeLabel ?? 'Teklif talebi'}
      </Text>
      <div className={classes.pills}>
        <QuoteChannelPill request={request} />
        <QuoteStatePill state={state} dataKey="quote-detail-state" />
        {deadline && isOwnOpen && !openEnded && COUNTS_DOWN.includes(state) && (
          <QuoteCountdownPill deadline={deadline} start={startOf(request)} />
        )}
        {openEnded && (
          <RvPill label="Süre yok" color={SignalColor.slate} icon={allInclusive} dataKey="quote-open-ended" />
        )}
      </div>
      {place && <InfoRow label="Konum" value={place} />}
      <InfoRow label="Araç" value={QuoteVehicle.title(vehicle) || '—'} />
      {plateMasked && <InfoRow label="Plaka" value={plateMasked} />}
      {deadline && (
        <InfoRow label={isOwnOpen ? 'Size ayrılan süre' : 'Size ayrılan süre bitti'} value={quoteSlotLabel(deadline)} />
      )}
      {othersHaveLonger && (
        <InfoRow
          label={QuoteRequestDetail.isWindowOpen(request, now) ? 'İhale sonu' : 'İhale bitti'}
          value={quoteSlotLabel(offersCloseAt)}
        />
      )}
      {openEnded && (
        <p className={classes.muted}>
          Müşteri yalnız size fiyat sordu; süre yok. Kabul edene ya da geri çekene dek açık kalır.
        </p>
      )}
      {!contact && <p className={classes.muted}>Tam plaka, teklifiniz kabul edilince açılır.</p>}
    </Card>
  );
}

const startOf = ({ offersCloseAt, tenderDurationMinutes: minutes }: QuoteRequestDetail) =>
  minutes === undefined ? undefined : offersCloseAt?.subtract({ minutes });
