/*
 * Shows the shared record with one partner in a sheet: jobs sent, received and completed, then the
 * trust badges. The sheet opens at once and watches the provider for this partner; until a value
 * is there it has a general title and a progress sign, or the error in words. Metrics draws only a
 * value that has arrived, so it need not deal with loading.
 */
import { useWatch } from '~/core/container';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { formatMinutesShort } from '~/core/utils/formatMinutesShort';
import { joined } from '~/core/utils/joined';
import type { JobPoolPartnerMetrics } from '~/domain/entities/JobPoolPartnerMetrics';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { CentredProgress } from '~/ui/CentredProgress';
import { Note } from '~/ui/Note';
import { jobPoolPartnerMetricsProvider } from '../jobPoolProviders';
import classes from './JobPool.module.css';
import { JobPoolTrustBadges } from './JobPoolTrustBadges';

/** How the work with one partner has gone so far. */
export function JobPoolPartnerMetricsSheet({ businessId }: { businessId: string }) {
  // A value goes before an error: if both are there, the figures are shown and the error is not.
  // The error text appears only when there is nothing else to show.
  const { value, error } = useWatch(jobPoolPartnerMetricsProvider(businessId));
  return (
    <AppSheetBody title={value?.name ?? 'Ortak iş sayacı'}>
      <div className={classes.form}>
        {value && <Metrics metrics={value} />}
        {!value && (error ? <p>Bilgi alınamadı. {errorText(error)}</p> : <CentredProgress />)}
      </div>
    </AppSheetBody>
  );
}

function Metrics({ metrics }: { metrics: JobPoolPartnerMetrics }) {
  // The average is compared with undefined, so 0 minutes still gets its row, while a partner
  // without an average gets none. The counts always have a row, also at 0.
  const { district, city, avgResponseMinutes, lastWorkedAt, verification, availability } = metrics;
  return (
    <>
      <div>
        <Note>{joined([district, city], ' / ')}</Note>
        <Note>Bu sayaç yalnız siz ve bu işletme tarafından görülür.</Note>
      </div>
      <div>
        <InfoRow numeric label="Gönderdiğiniz iş" value={String(metrics.sentJobs)} />
        <InfoRow numeric label="Aldığınız iş" value={String(metrics.receivedJobs)} />
        <InfoRow numeric label="Birlikte tamamlanan" value={String(metrics.completedTogether)} />
        {avgResponseMinutes !== undefined && (
          <InfoRow numeric label="Ortalama teklif süresi" value={formatMinutesShort(avgResponseMinutes)} />
        )}
        {lastWorkedAt && <InfoRow numeric label="Son çalışma" value={FormatUtils.date(lastWorkedAt)} />}
      </div>
      <JobPoolTrustBadges verification={verification} availability={availability} />
    </>
  );
}
