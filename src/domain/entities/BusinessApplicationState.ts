import { readEnum } from '~/core/utils/enums';
import { onlyFilledText, onlyObject } from '~/core/utils/json';
import { BusinessApplicationStatus } from '../enums/BusinessApplicationStatus';

/** A vehicle owner's application for a workshop's account. */
export interface BusinessApplicationState {
  readonly status: BusinessApplicationStatus;
  /** Why it was refused, or what is still asked. */
  readonly message?: string;
  /** How long it takes, in the server's words. */
  readonly etaText?: string;
  /** Of the workshop that was approved. */
  readonly slug?: string;
  readonly businessName?: string;
}

export const BusinessApplicationState = {
  fromJson(value: unknown): BusinessApplicationState {
    const json = onlyObject(value);
    const business = onlyObject(json?.business);
    return {
      status: readEnum(BusinessApplicationStatus, json?.status, 'none'),
      message: onlyFilledText(json?.message),
      etaText: onlyFilledText(json?.eta_text),
      slug: onlyFilledText(business?.slug),
      businessName: onlyFilledText(business?.name),
    };
  },

  /** Whether the review team still waits for the answer to this very question. */
  asks: ({ status, message }: BusinessApplicationState, question: string | undefined): boolean =>
    status === 'infoRequested' && message === question,
};
