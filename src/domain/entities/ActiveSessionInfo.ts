import { isTrue, moment, onlyFilledText, onlyObject, onlyWholeNumber } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** A device on which the member is signed in. */
export interface ActiveSessionInfo {
  readonly id: number;
  readonly kind: 'mobile' | 'web';
  readonly deviceLabel: string;
  readonly city?: string;
  readonly lastUsedAt?: Moment;
  /** The session of this very phone. */
  readonly isCurrent: boolean;
}

export const ActiveSessionInfo = {
  /** None without an id by which it could be closed. */
  fromJson(value: unknown): ActiveSessionInfo | undefined {
    const json = onlyObject(value) ?? {};
    const id = onlyWholeNumber(json.id) ?? 0;
    if (id <= 0) return undefined;
    const kind = json.kind === 'mobile' ? 'mobile' : 'web';
    return {
      id,
      kind,
      deviceLabel: onlyFilledText(json.device_label) ?? (kind === 'mobile' ? 'Mobil uygulama' : 'Tarayıcı'),
      city: onlyFilledText(json.city),
      lastUsedAt: moment(json.last_used_at),
      isCurrent: isTrue(json.current),
    };
  },
};
