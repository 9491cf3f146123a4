import type { CSSProperties } from 'react';
import { accentText } from '~/core/theme/accentText';
import type { AccentColor } from '~/core/theme/SignalColor';
import { textOn } from '~/core/theme/textOn';
import { Icon } from '~/ui/Icon';
import classes from './RvPill.module.css';

/** How bright a ground is that takes dark letters: all signal colours have white ones. */
const BRIGHT = 0.55;

interface RvPillProps {
  label: string;
  color: AccentColor;
  icon?: string;
  /** Fills the pill with the colour instead of tinting it. */
  solid?: boolean;
  dataKey?: string;
}

export function RvPill({ label, color, icon, solid = false, dataKey }: RvPillProps) {
  const text = solid ? textOn(color, BRIGHT) : accentText(color);
  return (
    <span
      className={solid ? classes.solid : classes.pill}
      style={{ '--color': color, '--text': text } as CSSProperties}
      data-key={dataKey}
    >
      {icon && <Icon path={icon} size={12} />}
      <span>{label}</span>
    </span>
  );
}
