/*
 * Reads one photo of a lead: an entry without an id is dropped, while one without an address is
 * kept with `url` undefined.
 */
import { filledText, onlyObject, onlyText } from '~/core/utils/json';

export interface JobPoolPhoto {
  readonly url?: string;
  /** A smaller picture. */
  readonly previewUrl?: string;
}

export const JobPoolPhoto = {
  tryParse(value: unknown): JobPoolPhoto | undefined {
    const json = onlyObject(value);
    if (filledText(json?.id) === undefined) return undefined;
    return { url: onlyText(json?.url), previewUrl: onlyText(json?.preview_url) };
  },
};
