import chevronRight from 'icon:chevron_right';
import type { ReactNode } from 'react';
import { accentText } from '~/core/theme/accentText';
import type { AccentColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';

interface TintedTileProps {
  icon: string;
  color: AccentColor;
  /** How strong the ground takes the colour, from 0 to 1. */
  tint: number;
  title: ReactNode;
  subtitle?: string;
  /** In place of the arrow. */
  trailing?: ReactNode;
  onTap?: () => void;
  dataKey?: string;
}

/** One line that matters today, with the page behind it. */
export function TintedTile({ icon, color, tint, title, subtitle, trailing, onTap, dataKey }: TintedTileProps) {
  return (
    <Card color={tintedCard(color, tint)} dataKey={dataKey}>
      <ListTile
        icon={<Icon path={icon} color={accentText(color)} />}
        title={title}
        subtitle={subtitle}
        trailing={trailing ?? <Icon path={chevronRight} />}
        onTap={onTap}
      />
    </Card>
  );
}
