/*
 * Sets a switch into a tile as its control. The switch takes its name and its enabled state from
 * the tile's own props.
 */
import { ControlTile, type ControlTileProps, nameOf } from './ControlTile';
import { Switch } from './Switch';

interface SwitchTileProps extends ControlTileProps {
  value: boolean;
  onChanged?: (value: boolean) => void;
}

export function SwitchTile({ value, onChanged, ...tile }: SwitchTileProps) {
  return (
    <ControlTile
      {...tile}
      control={<Switch name={nameOf(tile)} value={value} onChanged={onChanged} enabled={tile.enabled} />}
    />
  );
}
