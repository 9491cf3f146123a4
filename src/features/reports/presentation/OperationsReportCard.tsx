/*
 * Shows the workshop's averages for delivery, parts and tasks beside its counts of open and late
 * orders. Loaded passes the report on once it is there, and figuresOf turns it into rows of text.
 */
import speed from 'icon:speed';
import type { OperationsReport } from '~/domain/entities/OperationsReport';
import { Loaded } from '~/shared/widgets/Loaded';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { operationsReportProvider } from '../reportProviders';
import { type Figure, Figures } from './Figures';

/** How fast the work goes, and how much of it there is. */
export const OperationsReportCard = () => (
  <Loaded compact source={operationsReportProvider} placeholder={null} failedTitle="Operasyon raporu yüklenemedi">
    {(report) =>
      report && (
        <SectionCard title="Operasyon Raporu" icon={speed}>
          <Figures rows={figuresOf(report)} />
        </SectionCard>
      )
    }
  </Loaded>
);

/** A measured value keeps its decimal place: 26 hours are "26,0". */
const measured = (value: number) => (Number.isInteger(value) ? value.toFixed(1) : String(value)).replace('.', ',');

/**
 * A value that was not measured becomes a dash without its unit. Otherwise 26 hours written with
 * measured give "26,0 saat", while 45 minutes keep the plain form "45 dk".
 */
const inUnit = (value: number | undefined, unit: string, write: (value: number) => string = String) =>
  value === undefined ? '—' : `${write(value)} ${unit}`;

/**
 * Parking is told as a share only if the capacity is known: 7 vehicles on 12 places are "7/12",
 * and without a capacity "7 araç".
 */
function figuresOf(report: OperationsReport): Figure[] {
  const { parkingOccupied, parkingCapacity } = report;
  return [
    ['Ort. teslim süresi', inUnit(report.avgDeliveryHours, 'saat', measured)],
    ['Ort. parça bekleme', inUnit(report.avgPartWaitDays, 'gün', measured)],
    ['Ort. görev süresi', inUnit(report.avgTaskMinutes, 'dk')],
    ['Geciken iş emri', String(report.lateOrders)],
    ['Açık iş emri', String(report.openOrders)],
    ['Kabul formu kapsaması', `%${measured(report.checklistCoveragePercent)}`],
    [
      'Park doluluk',
      parkingCapacity === undefined ? `${parkingOccupied} araç` : `${parkingOccupied}/${parkingCapacity}`,
    ],
  ];
}
