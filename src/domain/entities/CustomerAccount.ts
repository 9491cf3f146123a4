import { keysOf } from '~/core/network/legalTexts';
import { isObject, onlyFilledText, onlyInteger, onlyObject, onlyText } from '~/core/utils/json';

/** A vehicle owner. */
export interface CustomerAccount {
  readonly id: number;
  readonly name: string;
  readonly email: string;
  readonly phone?: string;
  /** On how many other devices the account is open. */
  readonly otherSessions?: number;
  /** Legal texts that wait to be accepted. */
  readonly pending: readonly string[];
}

export const CustomerAccount = {
  tryParse(json: unknown): CustomerAccount | undefined {
    if (!isObject(json)) return undefined;
    const [id, name, email] = [onlyInteger(json.id), onlyText(json.name), onlyText(json.email)];
    if (id === undefined || name === undefined || email === undefined) return undefined;
    return {
      id,
      name,
      email,
      phone: onlyFilledText(json.phone),
      otherSessions: onlyInteger(json.other_sessions),
      pending: keysOf(onlyObject(json.legal)?.pending),
    };
  },
};

export interface CustomerLegalDoc {
  readonly key: string;
  readonly title: string;
}

/** A code to confirm the account's deletion is on its way, in the server's words. */
export interface CustomerDeleteCode {
  readonly message: string;
}
