/*
 * Turns a lead into pairs of label and text for display. Every line is first written down with a
 * value that may be missing, and those without one are dropped at the end, so the order of the
 * list is the order on the screen.
 */
import { joined } from '~/core/utils/joined';
import { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { budgetBands, kmBands, labelIn, vehicleStatuses } from './leadOptions';

type Fact = readonly [label: string, value: string];

/** What is known of a lead, line by line. */
export function leadFacts(lead: JobPoolLead): Fact[] {
  // The brand decides about the vehicle line: model and year alone do not make one.
  const { brand, model, year, city, district, posterName, posterDistrict } = lead;
  const facts: (readonly [string, string | undefined])[] = [
    ['Durum', JobPoolLead.statusTr(lead)],
    ['Meslek', lead.tradeLabel],
    ['Aciliyet', JobPoolLead.urgencyTr(lead)],
    ['Araç durumu', labelIn(vehicleStatuses, lead.vehicleStatus)],
    ['Araç', brand && joined([brand, model, year], ' ')],
    ['Km', labelIn(kmBands, lead.kmBand)],
    ['Bütçe', labelIn(budgetBands, lead.budgetBand)],
    ['Konum', joined([district, city], ' / ')],
    ['Mesafe', JobPoolLead.distanceHintTr(lead)],
    ['İlan sahibi', joined([posterName, posterDistrict], ' • ')],
    ['Plaka', lead.plateDisplay],
    ['Teklif sayısı', String(lead.offerCount)],
  ];
  // Drops undefined and empty texts alike. The offer count was made a string before, so a count of
  // zero stays as "0", which is truthy.
  return facts.filter((fact): fact is Fact => Boolean(fact[1]));
}
