import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { moment, onlyObject, onlyText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** How much work a workshop can take on at the moment, as it says itself. */
export interface JobPoolAvailability {
  readonly status: string;
  /** The server's words for the status; may be empty. */
  readonly label: string;
  readonly expiresAt?: Moment;
}

const LABELS = new Map([
  ['today', 'Bugün iş alabilirim'],
  ['this_week', 'Bu hafta müsaitim'],
  ['urgent_only', 'Yalnız acil işler'],
  ['busy', 'Şu an doluyum'],
]);

export const JobPoolAvailability = {
  tryParse(value: unknown): JobPoolAvailability | undefined {
    const json = onlyObject(value);
    const status = onlyText(json?.status);
    if (status === undefined) return undefined;
    return { status, label: onlyText(json?.label) ?? '', expiresAt: moment(json?.expires_at) };
  },

  labelTr: ({ status, label }: JobPoolAvailability): string => LABELS.get(status) ?? (label || status),

  isExpired: ({ expiresAt }: JobPoolAvailability, now: Temporal.Instant): boolean =>
    expiresAt !== undefined && IstanbulTime.compare(expiresAt, now) < 0,
};
