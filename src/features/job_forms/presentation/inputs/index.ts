import type { ComponentType } from 'react';
import { AudioInput } from './AudioInput';
import { BeforeAfterInput } from './BeforeAfterInput';
import { BooleanInput } from './BooleanInput';
import { CatalogInput } from './CatalogInput';
import { DateInput } from './DateInput';
import { DateTimeInput } from './DateTimeInput';
import type { FieldInputProps } from './FieldInput';
import { MeasureTableInput } from './MeasureTableInput';
import { MultiSelectInput } from './MultiSelectInput';
import { NumberInput } from './NumberInput';
import { PhotoInput } from './PhotoInput';
import { SelectInput } from './SelectInput';
import { TextInput } from './TextInput';

/** By the type of a field how its answer is given. */
export const fieldInputs: ReadonlyMap<string, ComponentType<FieldInputProps>> = new Map([
  ['text', TextInput],
  ['number', NumberInput],
  ['integer', NumberInput],
  ['boolean', BooleanInput],
  ['select', SelectInput],
  ['multi_select', MultiSelectInput],
  ['date', DateInput],
  ['datetime', DateTimeInput],
  ['photo', PhotoInput],
  ['audio', AudioInput],
  ['catalog', CatalogInput],
  ['measure_table', MeasureTableInput],
  ['before_after', BeforeAfterInput],
]);
