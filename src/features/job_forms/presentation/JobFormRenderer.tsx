import { Card } from '~/ui/Card';
import { checkValues } from '../checkValues';
import type { JobFormDef } from '../JobFormDef';
import { JobFormFieldDef } from '../JobFormFieldDef';
import { type Answers, isVisible } from '../visibleFields';
import type { FieldHelp } from './inputs/FieldInput';
import { JobFormField } from './JobFormField';
import classes from './JobFormRenderer.module.css';

interface JobFormRendererProps extends FieldHelp {
  definition: JobFormDef;
  values: Answers;
  /** The codes of what the customer may see. */
  shared: ReadonlySet<string>;
  onChanged: (code: string, answer: unknown) => void;
  onToggleShare: (code: string) => void;
  canViewAmounts: boolean;
}

/** A form with its answers, which belong to the page around it. */
export function JobFormRenderer({
  definition,
  values,
  shared,
  onChanged,
  onToggleShare,
  canViewAmounts,
  ...help
}: JobFormRendererProps) {
  const { errors, warnings } = checkValues(definition, values);
  const isShown = (field: JobFormFieldDef) =>
    isVisible(field.visibleWhen, values) && (canViewAmounts || !JobFormFieldDef.isAmount(field));
  return definition.sections
    .filter(({ visibleWhen }) => isVisible(visibleWhen, values))
    .map(({ code, title, fields }) => (
      <Card key={code} padding={16} dataKey={`jf-section-${code}`}>
        <h2 className={classes.title}>{title}</h2>
        {fields.filter(isShown).map((field) => (
          <JobFormField
            key={field.code}
            field={field}
            answer={values[field.code]}
            error={errors[field.code]}
            warning={warnings[field.code]}
            shared={shared.has(field.code)}
            onChanged={onChanged}
            onToggleShare={onToggleShare}
            {...help}
          />
        ))}
      </Card>
    ));
}
