/*
 * Reads what is known of a video or voice clip from JSON, tells videos from the rest and writes
 * the length for display.
 */
import { twoDigits } from '~/core/utils/FormatUtils';
import { filledText, integer, onlyObject } from '~/core/utils/json';

/** The video that a customer sent, or the voice or video note on an offer. */
export interface QuoteMediaInfo {
  readonly kind?: string;
  readonly durationMs?: number;
  readonly mime?: string;
}

export const QuoteMediaInfo = {
  tryParse(value: unknown): QuoteMediaInfo | undefined {
    const json = onlyObject(value);
    if (!json) return undefined;
    return { kind: filledText(json.kind), durationMs: integer(json.duration_ms), mime: filledText(json.mime) };
  },

  // Either sign is enough, so a clip without a kind is still recognised by its mime type.
  isVideo: ({ kind, mime = '' }: QuoteMediaInfo): boolean => kind === 'video' || mime.startsWith('video/'),

  /** "1:05" */
  lengthLabel({ durationMs = 0 }: QuoteMediaInfo): string | undefined {
    if (durationMs <= 0) return undefined;
    // Rounded before the split into minutes: 59,600 ms becomes 60 seconds and "1:00", not "0:60".
    const seconds = Math.round(durationMs / 1_000);
    return `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`;
  },
};
