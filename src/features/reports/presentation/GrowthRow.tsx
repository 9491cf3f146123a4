/*
 * Sets an amount beside its change from the month before, with the wording and colour of that
 * change decided by growth.
 */
import { accentText } from '~/core/theme/accentText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { growth } from '../growth';
import classes from './MonthlyCollections.module.css';

interface GrowthRowProps {
  label: string;
  current: number | undefined;
  previous: number | undefined;
}

/** An amount of this month, and how it compares with the one before. */
export function GrowthRow({ label, current, previous }: GrowthRowProps) {
  // The label is renamed because the row has one of its own. If either amount is undefined, the
  // change reads "—".
  const { label: difference, color } = growth(current, previous);
  return (
    <RvSplitWrap>
      <span className={classes.growthLabel}>{label}</span>
      <div className={classes.growth}>
        <strong>{FormatUtils.tl(current)}</strong>
        <span style={{ color: accentText(color) }}>{difference}</span>
      </div>
    </RvSplitWrap>
  );
}
