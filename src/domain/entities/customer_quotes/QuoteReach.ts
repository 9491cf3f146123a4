import { isTrue, listOf, onlyFlag, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';

/** How many photographs may go with a request. */
export const MOST_PHOTOS = 6;

const USUAL_MINUTES = 60;
const USUAL_PHOTOS = 3;

/** How a request would be handled if it were sent now. */
export interface QuoteReach {
  /** Workshops of the trade that would see it. */
  readonly count?: number;
  /** "near": the district and those beside it; else the whole province. */
  readonly radius?: string;
  /** For how many minutes offers may be collected. */
  readonly durationOptions: readonly number[];
  readonly durationMinutes?: number;
  readonly opensAt?: string;
  /** It would wait until the morning. */
  readonly nightDeferred: boolean;
  readonly minPhotos: number;
  readonly plateRequired: boolean;
}

function photosOf(value: unknown): number {
  const least = onlyInteger(value) ?? -1;
  return least < 0 ? USUAL_PHOTOS : Math.min(least, MOST_PHOTOS);
}

export const QuoteReach = {
  /** Of nothing it makes the rules that hold until the server has told its own. */
  fromJson(value: unknown): QuoteReach {
    const json = onlyObject(value);
    return {
      count: onlyInteger(json?.count),
      radius: trimmed(json?.radius),
      durationOptions: listOf(json?.duration_options, (element) => {
        const minutes = onlyInteger(onlyObject(element)?.minutes) ?? 0;
        return minutes > 0 ? minutes : undefined;
      }),
      durationMinutes: onlyInteger(json?.duration_minutes),
      opensAt: trimmed(json?.opens_at),
      nightDeferred: isTrue(json?.night_deferred),
      minPhotos: photosOf(json?.min_photos),
      plateRequired: onlyFlag(json?.plate_required) ?? true,
    };
  },

  near: ({ radius }: QuoteReach): boolean => radius === 'near',

  choices: ({ durationOptions }: QuoteReach): readonly number[] =>
    durationOptions.length > 0 ? durationOptions : [USUAL_MINUTES],

  defaultDuration(reach: QuoteReach): number {
    const choices = QuoteReach.choices(reach);
    return choices.find((minutes) => minutes === reach.durationMinutes) ?? choices[0] ?? USUAL_MINUTES;
  },

  allows: (reach: QuoteReach, minutes: number): boolean => QuoteReach.choices(reach).includes(minutes),
};
