/*
 * Asks for one number through a select field under a heading, with room for more content below.
 * Labels and availability come from callbacks, so the numbers themselves carry no unit here.
 */
import type { ReactNode } from 'react';
import { AppSelectField } from '~/ui/AppSelectField';
import { Question } from './Question';

interface NumberChoiceProps {
  title: string;
  values: readonly number[];
  /**
   * Appended last when `values` lacks it: 15 and 30 with a value of 45 give 15, 30, 45. A value
   * already among them is not listed twice.
   */
  value: number;
  labelOf: (value: number) => string;
  /**
   * A disabled number stays in the list; without this callback each one is enabled.
   */
  isEnabled?: (value: number) => boolean;
  onChanged: (value: number) => void;
  /** Stands below the field. */
  children?: ReactNode;
  dataKey: string;
}

export function NumberChoice(props: NumberChoiceProps) {
  const { title, values, value, labelOf, isEnabled = () => true, onChanged, children, dataKey } = props;
  // What the server no longer offers can still be kept.
  const choices = [...new Set([...values, value])];
  return (
    <Question title={title}>
      <AppSelectField
        title={title}
        value={value}
        items={choices.map((choice) => ({ value: choice, label: labelOf(choice), enabled: isEnabled(choice) }))}
        onChanged={(chosen = value) => onChanged(chosen)}
        dataKey={dataKey}
      />
      {children}
    </Question>
  );
}
