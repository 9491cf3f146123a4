import remove from 'icon:remove';
import { text } from '~/core/utils/json';
import { amountText } from '~/core/utils/typedNumbers';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { TextField } from '~/ui/TextField';
import { JobFormFieldDef } from '../../JobFormFieldDef';
import { typedAnswer } from '../../typedAnswer';

interface NumberBoxProps {
  field: JobFormFieldDef;
  label: string;
  /** With which it begins. From then on it keeps what is typed: "12," is on its way to "12,5". */
  answer: unknown;
  onChanged: (answer: number | string | undefined) => void;
  dataKey?: string;
}

export function NumberBox({ field, label, answer, onChanged, dataKey }: NumberBoxProps) {
  const controller = useTextController(typeof answer === 'number' ? amountText(answer) : text(answer));
  const change = (typed: string) => onChanged(typedAnswer(field, typed));
  const turnSign = () => {
    const typed = controller.text;
    controller.enter(typed.startsWith('-') ? typed.slice(1) : `-${typed}`);
    change(controller.text);
  };
  const mayBeNegative = field.min === undefined || field.min < 0;
  return (
    <TextField
      controller={controller}
      label={label}
      inputMode="numeric"
      number={JobFormFieldDef.isInteger(field) ? undefined : numbers.asTyped}
      onChanged={change}
      // The number keyboards of many phones have no minus.
      trailing={mayBeNegative && <IconButton icon={remove} tooltip="Artı / eksi" onPressed={turnSign} />}
      dataKey={dataKey}
    />
  );
}
