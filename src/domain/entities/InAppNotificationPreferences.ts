/*
 * Reads a member's notification settings and writes the editable ones back. What is edited is
 * effectiveMuted, and toJson sends it as muted_events; mutedEvents and hasPreference are only
 * read.
 */
import { isTrue, listOf, onlyObject, onlyText } from '~/core/utils/json';
import type { FieldNames } from '~/domain/changes/FieldNames';

/** What a member wants to hear of, and when not. */
export interface InAppNotificationPreferences {
  readonly mutedEvents: readonly string[];
  /** What stays silent for this member, by choice or by role. */
  readonly effectiveMuted: readonly string[];
  readonly hasPreference: boolean;
  /** "22:00" */
  readonly quietStart?: string;
  readonly quietEnd?: string;
}

const CLOCK = /^\d{2}:\d{2}$/;

/**
 * Tests the form, two digits on each side of the colon: "22:00" stays, while "9:00" and "22:00:00"
 * become undefined, as if no time were set.
 */
function clock(value: unknown): string | undefined {
  const time = onlyText(value);
  return time && CLOCK.test(time) ? time : undefined;
}

const fieldNames = {
  // What two members switch comes together.
  effectiveMuted: undefined,
  quietStart: 'Sessiz saat başlangıcı',
  quietEnd: 'Sessiz saat bitişi',
} satisfies Partial<FieldNames<InAppNotificationPreferences>>;

export const InAppNotificationPreferences = {
  fieldNames,

  fromJson(value: unknown): InAppNotificationPreferences {
    const json = onlyObject(value);
    // Read first because it stands in for effective_muted where that is no list. An empty list
    // does count as sent and means that nothing is muted.
    const mutedEvents = listOf(json?.muted_events, onlyText);
    return {
      mutedEvents,
      effectiveMuted: Array.isArray(json?.effective_muted) ? listOf(json.effective_muted, onlyText) : mutedEvents,
      hasPreference: isTrue(json?.has_preference),
      quietStart: clock(json?.quiet_start),
      quietEnd: clock(json?.quiet_end),
    };
  },

  toJson: ({ effectiveMuted, quietStart, quietEnd }: Pick<InAppNotificationPreferences, keyof typeof fieldNames>) => ({
    muted_events: effectiveMuted,
    quiet_start: quietStart ?? null,
    quiet_end: quietEnd ?? null,
  }),
};
