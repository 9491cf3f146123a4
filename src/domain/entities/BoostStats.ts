import { filledText, integer, isObject, moment } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** How many people an ad has reached. */
export interface BoostStats {
  readonly impressions: number;
  readonly clicks: number;
  /** What was counted: openings of the showcase, or appearances in a list. */
  readonly measure?: 'showcase' | 'list';
  readonly since?: Moment;
  readonly emailsLabel?: string;
}

export const BoostStats = {
  tryParse(value: unknown): BoostStats | undefined {
    if (!isObject(value)) return undefined;
    const measure = filledText(value.measure);
    return {
      impressions: integer(value.impressions) ?? 0,
      clicks: integer(value.clicks) ?? 0,
      measure: measure === 'showcase' || measure === 'list' ? measure : undefined,
      since: moment(value.since),
      emailsLabel: filledText(value.emails_label),
    };
  },

  isList: ({ measure }: BoostStats): boolean => measure === 'list',
};
