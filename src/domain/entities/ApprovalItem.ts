import { type JsonObject, optionalDecimal, text } from '~/core/utils/json';

export interface ApprovalItem {
  readonly name: string;
  /** In lira; none for members who may not see amounts. */
  readonly amount?: number;
}

export const ApprovalItem = {
  fromJson: (json: JsonObject): ApprovalItem => ({ name: text(json.name), amount: optionalDecimal(json.amount) }),
};
