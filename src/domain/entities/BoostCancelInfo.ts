import { filledText, isObject, isTrue } from '~/core/utils/json';

/** Whether the workshop may end an ad itself, and the server's words when it may not. */
export interface BoostCancelInfo {
  readonly allowed: boolean;
  readonly message?: string;
}

export const BoostCancelInfo = {
  tryParse(value: unknown): BoostCancelInfo | undefined {
    if (!isObject(value)) return undefined;
    return { allowed: isTrue(value.allowed), message: filledText(value.message) };
  },
};
