import { isObject, onlyText } from '~/core/utils/json';

/** How to reach the workshop on the other side; sent once the two may talk. */
export interface JobPoolContact {
  readonly name?: string;
  readonly phone?: string;
  readonly address?: string;
  readonly city?: string;
  readonly district?: string;
}

export const JobPoolContact = {
  tryParse(value: unknown): JobPoolContact | undefined {
    if (!isObject(value)) return undefined;
    return {
      name: onlyText(value.name),
      phone: onlyText(value.phone),
      address: onlyText(value.address),
      city: onlyText(value.city),
      district: onlyText(value.district),
    };
  },
};
