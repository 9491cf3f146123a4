import { rvTokens } from '~/core/theme/RaveloTokens';
import { InfoRow } from '~/shared/widgets/InfoRow';

export type Figure = readonly [label: string, value: string];

/** Rows of a report, their values below each other. */
export function Figures({ rows }: { rows: readonly Figure[] }) {
  return rows.map(([label, value], i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two jobs may have one name
    <InfoRow numeric key={i} label={label} value={value} valueColor={rvTokens.textPrimary} />
  ));
}
