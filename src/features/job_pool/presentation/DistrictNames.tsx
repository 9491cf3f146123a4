/*
 * Lets district names be typed in one at a time and shows the chosen ones as chips that can be
 * removed. The list belongs to the caller: only the text being typed is kept here, and each change
 * goes out through onAdded or onRemoved.
 */
import addCircle from 'icon:add_circle';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { TextField } from '~/ui/TextField';
import classes from './JobPool.module.css';

interface DistrictNamesProps {
  /**
   * The names also serve as keys of the chips, so each should occur only once.
   */
  names: readonly string[];
  onAdded: (name: string) => void;
  onRemoved: (name: string) => void;
}

/** Where the server has no list of districts, their names are typed. */
export function DistrictNames({ names, onAdded, onRemoved }: DistrictNamesProps) {
  const typed = useTextController();
  const add = () => {
    // Spaces alone count as nothing: the text then stays and onAdded is not called.
    const name = typed.text.trim();
    if (!name) return;
    onAdded(name);
    typed.text = '';
  };
  return (
    <>
      <div className={classes.adding}>
        <TextField controller={typed} label="İlçe ekle" autoCapitalize="words" dataKey="district-free-text" />
        <IconButton icon={addCircle} tooltip="Bölgeyi ekle" onPressed={add} dataKey="district-free-add" />
      </div>
      <Chips>
        {names.map((name) => (
          <Chip key={name} label={name} onDeleted={() => onRemoved(name)} deleteTooltip={`${name}: kaldır`} />
        ))}
      </Chips>
    </>
  );
}
