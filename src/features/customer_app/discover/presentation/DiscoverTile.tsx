import type { ReactNode } from 'react';
import type { AccentColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { Card } from '~/ui/Card';

interface DiscoverTileProps {
  color: AccentColor;
  /** How much of the colour, from 0 to 1, its ground and its border have. */
  tint: number;
  border: number;
  onTap: () => void;
  children: ReactNode;
}

export const DiscoverTile = ({ color, tint, border, onTap, children }: DiscoverTileProps) => (
  <Card
    color={tintedCard(color, tint)}
    borderColor={`color-mix(in srgb, ${color} ${border * 100}%, transparent)`}
    onTap={onTap}
  >
    {children}
  </Card>
);
