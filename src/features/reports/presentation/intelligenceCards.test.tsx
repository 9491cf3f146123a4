/*
 * Renders the monthly card and the operations report with made-up data and reads the result from
 * the page. The providers are overridden with values that count as loaded, so the repository is
 * not asked. The JSON still goes through the entities' own fromJson, so the tests cover parsing as
 * well as display.
 */
import { expect, test } from 'vitest';
import { Container, ContainerContext, override } from '~/core/container';
import { MonthlyCard } from '~/domain/entities/MonthlyCard';
import { OperationsReport } from '~/domain/entities/OperationsReport';
import { renderInApp } from '~/testing/renderInApp';
import { monthlyCardProvider, operationsReportProvider } from '../reportProviders';
import { MonthlyCardSection } from './MonthlyCardSection';
import { OperationsReportCard } from './OperationsReportCard';

/**
 * The state of a provider that has finished loading without an error.
 */
const loaded = <T,>(value: T) => ({ value, hasValue: true, error: undefined, loading: false });

async function show(card: object, report: object) {
  const overrides = [
    override(monthlyCardProvider, () => loaded(MonthlyCard.fromJson({ ...card }))),
    override(operationsReportProvider, () => loaded(OperationsReport.fromJson({ ...report }))),
  ];
  const { screen } = await renderInApp(
    <ContainerContext value={new Container({ overrides })}>
      <MonthlyCardSection />
      <OperationsReportCard />
    </ContainerContext>,
  );
  return screen.container;
}

test('figures that are not known are left out or dashed; a zero is a figure', async () => {
  const text = (await show({}, {})).textContent;
  for (const part of ['Vitrin', 'En çok', 'Trendi']) expect(text).not.toContain(part);
  // With an empty report the three durations are unknown and dashed, while coverage and parking
  // come out as zero.
  expect(text).toMatch(/teslim süresi—.*bekleme—.*görev süresi—.*kapsaması%0,0Park doluluk0 araç$/);

  const card = { month: '2025-03', profile_views: 0, top_jobs: [{ title: 'Balata', count: 3 }] };
  // A wait of '0' sent as text still reads as 0,0 days, and a known capacity turns the parking
  // figure into 4/9.
  const report = { avg_delivery_hours: 26, avg_part_wait_days: '0', parking: { occupied: 4, capacity: 9 } };
  const known = (await show(card, report)).textContent;
  expect(known).toMatch(/^Ayın Karnesi — Mart 2025.*görüntülenme0En çok yapılan işlerBalata3 kez/);
  expect(known).toMatch(/teslim süresi26,0 saat.*bekleme0,0 gün.*doluluk4\/9$/);
});

test('the best month has the highest bar, and one without revenue still a bar', async () => {
  // The best month is 1000, so 500 gives 4 + 0.5 × 58 = 33 pixels and 1000 gives 62. The negative
  // month is held at zero and keeps the least height of 4.
  const trend_6m = [0, 500, 1000, -200].map((revenue, i) => ({ month: `2025-0${i + 1}`, revenue }));
  const bars = [...(await show({ trend_6m }, {})).querySelectorAll('li')];
  expect(bars.map((bar) => [bar.textContent, bar.querySelector('span')!.offsetHeight])).toEqual([
    ['Oca', 4],
    ['Şub', 33],
    ['Mar', 62],
    ['Nis', 4],
  ]);
});
