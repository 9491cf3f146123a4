import badge from 'icon:badge';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { MonthlyCard } from '~/domain/entities/MonthlyCard';
import { monthlyCardProvider } from '~/features/providers/reports';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import classes from './MonthlyCardSection.module.css';
import { TrendBars } from './TrendBars';

/** How the month went. Nothing at all while that is not known. */
export function MonthlyCardSection() {
  const { value: card } = useWatch(monthlyCardProvider);
  if (!card) return null;
  const { month, revenue, headline, topJobs, trend6m } = card;
  return (
    <SectionCard title={`Ayın Karnesi — ${FormatUtils.monthLabel(month)}`} icon={badge}>
      <p className={classes.plaque}>
        <span>Bu ayın cirosu</span>
        <strong>{FormatUtils.tl(revenue)}</strong>
      </p>
      <p className={classes.headline}>{headline}</p>
      <Rows rows={figuresOf(card)} />
      {topJobs.length > 0 && (
        <>
          <h3 className={classes.heading}>En çok yapılan işler</h3>
          <Rows rows={topJobs.map(({ title, count }) => [title, `${count} kez`])} />
        </>
      )}
      {trend6m.length > 0 && (
        <>
          <h3 className={classes.heading}>6 Aylık Ciro Trendi</h3>
          <TrendBars points={trend6m} />
        </>
      )}
    </SectionCard>
  );
}

type Row = readonly [label: string, value: string];

function figuresOf(card: MonthlyCard): Row[] {
  const views: Row[] = card.profileViews === undefined ? [] : [['Vitrin görüntülenme', String(card.profileViews)]];
  return [
    ['Araç girişi', String(card.vehiclesIn)],
    ['Hatırlatma yapılan', `${card.customersRecalled} müşteri`],
    ['Bekleyen alacak', FormatUtils.tl(card.outstandingReceivables)],
    ['Kazanılan puan', String(card.pointsEarned)],
    ...views,
  ];
}

function Rows({ rows }: { rows: readonly Row[] }) {
  return rows.map(([label, value], i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two jobs may have one name
    <InfoRow numeric key={i} label={label} value={value} valueColor={rvTokens.textPrimary} />
  ));
}
