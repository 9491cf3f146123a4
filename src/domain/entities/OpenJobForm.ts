import { type JsonObject, listOf, onlyInteger, onlyObject, onlyText } from '~/core/utils/json';

/** A job form of one trade that the workshop may fill in. */
export interface OpenJobForm {
  readonly tradeKey: string;
  readonly formCode: string;
  readonly version: number;
  readonly hints: readonly string[];
  readonly prefill: Readonly<JsonObject>;
}

export const OpenJobForm = {
  tryParse(value: unknown): OpenJobForm | undefined {
    const json = onlyObject(value) ?? {};
    const tradeKey = onlyText(json.trade_key);
    const formCode = onlyText(json.form_code);
    const version = onlyInteger(json.version);
    if (tradeKey === undefined || formCode === undefined || version === undefined) return undefined;
    return {
      tradeKey,
      formCode,
      version,
      hints: listOf(json.hints, onlyText),
      prefill: onlyObject(json.prefill) ?? {},
    };
  },

  listFrom: (value: unknown): OpenJobForm[] => listOf(value, OpenJobForm.tryParse),
};
