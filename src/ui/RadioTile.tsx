/*
 * Puts a `Radio` first in a `ControlTile`; `enabled` goes to both, so that they agree.
 */
import { ControlTile, type ControlTileProps } from './ControlTile';
import { Radio } from './Radio';

interface RadioTileProps extends ControlTileProps {
  value: string | number;
}

/** One choice of the `RadioGroup` around it. */
export function RadioTile({ value, ...tile }: RadioTileProps) {
  return <ControlTile {...tile} control={<Radio value={value} enabled={tile.enabled} />} controlFirst />;
}
