import { isObject, type JsonObject, text } from '~/core/utils/json';
import { IntakeTemplateItem } from './IntakeTemplateItem';
import { sentList } from './sentList';

/** What a workshop asks and looks at when it takes a vehicle in. */
export interface IntakeTemplate {
  readonly id: string;
  readonly name: string;
  readonly items: readonly IntakeTemplateItem[];
}

export const IntakeTemplate = {
  fromJson: (json: JsonObject): IntakeTemplate => ({
    id: text(json.id),
    name: text(json.name),
    items: sentList(json.items).filter(isObject).map(IntakeTemplateItem.fromJson),
  }),
};
