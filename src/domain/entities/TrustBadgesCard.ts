/*
 * Turns the server's trust badge data into a card and into the Turkish sentences shown with it.
 * `fromJson` first parses the badge lines, then takes those keyed `verified` out of the list and
 * merges the last of them with the separate `verified` object. Surfaces and badge states that are
 * not known here are dropped. The text helpers work on the parsed card and its parts, not on the
 * JSON.
 */
import { cleanReason } from '~/core/utils/cleanReason';
import { FormatUtils } from '~/core/utils/FormatUtils';
import {
  filledText,
  isObject,
  type JsonObject,
  moment,
  onlyObject,
  sentList,
  sentObjects,
  text,
} from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { openVocabulary } from '~/domain/enums/openVocabulary';

/**
 * The keys serve both as the type `TrustBadgeState` and as the runtime check in `badgeOf`: a state
 * added here is accepted and labelled at once, while any other drops its badge.
 */
const BADGE_STATES = { earned: 'Kazanıldı', progress: 'Yolda', insufficient: 'Kayıt az', suspended: 'Askıda' };
type TrustBadgeState = keyof typeof BADGE_STATES;

const SURFACES = ['profile', 'quote_center'] as const;

/**
 * Advice for the codes in `missing`; a code without an entry yields no line.
 */
const MISSING = new Map([
  ['phone', 'Telefonunuz henüz doğrulanmadı. Doğrulama için Ayarlar > Destek bölümünden bize yazın.'],
  [
    'business_info',
    'İşletme bilgilerinizde eksik var (işletme adı, adres, il, ilçe ya da vergi numarası). Ayarlar > İşletme bilgileri bölümünden tamamlayın.',
  ],
  [
    'phone_changed',
    'Telefon numaranız değiştiği için doğrulama kalktı. Yeniden doğrulama için Ayarlar > Destek bölümünden bize yazın.',
  ],
]);

export interface TrustBadgeLine {
  readonly key: string;
  readonly label: string;
  readonly state: TrustBadgeState;
  readonly summary?: string;
  readonly hint?: string;
}

/** How far the workshop is from being verified. */
export interface TrustVerifiedStatus {
  readonly state: 'suspended' | 'earned' | 'missing';
  /** Codes of what stands in the way. */
  readonly missing: readonly string[];
  readonly summary?: string;
  readonly hint?: string;
}

export interface TrustSuspensionInfo {
  readonly until?: Moment;
  readonly reason?: string;
}

/** What customers may trust a workshop for: worked out by the server every morning, never bought. */
export interface TrustBadgesCard {
  /** Where the badges are shown. */
  readonly surfaces: readonly (typeof SURFACES)[number][];
  readonly suspension?: TrustSuspensionInfo;
  readonly verified?: TrustVerifiedStatus;
  readonly badges: readonly TrustBadgeLine[];
}

export const trustBadgeStateLabel = openVocabulary({ ...BADGE_STATES, missing: 'Eksik' });

function badgeOf(json: JsonObject): TrustBadgeLine | undefined {
  const [key, label, state] = [text(json.key), text(json.label), text(json.state)];
  // `hasOwn` rather than `in`, since `in` would also accept inherited names such as "toString".
  // This check is what makes the cast below hold.
  if (!key || !label || !Object.hasOwn(BADGE_STATES, state)) return undefined;
  return {
    key,
    label,
    state: state as TrustBadgeState,
    summary: filledText(json.summary),
    hint: filledText(json.hint),
  };
}

/** It comes as a badge among the others, as an object of its own, or as both. */
function verifiedOf(value: unknown, line: TrustBadgeLine | undefined): TrustVerifiedStatus | undefined {
  const own = onlyObject(value);
  if (!own && !line) return undefined;
  // Both sources count for the state. For the texts, the object goes before the badge, and only
  // the object carries the missing codes.
  const states = [own?.state, line?.state];
  // The order of the search sets the rank: if the object says earned and the badge says suspended,
  // the result is suspended. Any other state, or none, counts as missing.
  return {
    state: (['suspended', 'earned'] as const).find((state) => states.includes(state)) ?? 'missing',
    missing: sentList(own?.missing).filter((code) => typeof code === 'string'),
    summary: filledText(own?.summary) ?? line?.summary,
    hint: filledText(own?.hint) ?? line?.hint,
  };
}

export const TrustVerifiedStatus = {
  stateLabel: ({ state }: TrustVerifiedStatus): string => trustBadgeStateLabel(state),

  /** What to do about it, in the server's words if it has any. */
  lines({ summary, hint, state, missing }: TrustVerifiedStatus): string[] {
    const said = [summary, hint].filter((line) => line !== undefined);
    // Server text replaces the advice for the codes altogether. A state other than missing gets no
    // advice either, even if codes came with it.
    if (said.length > 0 || state !== 'missing') return said;
    // A changed number has its own message, so the plain one would only repeat it: of "phone" and
    // "phone_changed" just the latter is explained.
    const codes = missing.includes('phone_changed') ? missing.filter((code) => code !== 'phone') : missing;
    return codes.flatMap((code) => MISSING.get(code) ?? []);
  },
};

export const TrustSuspensionInfo = {
  text({ until, reason }: TrustSuspensionInfo): string {
    const why = cleanReason(reason);
    // Falsy parts are filtered out before the joining, so an empty reason leaves no double space.
    return [
      until ? `Askıda: ${FormatUtils.date(until)} tarihine kadar.` : 'Askıda.',
      why && `Gerekçe: ${why}.`,
      'İtiraz için Ayarlar > Destek bölümü.',
    ]
      .filter(Boolean)
      .join(' ');
  },
};

export const TrustBadgesCard = {
  fromJson(json: JsonObject): TrustBadgesCard {
    // An unusable badge gives an empty list here and so vanishes. Lines keyed `verified` are still
    // among these, because `verifiedOf` needs the last one; they are filtered out of `badges`
    // below.
    const lines = sentObjects(json.badges).flatMap((badge) => badgeOf(badge) ?? []);
    const { suspension } = json;
    return {
      surfaces: sentList(json.surfaces).flatMap((sent) => SURFACES.find((surface) => surface === sent) ?? []),
      suspension: isObject(suspension)
        ? { until: moment(suspension.until), reason: filledText(suspension.reason) }
        : undefined,
      verified: verifiedOf(
        json.verified,
        lines.findLast(({ key }) => key === 'verified'),
      ),
      badges: lines.filter(({ key }) => key !== 'verified'),
    };
  },

  isVisible: ({ surfaces }: TrustBadgesCard): boolean => surfaces.length > 0,

  subtitle({ surfaces }: TrustBadgesCard): string {
    // At least one place is named, so the sentence is never left without an end: if `profile` is
    // absent, the quote cards are mentioned even when no surface was sent.
    const places = [
      surfaces.includes('profile') && 'vitrin profiliniz',
      (surfaces.includes('quote_center') || !surfaces.includes('profile')) && 'teklif kartlarınız',
    ].filter(Boolean);
    return `Parayla alınmaz; her sabah kayıtlarınızdan hesaplanır. Görüneceği yerler: ${places.join(' ve ')}.`;
  },
};
