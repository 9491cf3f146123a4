import { rvTokens } from '~/core/theme/RaveloTokens';
import type { JobInsight } from '~/domain/entities/JobInsight';
import classes from './JobInsightList.module.css';

const info = { label: 'Bilgi', color: rvTokens.textSecondary };

const tones = new Map([
  ['ok', { label: 'İyi', color: rvTokens.successText }],
  ['warn', { label: 'Dikkat', color: rvTokens.warningText }],
  ['bad', { label: 'Acil', color: rvTokens.dangerText }],
]);

interface JobInsightListProps {
  insights: readonly JobInsight[];
  dataKey?: string;
}

/** What the server advises, a box for each. */
export function JobInsightList({ insights, dataKey }: JobInsightListProps) {
  return (
    <ul className={classes.insights} data-key={dataKey}>
      {insights.map(({ tone, text }, i) => {
        const { label, color } = tones.get(tone) ?? info;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells two of them apart
          <li key={i} style={{ color }}>
            {label}: {text}
          </li>
        );
      })}
    </ul>
  );
}
