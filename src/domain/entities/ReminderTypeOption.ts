import { isTrue, listOf, onlyObject, onlyText } from '~/core/utils/json';

export interface ReminderTypeOption {
  /** Such as "oil". */
  readonly key: string;
  /** Shown, but not to be chosen by this workshop. */
  readonly locked: boolean;
}

export const ReminderTypeOption = {
  tryParse(value: unknown): ReminderTypeOption | undefined {
    const json = onlyObject(value);
    const key = onlyText(json?.key);
    return key === undefined ? undefined : { key, locked: isTrue(json?.locked) };
  },

  listFrom: (value: unknown): ReminderTypeOption[] => listOf(value, ReminderTypeOption.tryParse),
};
