import { Checkbox } from './Checkbox';
import { ControlTile, type ControlTileProps, nameOf } from './ControlTile';

interface CheckboxTileProps extends ControlTileProps {
  value: boolean;
  onChanged?: (value: boolean) => void;
}

export function CheckboxTile({ value, onChanged, ...tile }: CheckboxTileProps) {
  const box = <Checkbox name={nameOf(tile)} value={value} onChanged={onChanged} enabled={tile.enabled} />;
  return <ControlTile {...tile} control={box} controlFirst />;
}
