import { filledText, type JsonObject, sentFlag, sentList, text } from '~/core/utils/json';

/** A question of an intake checklist. */
export interface IntakeTemplateItem {
  readonly label: string;
  /** "bool", "select" or "number"; anything else is answered in words. */
  readonly fieldType: string;
  /** The choices of a "select". */
  readonly options: readonly string[];
  readonly isRequired: boolean;
}

export const IntakeTemplateItem = {
  fromJson: (json: JsonObject): IntakeTemplateItem => ({
    label: text(json.label),
    fieldType: filledText(json.field_type) ?? 'bool',
    options: sentList(json.options).map(text),
    isRequired: sentFlag(json.is_required) ?? false,
  }),
};
