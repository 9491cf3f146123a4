import type { CSSProperties } from 'react';
import { accentText } from '~/core/theme/accentText';
import type { AccentColor } from '~/core/theme/SignalColor';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import classes from './StatCard.module.css';

interface StatCardProps {
  title: string;
  value: string;
  icon: string;
  color: AccentColor;
}

/** One large figure. In a narrow place its digits shrink. */
export function StatCard({ title, value, icon, color }: StatCardProps) {
  return (
    <Card padding={12}>
      <Icon path={icon} size={22} color={color} />
      <div className={classes.place}>
        <p className={classes.value} style={{ color: accentText(color), '--letters': value.length } as CSSProperties}>
          {value}
        </p>
      </div>
      <p className={classes.title}>{title}</p>
    </Card>
  );
}
