import { rvTokens } from '~/core/theme/RaveloTokens';
import { clamp } from '~/core/utils/clamp';
import { ProgressRing } from '~/ui/ProgressRing';
import classes from './SetupProgressRing.module.css';

/** How much of the setup is done, at a glance: the title beside it says so in words. */
export function SetupProgressRing({ done, total }: { done: number; total: number }) {
  const count = `${done}/${total}`;
  return (
    <div className={classes.ring} aria-hidden data-key="setup-progress-ring">
      <ProgressRing
        value={total === 0 ? 0 : clamp(done / total, 0, 1)}
        size={40}
        color={done < total ? rvTokens.accent : rvTokens.successText}
        track={rvTokens.border}
      />
      <span style={{ fontSize: `min(0.8125rem, ${50 / count.length}px)` }}>{count}</span>
    </div>
  );
}
