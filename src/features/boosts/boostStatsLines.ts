/*
 * Turns an ad's statistics into short lines in a fixed order: counts first, then the start of
 * measuring, then e-mails. The kind lets a caller style or key a line without reading its text.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { BoostPackage } from '~/domain/entities/BoostPackage';
import { BoostStats } from '~/domain/entities/BoostStats';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';

export type BoostStatsLineKind = 'counts' | 'since' | 'email';

interface BoostStatsLine {
  readonly kind: BoostStatsLineKind;
  readonly text: string;
}

/** Whom an ad has reached. `emailOffered`: campaigns go out by e-mail as well. */
export function boostStatsLines(
  { stats, boostType }: Pick<BusinessBoost, 'stats' | 'boostType'>,
  emailOffered: boolean,
): BoostStatsLine[] {
  // No statistics means no lines at all, which differs from statistics of zero.
  if (!stats) return [];
  const { impressions, clicks, since, emailsLabel } = stats;
  const isList = BoostStats.isList(stats);
  const shown = `${isList ? 'Liste gösterimi' : 'Gösterim'} ${FormatUtils.count(impressions)}`;
  const lines: BoostStatsLine[] = [{ kind: 'counts', text: `${shown} · Tıklama ${FormatUtils.count(clicks)}` }];
  // The start date is given for list impressions only, even if other measures carry one.
  if (isList && since) lines.push({ kind: 'since', text: `Ölçüm ${FormatUtils.dayMonthFrom(since)} beri` });
  if (emailOffered && BoostPackage.isCampaign({ boostType })) {
    // A campaign without an e-mail label says that none was sent, rather than leaving the line
    // out.
    lines.push({ kind: 'email', text: emailsLabel ? `E-posta: ${emailsLabel} gönderildi` : 'E-posta gönderilmedi' });
  }
  return lines;
}
