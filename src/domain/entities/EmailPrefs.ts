/*
 * Reads two parts of a user's account settings: which kinds of e-mail are on, and whether a
 * workshop account is linked. Both readers return an object even when the JSON is unusable, so
 * callers need no check for undefined.
 */
import { listOf, onlyObject, onlyText, trimmed } from '~/core/utils/json';

/** A kind of e-mail that can be turned off. */
export interface EmailPref {
  readonly key: string;
  readonly label: string;
  /** What it covers. */
  readonly items: readonly string[];
  /**
   * On unless the server sends exactly false; a missing value or null counts as on.
   */
  readonly enabled: boolean;
}

export interface EmailPrefs {
  readonly prefs: readonly EmailPref[];
  readonly securityNote?: string;
}

export const EmailPrefs = {
  fromJson(value: unknown): EmailPrefs {
    const json = onlyObject(value);
    const prefs = listOf(json?.prefs, (element) => {
      const pref = onlyObject(element);
      const [key, label] = [trimmed(pref?.key), trimmed(pref?.label)];
      return key && label
        ? { key, label, items: listOf(pref?.items, trimmed), enabled: pref?.enabled !== false }
        : undefined;
    });
    return { prefs, securityNote: trimmed(json?.security_note) };
  },
};

/** Whether the same person's workshop account is tied to the vehicle owner's. */
export interface LinkedIdentities {
  readonly businessLinked: boolean;
  readonly businessName?: string;
}

export const LinkedIdentities = {
  fromJson(value: unknown): LinkedIdentities {
    const business = onlyObject(onlyObject(value)?.business);
    // Only the exact status 'linked' counts. The name is read on its own, so it can be there while
    // businessLinked is false.
    return { businessLinked: business?.status === 'linked', businessName: onlyText(business?.name) };
  },
};
