/*
 * Lays out a single shared record: date, work done, status, then vehicle and mileage where known.
 * Rows without a value are left out, except the status, which falls back to a dash.
 */
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { SharedHistoryRecord } from '~/domain/entities/SharedHistoryRecord';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { RvPill } from '~/shared/widgets/RvPill';
import { Card } from '~/ui/Card';
import classes from './SharedRecordCard.module.css';

/**
 * A status that is not listed here shows as '-'.
 */
const STATUSES = new Map([
  ['delivered', 'Teslim edildi'],
  ['completed', 'Hazır'],
]);

/**
 * The texts also serve as React keys, so no two may be equal.
 */
const PRIVACY = ['İşletme adı ve tutar gösterilmez.', 'Kişisel müşteri bilgileri gizlenmiştir.'];

/** One job that another workshop did on a vehicle. */
export function SharedRecordCard({ record }: { record: SharedHistoryRecord }) {
  // Mileage is compared with `undefined` further down, so 0 still gets its row; an empty vehicle
  // label gets none.
  const { serviceDate, status, mileage } = record;
  const vehicle = SharedHistoryRecord.vehicleLabel(record);
  return (
    <Card padding={14}>
      <div className={classes.head}>
        <h3>Başka bir servis</h3>
        <span className={classes.date}>{FormatUtils.date(serviceDate)}</span>
      </div>
      <InfoRow label="Yapılan İşler" value={SharedHistoryRecord.workSummaryLabel(record)} />
      <InfoRow label="Durum" value={STATUSES.get(status) ?? '-'} />
      {vehicle && <InfoRow label="Araç" value={vehicle} />}
      {mileage !== undefined && <InfoRow label="Kilometre" value={FormatUtils.km(mileage)} />}
      <div className={classes.privacy}>
        {PRIVACY.map((label) => (
          <RvPill key={label} label={label} color={SignalColor.blue} />
        ))}
      </div>
    </Card>
  );
}
