/*
 * Turns the answers of a job form into advice. Each answered field is looked up by its code in
 * `advisers`, and what these return is spread over three lists: sentences to show, work to ask the
 * customer about, and a plan of the same work.
 */
import type { FieldMap } from '../src/features/job_forms/catalog/fields.ts';

interface Advice {
  readonly tone?: 'ok' | 'warn' | 'bad' | 'info';
  readonly text?: string;
  /** What should be done about it. */
  readonly work?: string;
}

/**
 * The limit itself still passes: 2.9 gives advice, 3 gives none.
 */
const LEAST_BRAKE_MM = 3;

/**
 * `never` lets each adviser declare the type of answer that it expects. Nothing checks this at run
 * time.
 */
type Adviser = (answer: never, field: FieldMap) => Advice[];

/** By the code of a field what its answer means. */
const advisers: Record<string, Adviser> = {
  // A row without a measurement is taken to be at the limit, and so gives no advice.
  balata: (thickness: Record<string, number>, { rows = [] }) =>
    rows
      .filter(({ value }) => (thickness[value] ?? LEAST_BRAKE_MM) < LEAST_BRAKE_MM)
      .map(({ value, label }) => ({
        tone: 'bad',
        text: `${label} balatası ${thickness[value]} mm kalmış.`,
        work: `${label} balata değişimi`,
      })),
  hidrolik_nem: (percent: number) =>
    percent > 3 ? [{ tone: 'warn', text: 'Fren hidroliği nem almış.', work: 'Fren hidroliği değişimi' }] : [],
  soh: (percent: number) => (percent >= 80 ? [{ tone: 'ok', text: 'Akünün sağlığı yerinde.' }] : []),
  test_sonucu: (result: string) =>
    result === 'kirmizi' ? [{ tone: 'bad', text: 'Akü şarj tutmuyor.', work: 'Akü değişimi' }] : [],
  uyku_akimi: (milliamperes: number) =>
    milliamperes > 50 ? [{ tone: 'warn', text: 'Park hâlinde akü boşalıyor.', work: 'Kaçak akım onarımı' }] : [],
  kod_durumu: (status: string) =>
    status === 'aktif' ? [{ tone: 'info', text: 'Onarımdan sonra kodları silip yeniden tarayın.' }] : [],
  // Follows the order of the options, not of the answers. Without a text it adds work, but no
  // insight.
  degisecek_paneller: (panels: string[], { options = [] }) =>
    options.filter(({ value }) => panels.includes(value)).map(({ label }) => ({ work: `${label} değişimi` })),
};

/** What the server makes of a form: advice, what to ask the customer about, and the work that follows. */
export function adviceOn(answered: readonly FieldMap[], values: Readonly<Record<string, unknown>>) {
  // Codes without an adviser are skipped.
  const advice = answered.flatMap((field) => advisers[field.code]?.(values[field.code] as never, field) ?? []);
  const works = advice.flatMap(({ work }) => work ?? []);
  return {
    insights: advice.flatMap(({ tone, text }) => (text ? [{ tone, text }] : [])),
    approval_candidates: works.map((label, i) => ({ code: String(i), label, level: 'recommended' })),
    work_plan: works.map((label) => ({ label, quantity: 1 })),
  };
}
