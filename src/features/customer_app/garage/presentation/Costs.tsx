/*
 * Lays out a loaded cost report from the whole down to the single job: totals, years, workshops,
 * jobs. The report's totals are passed on to the years and workshops as well, since their share
 * bars measure against them. Wording of sums and entries comes from the shared text helpers, so a
 * missing amount reads alike in the lists.
 */
import storefront from 'icon:storefront';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { monthName } from '~/core/utils/FormatUtils';
import { tlAmount } from '~/core/utils/tlAmount';
import type { CostEntry, CostReport, CostSum } from '~/domain/entities/CostReport';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { entryLine, sumLine, totalLine } from '../costTexts';
import costs from './costs.module.css';
import { GarageSection } from './GarageSection';
import classes from './garage.module.css';
import { MonthBars } from './MonthBars';
import { ShareBar } from './ShareBar';

/** What a vehicle's jobs have cost: in all, by year, by workshop and each. */
export function Costs({ report }: { report: CostReport }) {
  // Nothing here checks for a report without jobs; `Report` shows `NoJobs` instead when the total
  // count is 0.
  return (
    <>
      <CostTotals totals={report.totals} />
      <YearCosts report={report} />
      <BusinessCosts report={report} />
      <JobCosts entries={report.entries} />
    </>
  );
}

/**
 * A missing amount is said in words rather than shown as zero, and `totalLine` adds what is paid
 * and what is still open.
 */
function CostTotals({ totals }: { totals: CostSum }) {
  return (
    <Card padding={16} dataKey="cost-totals">
      <Text color={rvTokens.textSecondary}>Toplam servis masrafı</Text>
      <p className={costs.total}>{tlAmount(totals.amount) ?? 'Tutar yok'}</p>
      <p>{totalLine(totals)}</p>
    </Card>
  );
}

/**
 * Two scales meet in a card: `ShareBar` compares the year with the totals, `MonthBars` compares
 * its months with those of all `years`. A year of 1000 out of 1250.5 fills about 80% of its share
 * bar, though its dearest month may reach full height. Jobs without a year are gathered under
 * "Tarihsiz", with "none" in the key.
 */
function YearCosts({ report: { totals, years } }: { report: CostReport }) {
  return (
    <GarageSection title="Yıllara göre">
      {years.map((year) => (
        <Card key={year.year ?? 'none'} padding={16} dataKey={`cost-year-${year.year ?? 'none'}`}>
          <Stack gap={4}>
            <Text weight={800}>{year.year ?? 'Tarihsiz'}</Text>
            <p>{sumLine(year.sum)}</p>
            <ShareBar part={year.sum} whole={totals} />
            <MonthBars year={year} years={years} />
            {year.months.map(({ month, sum }) => (
              <Text key={month} color={rvTokens.textSecondary}>
                {monthName(month)}: {sumLine(sum)}
              </Text>
            ))}
          </Stack>
        </Card>
      ))}
    </GarageSection>
  );
}

/**
 * The default name steps in for an undefined one. Shares are taken of the report's totals, not of
 * the largest workshop.
 */
function BusinessCosts({ report: { totals, businesses } }: { report: CostReport }) {
  return (
    <GarageSection title="İşletmelere göre">
      {businesses.map(({ name = 'Servis', sum }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two workshops may have the same name
        <Card key={place}>
          <ListTile
            icon={storefront}
            title={name}
            subtitle={
              <>
                {sumLine(sum)}
                <ShareBar part={sum} whole={totals} />
              </>
            }
          />
        </Card>
      ))}
    </GarageSection>
  );
}

/**
 * Keeps the order in which the report lists its jobs.
 */
function JobCosts({ entries }: { entries: readonly CostEntry[] }) {
  return (
    <GarageSection title="Bütün işler">
      {entries.map((entry, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a job has no id here, and keeps nothing
        <Card key={place}>
          <ListTile
            title={<span className={classes.name}>{entry.businessName ?? 'Servis'}</span>}
            subtitle={entryLine(entry)}
          />
        </Card>
      ))}
    </GarageSection>
  );
}
