import { isTrue, type JsonObject, onlyInteger, onlyNumber, onlyText, text } from '~/core/utils/json';
import { JobFormOption } from '~/domain/entities/job_forms/JobFormOption';
import { VisibleWhen } from './VisibleWhen';

const MOST_CHARACTERS = 200;

export interface JobFormFieldDef {
  readonly code: string;
  readonly label: string;
  /** Explains what is asked. */
  readonly help?: string;
  /** Says what its answer looks like, how it is given and how it is checked. Later types stay out of sight. */
  readonly type: string;
  readonly required: boolean;
  readonly shareableWithCustomer: boolean;
  readonly unit?: string;
  readonly min?: number;
  readonly max?: number;
  /** Beyond these a number is unlikely, but allowed. */
  readonly warnMin?: number;
  readonly warnMax?: number;
  readonly maxLength: number;
  readonly options: readonly JobFormOption[];
  /** What a "catalog" field searches: "product", "part" or "tire". */
  readonly catalog?: string;
  /** Of a "measure_table". */
  readonly rows: readonly JobFormOption[];
  /** Of the numbers in a "measure_table" or a "before_after": "integer" or "number". */
  readonly valueType?: string;
  readonly maxPhotos?: number;
  readonly visibleWhen?: VisibleWhen;
}

export const JobFormFieldDef = {
  fromMap(map: Readonly<JsonObject>): JobFormFieldDef {
    const type = text(map.type);
    return {
      code: text(map.code),
      label: text(map.label),
      help: onlyText(map.help),
      type,
      // Nobody is kept from saving by a picture that is yet to be taken.
      required: isTrue(map.required) && type !== 'photo',
      shareableWithCustomer: isTrue(map.shareable_with_customer),
      unit: onlyText(map.unit),
      min: onlyNumber(map.min),
      max: onlyNumber(map.max),
      warnMin: onlyNumber(map.warn_min),
      warnMax: onlyNumber(map.warn_max),
      maxLength: onlyInteger(map.max_length) ?? MOST_CHARACTERS,
      options: JobFormOption.listFrom(map.options),
      catalog: onlyText(map.catalog),
      rows: JobFormOption.listFrom(map.rows),
      valueType: onlyText(map.value_type),
      maxPhotos: onlyInteger(map.max_photos),
      visibleWhen: VisibleWhen.from(map.visible_when),
    };
  },

  isAmount: ({ unit }: JobFormFieldDef): boolean => unit === 'tl',

  isInteger: ({ type, valueType }: JobFormFieldDef): boolean => type === 'integer' || valueType === 'integer',
};
