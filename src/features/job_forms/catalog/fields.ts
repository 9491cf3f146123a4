/**
 * A form in the words of the API. The server keeps the same forms under the same codes, so no code may be changed, and
 * the stand-in backend reads these files, too. Types in place of interfaces let a form pass for any JSON object.
 */
export type FormMap = {
  readonly code: string;
  readonly version: number;
  readonly title: string;
  readonly vehicle_kinds: readonly ('car' | 'motorcycle')[];
  readonly sections: readonly SectionMap[];
};

type SectionMap = {
  readonly code: string;
  readonly title: string;
  readonly visible_when?: ConditionMap;
  readonly fields: readonly FieldMap[];
};

export type FieldMap = FieldDetails & {
  readonly code: string;
  readonly type: FieldType;
  readonly label: string;
};

export type ConditionMap = {
  readonly field: string;
  readonly equals: string | number | boolean;
};

type ChoiceMap = {
  readonly value: string;
  readonly label: string;
};

type FieldType =
  | 'text'
  | 'number'
  | 'integer'
  | 'boolean'
  | 'select'
  | 'multi_select'
  | 'date'
  | 'datetime'
  | 'photo'
  | 'audio'
  | 'catalog'
  | 'measure_table'
  | 'before_after';

type FieldDetails = {
  readonly help?: string;
  readonly required?: boolean;
  readonly shareable_with_customer?: boolean;
  readonly unit?: string;
  readonly min?: number;
  readonly max?: number;
  readonly warn_min?: number;
  readonly warn_max?: number;
  readonly max_length?: number;
  readonly max_photos?: number;
  readonly catalog?: 'product' | 'part' | 'tire';
  readonly value_type?: 'integer' | 'number';
  readonly visible_when?: ConditionMap;
  readonly options?: readonly ChoiceMap[];
  readonly rows?: readonly ChoiceMap[];
};

/** The customer may see it, unless `details` say otherwise. */
export const field = (code: string, type: FieldType, label: string, details: FieldDetails = {}): FieldMap => ({
  code,
  type,
  label,
  shareable_with_customer: true,
  ...details,
});

/** By their values what people read. */
export const choices = (labels: Readonly<Record<string, string>>): ChoiceMap[] =>
  Object.entries(labels).map(([value, label]) => ({ value, label }));
