import { useDeferredValue } from 'react';
import { parseInteger } from '~/core/utils/json';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { PhotoContent } from '~/features/photos/presentation/PhotoContent';
import { Row } from '~/ui/Row';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import classes from './inputs.module.css';

const NONE: readonly VehiclePhoto[] = [];

/** Chooses among the photos that the order has already. */
export function PhotoInput({ field, answer, onChanged, photos }: FieldInputProps) {
  const most = field.maxPhotos ?? 1;
  // An order may have hundreds, and a form several of these fields: the page is there before they are.
  const drawn = useDeferredValue(photos, NONE);
  const numbered = drawn.map((photo) => ({ photo, id: parseInteger(photo.id) }));
  // One that has been deleted meanwhile has no tile to be taken back by, and would keep its place for good.
  const chosen = Array.isArray(answer) ? answer.filter((id) => numbered.some((one) => one.id === id)) : [];
  const toggle = (id: number) =>
    onChanged(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]);
  return (
    <>
      <p className={classes.label}>{fieldLabel(field)}</p>
      {photos.length === 0 && <p>İsteğe bağlı. İş emrine fotoğraf ekleyince buradan seçebilirsiniz.</p>}
      <Row>
        {numbered.map(({ photo, id }) => {
          const selected = chosen.includes(id);
          return (
            <PhotoPick
              key={photo.id}
              photo={photo}
              selected={selected}
              enabled={selected || chosen.length < most}
              onTap={() => id !== undefined && toggle(id)}
            />
          );
        })}
      </Row>
      <p className={classes.note}>En çok {most} fotoğraf · isteğe bağlı</p>
    </>
  );
}

interface PhotoPickProps {
  photo: VehiclePhoto;
  selected: boolean;
  enabled: boolean;
  onTap: () => void;
}

function PhotoPick({ photo, selected, enabled, onTap }: PhotoPickProps) {
  return (
    <button
      type="button"
      className={classes.photo}
      disabled={!enabled}
      aria-pressed={selected}
      aria-label={`Fotoğraf: ${PhotoCategory[photo.category].label}`}
      onClick={onTap}
    >
      <PhotoContent photo={photo} fit="cover" thumbnail />
    </button>
  );
}
