/*
 * Reads share links and the list they come in from server JSON that may have any shape. An entry
 * that is no object or has no integer id yields undefined, while a list that cannot be read still
 * gives the defaults of its two counts.
 */
import { isTrue, listOf, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';

/** Shows a vehicle's history to whoever has it, for a while. */
export interface ShareLink {
  readonly id: number;
  readonly url?: string;
  readonly expiresAt?: string;
  readonly includePhotos: boolean;
  readonly state: string;
  readonly viewCount: number;
}

export const ShareLink = {
  fromJson(value: unknown): ShareLink | undefined {
    const json = onlyObject(value);
    const id = onlyInteger(json?.id);
    if (!json || id === undefined) return undefined;
    const url = trimmed(json.url);
    // A missing state is derived from the address: with a url the link counts as active, without
    // one as expired. A state that was sent wins, so `active` checks the url again.
    return {
      id,
      url,
      expiresAt: trimmed(json.expires_at),
      includePhotos: isTrue(json.include_photos),
      state: trimmed(json.state) ?? (url ? 'active' : 'expired'),
      viewCount: onlyInteger(json.view_count) ?? 0,
    };
  },

  active: ({ state, url }: ShareLink): boolean => state === 'active' && url !== undefined,
};

export interface ShareList {
  readonly links: readonly ShareLink[];
  readonly maxOpen: number;
  readonly openCount: number;
}

export const ShareList = {
  fromJson(value: unknown): ShareList {
    const json = onlyObject(value);
    const meta = onlyObject(json?.meta);
    return {
      links: listOf(json?.data, ShareLink.fromJson),
      maxOpen: onlyInteger(meta?.max_open) ?? 3,
      openCount: onlyInteger(meta?.open_count) ?? 0,
    };
  },
};
