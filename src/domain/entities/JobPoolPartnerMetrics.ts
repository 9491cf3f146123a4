/*
 * Reads the figures on one partner workshop from JSON. The three job counts fall back to 0, while
 * the response time, the last date, the verification and the availability stay undefined when they
 * can't be read, so a screen can leave them out.
 */
import { type JsonObject, moment, onlyInteger, onlyText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { JobPoolAvailability } from './JobPoolAvailability';
import { JobPoolVerification } from './JobPoolVerification';

/** How the work with one partner workshop has gone so far. */
export interface JobPoolPartnerMetrics {
  /**
   * "—" when no name came as text, so there is something to show.
   */
  readonly name: string;
  readonly city?: string;
  readonly district?: string;
  readonly sentJobs: number;
  readonly receivedJobs: number;
  readonly completedTogether: number;
  /**
   * Has no default, as 0 would read as an instant answer.
   */
  readonly avgResponseMinutes?: number;
  readonly lastWorkedAt?: Moment;
  readonly verification?: JobPoolVerification;
  readonly availability?: JobPoolAvailability;
}

export const JobPoolPartnerMetrics = {
  parse: (json: JsonObject): JobPoolPartnerMetrics => ({
    name: onlyText(json.name) ?? '—',
    city: onlyText(json.city),
    district: onlyText(json.district),
    sentJobs: onlyInteger(json.sent_jobs) ?? 0,
    receivedJobs: onlyInteger(json.received_jobs) ?? 0,
    completedTogether: onlyInteger(json.completed_together) ?? 0,
    avgResponseMinutes: onlyInteger(json.avg_response_minutes),
    lastWorkedAt: moment(json.last_worked_at),
    verification: JobPoolVerification.tryParse(json.verification),
    availability: JobPoolAvailability.tryParse(json.availability),
  }),
};
