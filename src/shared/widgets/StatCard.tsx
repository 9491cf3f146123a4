/*
 * Shows a figure with its icon and title, and small bars when there is a course to draw. `hasBars`
 * decides that once, and the bars, their caption and the spoken history all follow from it. It
 * hangs on the component, so that others can ask the same question beforehand.
 */
import type { CSSProperties } from 'react';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { AccentColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { joined } from '~/core/utils/joined';
import { lowerTurkish } from '~/core/utils/turkish';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { PressableScale } from '~/ui/PressableScale';
import { MiniBars } from './MiniBars';
import classes from './StatCard.module.css';

interface StatCardProps {
  title: string;
  value: string;
  icon: string;
  color: AccentColor;
  onTap?: () => void;
  /** How the figure came about, such as one number a week. */
  bars?: readonly number[];
  barsCaption?: string;
  /** Makes it stand out among others. */
  highlighted?: boolean;
  dataKey?: string;
}

/** One large figure. In a narrow place its digits shrink. */
export function StatCard({ title, value, icon, color, onTap, bars, barsCaption, highlighted, dataKey }: StatCardProps) {
  const drawn = StatCard.hasBars(bars) ? bars : undefined;
  // The course in words: [0, 2, 4.4, 0] under 'Gelen İş' becomes 'gelen iş: 0, 2, 4, 0'. Without a
  // caption it is left out, though the bars are still drawn.
  const history = drawn && barsCaption && `${lowerTurkish(barsCaption)}: ${drawn.map(Math.round).join(', ')}`;
  // The content is one image to screen readers, so its label must carry all that is to be heard.
  // `--letters` gives the stylesheet the length of the value, 2 for '17'.
  const card = (
    <Card
      padding={12}
      color={highlighted ? tintedCard(rvTokens.accent, 0.07) : undefined}
      borderColor={highlighted ? tintedCard(rvTokens.accent, 0.6) : undefined}
      dataKey={dataKey}
    >
      <div className={classes.content} role="img" aria-label={joined([`${title}: ${value}`, history], ', ')}>
        <div className={classes.top} style={{ '--letters': value.length } as CSSProperties}>
          <Icon path={icon} size={22} color={color} />
          <div className={classes.place}>
            <p className={classes.value} style={{ color: accentText(color) }}>
              {value}
            </p>
          </div>
        </div>
        {drawn && <MiniBars values={drawn} color={color} />}
        {drawn && barsCaption && <p className={classes.caption}>{barsCaption}</p>}
        <p className={classes.title}>{title}</p>
      </div>
    </Card>
  );
  // Only a card that leads somewhere becomes pressable; otherwise it is returned bare.
  return onTap ? <PressableScale onTap={onTap}>{card}</PressableScale> : card;
}

/** Whether there is a course to draw: nothing at all, or a single value, shows none. */
StatCard.hasBars = (bars?: readonly number[]): bars is readonly number[] =>
  bars !== undefined && bars.length > 1 && bars.some((value) => value > 0);
