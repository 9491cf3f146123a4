import { isSafePushRoute } from '~/core/push/isSafePushRoute';
import { AppClock } from '~/core/utils/AppClock';
import { joined } from '~/core/utils/joined';
import { integer, isObject, listOf, onlyFilledText, onlyObject } from '~/core/utils/json';
import { RemainingLabel } from '~/core/utils/RemainingLabel';

/** Customers who wait for an answer of the workshop, of one kind. */
export interface DigestPending {
  readonly key: string;
  readonly count: number;
  readonly label: string;
  /** The page that deals with them, if the app has one. */
  readonly appRoute?: string;
}

/** Something that runs out. */
export interface DigestExpiry {
  readonly key: string;
  /** May hold "{remaining}" and "{duration}". */
  readonly labelTemplate: string;
  /** When it was read. Negative once it has run out. */
  readonly remainingSeconds?: number;
  readonly readAt: Temporal.Instant;
  /** "danger", "warn", or how it is usually shown. */
  readonly tone: string;
  readonly appRoute?: string;
}

/** How complete the workshop's showcase is, with one thing that it still lacks. */
export interface DigestProfile {
  readonly score: number;
  readonly label: string;
  readonly appRoute?: string;
}

/** The closed days that today belongs to. */
export interface DigestClosure {
  readonly label?: string;
  readonly rangeLabel: string;
}

/** What the workshop's day asks for, as the server sums it up. */
export interface DashboardDigest {
  readonly pending: readonly DigestPending[];
  readonly expiries: readonly DigestExpiry[];
  readonly profile?: DigestProfile;
  readonly closedToday?: DigestClosure;
}

const DAY = 86_400;

/** Only a page of the app: the server's text must not lead anywhere else. */
const route = (value: unknown) => {
  const sent = onlyFilledText(value);
  return sent && isSafePushRoute(sent) ? sent : undefined;
};

function readPending(json: unknown): DigestPending | undefined {
  if (!isObject(json)) return undefined;
  const [key, label] = [json.key, json.label].map(onlyFilledText);
  if (!key || !label) return undefined;
  return {
    key,
    count: Math.max(0, integer(json.count) ?? 0),
    label: onlyFilledText(json.chip_label) ?? label,
    appRoute: route(json.app_route),
  };
}

function readExpiry(json: unknown): DigestExpiry | undefined {
  if (!isObject(json)) return undefined;
  const [key, label] = [json.key, json.label].map(onlyFilledText);
  if (!key || !label) return undefined;
  return {
    key,
    labelTemplate: onlyFilledText(json.template) ?? label,
    remainingSeconds: integer(json.remaining_seconds),
    readAt: AppClock.now(),
    tone: onlyFilledText(json.tone) ?? 'normal',
    appRoute: route(json.app_route),
  };
}

function readProfile(json: unknown): DigestProfile | undefined {
  if (!isObject(json)) return undefined;
  const score = integer(json.score);
  const label = onlyFilledText(onlyObject(json.missing)?.label);
  return score === undefined || !label ? undefined : { score, label, appRoute: route(json.app_route) };
}

function readClosure(json: unknown): DigestClosure | undefined {
  const rangeLabel = onlyFilledText(onlyObject(json)?.range_label);
  return rangeLabel ? { label: onlyFilledText(onlyObject(json)?.label), rangeLabel } : undefined;
}

export const DashboardDigest = {
  empty: { pending: [], expiries: [] } as DashboardDigest,

  /** Never fails: what can't be read is left out. */
  fromJson(value: unknown): DashboardDigest {
    const json = onlyObject(value) ?? {};
    return {
      pending: listOf(json.pending, readPending),
      expiries: listOf(json.expiries, readExpiry),
      profile: readProfile(json.profile),
      closedToday: readClosure(json.closure),
    };
  },

  /** Nobody waits. */
  allZero: ({ pending }: DashboardDigest): boolean => pending.every(({ count }) => count === 0),

  /** Those who wait, and the two kinds that people look for even when nobody does. */
  stripChips: ({ pending }: DashboardDigest): DigestPending[] =>
    pending.filter((item) => item.count > 0 || DigestPending.visibleAtZero(item)),

  /** What can be dealt with in the app. Ads can't. */
  mobileExpiries: ({ expiries }: DashboardDigest): DigestExpiry[] =>
    expiries.filter(({ key, appRoute }) => appRoute !== undefined && !key.startsWith('boost:')),
};

export const DigestPending = {
  visibleAtZero: ({ key }: DigestPending): boolean => key === 'appointment_requests' || key === 'quote_requests',
};

/** From one day on, whole days only. */
const shortDuration = (seconds: number) =>
  seconds < DAY ? RemainingLabel.duration(seconds) : `${Math.floor(seconds / DAY)} gün`;

export const DigestExpiry = {
  text({ labelTemplate, remainingSeconds, readAt }: DigestExpiry, now: Temporal.Instant): string {
    const seconds = remainingSeconds && remainingSeconds - readAt.until(now).total('seconds');
    const remaining = seconds === undefined ? '' : RemainingLabel.remainingShort(seconds);
    const duration = seconds === undefined ? '' : shortDuration(Math.max(0, seconds));
    return labelTemplate
      .replaceAll('{remaining}', () => remaining)
      .replaceAll('{duration}', () => duration)
      .replace(/\s+—\s*$/, '')
      .trim();
  },
};

export const DigestProfile = {
  text: ({ score, label }: DigestProfile): string => `Vitrin %${score} — ${label}`,
};

export const DigestClosure = {
  text: ({ label, rangeLabel }: DigestClosure): string => `Bugün kapalı (${joined([label, rangeLabel])})`,
};
