import graphicEq from 'icon:graphic_eq';
import mic from 'icon:mic';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import classes from './inputs.module.css';

export function AudioInput({ field, answer, onChanged, onRecordAudio }: FieldInputProps) {
  const { code } = field;
  const isThere = Array.isArray(answer) && answer.length > 0;
  return (
    <>
      <p className={classes.label}>{fieldLabel(field)}</p>
      {isThere ? (
        <div className={classes.sound}>
          <Icon path={graphicEq} />
          <span>1 ses kaydı bağlı</span>
          <Button variant="text" onPressed={() => onChanged([])} dataKey={`jf-audio-remove-${code}`}>
            Kaldır
          </Button>
        </div>
      ) : (
        <Button
          variant="outlined"
          icon={mic}
          busy={onRecordAudio === undefined}
          onPressed={() => void onRecordAudio?.(onChanged)}
          dataKey={`jf-audio-record-${code}`}
        >
          Motor sesini kaydet (en çok 10 sn)
        </Button>
      )}
    </>
  );
}
