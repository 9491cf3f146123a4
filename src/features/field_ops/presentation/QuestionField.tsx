/*
 * Draws one checklist item as a switch, a select, a number field or a plain text field, depending
 * on its field type. Whichever it is, the answer lives as text in the controller that the caller
 * passes in, so the form around it can read every kind of question the same way. The component
 * keeps no state of its own.
 */
import { useController } from '~/core/container';
import type { IntakeTemplateItem } from '~/domain/entities/IntakeTemplateItem';
import { AppSelectField } from '~/ui/AppSelectField';
import { numbers } from '~/ui/form/numbers';
import type { TextController } from '~/ui/form/TextController';
import { SwitchTile } from '~/ui/SwitchTile';
import { TextField } from '~/ui/TextField';

/**
 * Both words are the stored answer as well as what the switch compares with, so a changed spelling
 * would make answers already given read as "no".
 */
const YES = 'Evet';
const NO = 'Hayır';

interface QuestionFieldProps {
  item: IntakeTemplateItem;
  answer: TextController;
}

/** One question of the checklist. Until it has been touched it has no answer, also where a switch stands at "no". */
export function QuestionField({ item, answer }: QuestionFieldProps) {
  const value = useController(answer);
  const label = item.isRequired ? `${item.label} *` : item.label;
  const dataKey = `intake-item-${item.label}`;
  // The default turns a call without a text into the empty answer, the same as an untouched
  // question.
  const setAnswer = (text = '') => {
    answer.text = text;
  };
  switch (item.fieldType) {
    case 'bool':
      return (
        <SwitchTile
          flush
          title={label}
          value={value === YES}
          onChanged={(isOn) => setAnswer(isOn ? YES : NO)}
          dataKey={dataKey}
        />
      );
    // The empty text goes in as undefined, so it counts as no choice and not as an option named
    // "".
    case 'select':
      return (
        <AppSelectField
          label={label}
          value={value || undefined}
          items={item.options.map((option) => ({ value: option, label: option }))}
          onChanged={setAnswer}
          dataKey={dataKey}
        />
      );
    case 'number':
      return <TextField controller={answer} label={label} number={numbers.asTyped} dataKey={dataKey} />;
    // Whatever type is not named above becomes a free text, so an unfamiliar one can still be
    // answered.
    default:
      return <TextField controller={answer} label={label} autoCapitalize="sentences" dataKey={dataKey} />;
  }
}
