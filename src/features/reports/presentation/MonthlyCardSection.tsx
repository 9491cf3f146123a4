/*
 * Shows the month's report card: revenue, a headline, some figures, the most frequent jobs and a
 * six-month trend. Loaded watches the provider and passes the card on to Month, which lays it out.
 * While it loads nothing takes its place, and a loaded value without a card draws nothing either.
 */
import badge from 'icon:badge';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { MonthlyCard } from '~/domain/entities/MonthlyCard';
import { Loaded } from '~/shared/widgets/Loaded';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { monthlyCardProvider } from '../reportProviders';
import { type Figure, Figures } from './Figures';
import classes from './MonthlyCardSection.module.css';
import { TrendBars } from './TrendBars';

/** How the month went. */
export const MonthlyCardSection = () => (
  <Loaded compact source={monthlyCardProvider} placeholder={null} failedTitle="Ayın karnesi yüklenemedi">
    {(card) => card && <Month card={card} />}
  </Loaded>
);

/**
 * The headings for jobs and trend come and go with their lists, so an empty list leaves no heading
 * behind.
 */
function Month({ card }: { card: MonthlyCard }) {
  const { month, revenue, headline, topJobs, trend6m } = card;
  return (
    <SectionCard title={`Ayın Karnesi — ${FormatUtils.monthLabel(month)}`} icon={badge}>
      <p className={classes.plaque}>
        <span>Bu ayın cirosu</span>
        <strong>{FormatUtils.tl(revenue)}</strong>
      </p>
      <p className={classes.headline}>{headline}</p>
      <Figures rows={figuresOf(card)} />
      {topJobs.length > 0 && (
        <>
          <h3 className={classes.heading}>En çok yapılan işler</h3>
          <Figures rows={topJobs.map(({ title, count }) => [title, `${count} kez`])} />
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

/**
 * The row of profile views appears only if the card has that number. A count of 0 is still shown,
 * as it differs from one that is not given.
 */
function figuresOf(card: MonthlyCard): Figure[] {
  const views: Figure[] = card.profileViews === undefined ? [] : [['Vitrin görüntülenme', String(card.profileViews)]];
  return [
    ['Araç girişi', String(card.vehiclesIn)],
    ['Hatırlatma yapılan', `${card.customersRecalled} müşteri`],
    ['Bekleyen alacak', FormatUtils.tl(card.outstandingReceivables)],
    ['Kazanılan puan', String(card.pointsEarned)],
    ...views,
  ];
}
