/*
 * Shows a past ad as a list tile with its icon, package name and a few lines of text. The lines
 * are a summary from recentBoostLine followed by the statistics, for which emailOffered is passed
 * along.
 */
import { useNow } from '~/core/data/useNow';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { boostStatsLines } from '../boostStatsLines';
import { boostTypeIcon } from '../boostTypeIcon';
import { recentBoostLine } from '../recentBoostLine';
import classes from './Boosts.module.css';

interface RecentBoostTileProps {
  boost: BusinessBoost;
  /** Campaigns go out by e-mail as well. */
  emailOffered: boolean;
}

/** An ad that has ended. */
export function RecentBoostTile({ boost, emailOffered }: RecentBoostTileProps) {
  // The summary comes first, so there is one line even without statistics. The lines are joined
  // with newlines, which HTML folds into spaces by default, so the breaks depend on the styling of
  // classes.lines.
  const lines = [recentBoostLine(boost, useNow()), ...boostStatsLines(boost, emailOffered).map(({ text }) => text)];
  return (
    <Card dataKey={`recent-boost-${boost.id}`}>
      <ListTile
        icon={<Icon path={boostTypeIcon(boost.boostType)} color={rvTokens.textMuted} />}
        title={boost.packageName}
        subtitle={
          <span className={classes.lines} data-key={`recent-boost-lines-${boost.id}`}>
            {lines.join('\n')}
          </span>
        }
      />
    </Card>
  );
}
