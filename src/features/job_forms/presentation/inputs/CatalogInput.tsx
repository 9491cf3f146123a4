import tireRepair from 'icon:tire_repair';
import { useEffect, useState } from 'react';
import { useController } from '~/core/container';
import { isObject, text } from '~/core/utils/json';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { CatalogSearch } from '../../CatalogSearch';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import classes from './inputs.module.css';

const MOST_CHARACTERS = 191;
const TIRE_SIZES = ['175/65 R14', '185/65 R15', '195/65 R15', '205/55 R16', '215/55 R17', '225/45 R17'];

/** A text, or something that the catalogue has under that name. */
export function CatalogInput({ field, answer, onChanged, onSearchCatalog }: FieldInputProps) {
  const { catalog } = field;
  const controller = useTextController(text(isObject(answer) ? answer.text : answer));
  const typed = useController(controller);
  const [search] = useState(() => new CatalogSearch((query) => onSearchCatalog(catalog!, query)));
  const suggestions = useController(search);
  useEffect(() => () => search.cancel(), [search]);

  const take = (words: string) => {
    onChanged({ catalog_item_id: null, text: words });
    if (catalog) search.find(words);
  };
  const takeSize = (size: string) => {
    controller.enter(size);
    take(size);
  };
  const choose = ({ id, label }: { id: number; label: string }) => {
    controller.enter(label);
    onChanged({ catalog_item_id: id, text: label });
    search.clear();
  };

  const isTire = catalog === 'tire';
  const sizes = isTire && suggestions.length === 0 && !typed.trim() ? TIRE_SIZES : [];
  return (
    <>
      <TextField controller={controller} label={fieldLabel(field)} maxLength={MOST_CHARACTERS} onChanged={take} />
      <Chips>
        {suggestions.map((suggestion) => (
          <Chip
            key={suggestion.id}
            label={suggestion.label}
            onTap={() => choose(suggestion)}
            dataKey={`catalog-chip-${suggestion.id}`}
          />
        ))}
        {sizes.map((size) => (
          <Chip key={size} icon={tireRepair} label={size} onTap={() => takeSize(size)} dataKey={`tire-size-${size}`} />
        ))}
      </Chips>
      {isTire && suggestions.length > 0 && (
        <p className={classes.note} data-key="tire-catalog-note">
          Marka adları tescilli sahiplerine aittir; bilgiler yalnız tanımlama amaçlıdır.
        </p>
      )}
    </>
  );
}
