import { type JsonObject, sentObjects, text } from '~/core/utils/json';
import { IntakeTemplateItem } from './IntakeTemplateItem';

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
    items: sentObjects(json.items).map(IntakeTemplateItem.fromJson),
  }),
};
