import { ControlTile, type ControlTileProps } from './ControlTile';
import { Switch } from './Switch';

interface SwitchTileProps extends ControlTileProps {
  value: boolean;
  onChanged?: (value: boolean) => void;
}

export function SwitchTile({ value, onChanged, ...tile }: SwitchTileProps) {
  return <ControlTile {...tile} control={<Switch value={value} onChanged={onChanged} enabled={tile.enabled} />} />;
}
