import { decimal, type JsonObject, text } from '~/core/utils/json';

export interface ApprovalItem {
  readonly name: string;
  /** In lira. */
  readonly amount: number;
}

export const ApprovalItem = {
  fromJson: (json: JsonObject): ApprovalItem => ({ name: text(json.name), amount: decimal(json.amount) }),
};
