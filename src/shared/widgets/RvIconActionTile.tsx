import type { CSSProperties } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { AccentColor } from '~/core/theme/SignalColor';
import { Icon } from '~/ui/Icon';
import { PressableScale } from '~/ui/PressableScale';
import classes from './RvIconActionTile.module.css';

interface RvIconActionTileProps {
  icon: string;
  label: string;
  onTap: () => void;
  color?: AccentColor;
  iconSize?: number;
  dataKey?: string;
}

/** A tile of an `RvActionGrid`. Its label is made as small as its longest word needs. */
export function RvIconActionTile({
  icon,
  label,
  onTap,
  color = rvTokens.accent,
  iconSize = 22,
  dataKey,
}: RvIconActionTileProps) {
  return (
    <PressableScale onTap={onTap} label={label} dataKey={dataKey}>
      <div className={classes.tile}>
        <Icon path={icon} size={iconSize} color={color} />
        <span className={classes.label} style={{ '--longest-word': longestWord(label) } as CSSProperties}>
          {label}
        </span>
      </div>
    </PressableScale>
  );
}

const pen = new OffscreenCanvas(0, 0).getContext('2d')!;

/** The width of the longest word in em, so that it holds for every text size. */
function longestWord(label: string): number {
  pen.font = '700 100px system-ui, sans-serif';
  return Math.max(...label.split(/\s+/).map((word) => pen.measureText(word).width)) / 100;
}
