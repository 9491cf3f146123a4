/*
 * Turns a verification and an availability, both optional, into a row of coloured pills, or into
 * nothing when no pill would appear. The time from useNow decides whether the availability still
 * counts, while the other pills depend on the verification and the compact flag.
 */
import badge from 'icon:badge';
import build from 'icon:build';
import call from 'icon:call';
import schedule from 'icon:schedule';
import verified from 'icon:verified';
import { useNow } from '~/core/data/useNow';
import { SignalColor } from '~/core/theme/SignalColor';
import { JobPoolAvailability } from '~/domain/entities/JobPoolAvailability';
import type { JobPoolVerification } from '~/domain/entities/JobPoolVerification';
import { RvPill } from '~/shared/widgets/RvPill';
import { Row } from '~/ui/Row';

interface JobPoolTrustBadgesProps {
  verification?: JobPoolVerification;
  availability?: JobPoolAvailability;
  /** Leaves out what was checked on paper only. */
  compact?: boolean;
}

/** Why another workshop can be trusted, and whether it has time. */
export function JobPoolTrustBadges({ verification, availability, compact = false }: JobPoolTrustBadgesProps) {
  const now = useNow();
  const { businessInfo, phone, trade, completedJobs = 0 } = verification ?? {};
  // An expired availability is treated like a missing one. Since undefined is ruled out here too,
  // the schedule pill can read availability without a check of its own.
  const isCurrent = availability !== undefined && !JobPoolAvailability.isExpired(availability, now);
  // Repeats the conditions of the pills below, so that no empty row is left behind. A new pill
  // needs its term here as well, or it stays hidden whenever it is the only one. With compact set
  // and only trade verified, the result is null.
  if (!isCurrent && completedJobs <= 0 && !phone && (compact || !(businessInfo || trade))) return null;
  return (
    <Row gap="4px 6px">
      {isCurrent && (
        <RvPill
          label={JobPoolAvailability.labelTr(availability)}
          icon={schedule}
          color={availability.status === 'busy' ? SignalColor.red : SignalColor.green}
        />
      )}
      {completedJobs > 0 && <RvPill label={`${completedJobs} havuz işi`} icon={verified} color={SignalColor.blue} />}
      {phone && <RvPill label="Telefon doğrulandı" icon={call} color={SignalColor.green} />}
      {!compact && businessInfo && <RvPill label="İşletme bilgisi doğrulandı" icon={badge} color={SignalColor.blue} />}
      {!compact && trade && <RvPill label="Meslek doğrulandı" icon={build} color={SignalColor.blue} />}
    </Row>
  );
}
