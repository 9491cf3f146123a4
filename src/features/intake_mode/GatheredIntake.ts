/*
 * Holds what a guided intake has gathered and takes it to JSON and back, so that `GuidedIntake`
 * can keep it while the app is closed. The photos travel separately: `toJson` drops the path of
 * each shot, and `fromJson` finds it again by the shot's id. Reading is lenient, since a kept
 * record may be incomplete: unknown words become a default or undefined, and a shot without its
 * photo is left out.
 */
import { readEnum } from '~/core/utils/enums';
import {
  isObject,
  isTrue,
  type JsonObject,
  listOf,
  moment,
  onlyFilledText,
  onlyText,
  onlyWholeNumber,
} from '~/core/utils/json';
import { IntakeFrameClassification } from '~/domain/entities/IntakeFrameClassification';
import { IntakeFrameView } from '~/domain/enums/IntakeFrameView';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import type { IntakeLabelSource, IntakeShot, IntakeShotStatus, SentPhoto } from './IntakeShot';

/** What a guided intake has gathered of a vehicle. */
export interface GatheredIntake {
  readonly shots: readonly IntakeShot[];
  /** How many were ever taken. */
  readonly shotCount: number;
  readonly km?: number;
  /** Where the kilometres, or their absence, come from. What the user says stays. */
  readonly kmSource?: 'device' | 'user';
  /** Keys of the lights that the user has taken away. */
  readonly dismissedLights: readonly string[];
  readonly customerSigned: boolean;
  /** Its checklist was sent, and perhaps it has arrived. */
  readonly mayBeFiled: boolean;
}

/**
 * Types are gone at run time, so the words are listed again. A new status has to be added here
 * too, or a kept shot that has it comes back as 'failed'.
 */
const STATUSES: readonly IntakeShotStatus[] = ['reading', 'done', 'failed'];
const SOURCES: readonly IntakeLabelSource[] = ['none', 'auto', 'manual'];
/**
 * `as const` keeps the literal types, so that what `oneOf` finds fits `kmSource`.
 */
const KM_SOURCES = ['device', 'user'] as const;

/**
 * Returns the listed value itself, which gives the unknown input its type without a cast. It
 * compares strictly: 'Manual' does not match 'manual' and yields undefined.
 */
const oneOf = <T extends string>(values: readonly T[], sent: unknown) => values.find((value) => value === sent);

/**
 * Without a readable `takenAt` the whole record is given up, and the shot then has no `sent`. An
 * unknown category costs less: it becomes 'other'.
 */
function sentFromJson(json: unknown): SentPhoto | undefined {
  // The object check is repeated below, because its narrowing ends with this expression.
  const takenAt = isObject(json) ? moment(json.takenAt) : undefined;
  if (!isObject(json) || !takenAt) return undefined;
  return { category: readEnum(PhotoCategory, json.category, 'other'), caption: onlyText(json.caption), takenAt };
}

/**
 * Needs an id and a path for it; the rest may be missing. With paths for 'a' alone, kept shots 'a'
 * and 'b' come back as just 'a'.
 */
function shotFromJson(json: unknown, paths: ReadonlyMap<string, string>): IntakeShot | undefined {
  const id = isObject(json) ? onlyFilledText(json.id) : undefined;
  const path = id && paths.get(id);
  if (!isObject(json) || !id || !path) return undefined;
  return {
    id,
    path,
    status: oneOf(STATUSES, json.status) ?? 'failed',
    view: oneOf(IntakeFrameView.values, json.view),
    source: oneOf(SOURCES, json.source) ?? 'none',
    ai: isObject(json.ai) ? IntakeFrameClassification.fromJson(json.ai) : undefined,
    zoneKey: onlyFilledText(json.zoneKey),
    plate: onlyFilledText(json.plate),
    deviceKm: onlyWholeNumber(json.deviceKm),
    sent: sentFromJson(json.sent),
    uploadedPhotoId: onlyFilledText(json.uploadedPhotoId),
  };
}

export const GatheredIntake = {
  nothing: { shots: [], shotCount: 0, dismissedLights: [], customerSigned: false, mayBeFiled: false } as GatheredIntake,

  /** Without the photos themselves. */
  toJson: ({ shots, shotCount, km, kmSource, dismissedLights, customerSigned, mayBeFiled }: GatheredIntake) => ({
    shots: shots.map(({ path, ai, ...shot }) => ({ ...shot, ai: ai && IntakeFrameClassification.toJson(ai) })),
    shotCount,
    km,
    kmSource,
    dismissedLights,
    customerSigned,
    mayBeFiled,
  }),

  /** Only the shots whose photos are still there, by the ids of those shots. */
  fromJson(json: JsonObject, paths: ReadonlyMap<string, string>): GatheredIntake {
    // The kept count wins over the number of shots found: after six were taken and one has lost
    // its photo, `shotCount` stays 6. Without a kept count it would be 5.
    const shots = listOf(json.shots, (shot) => shotFromJson(shot, paths));
    return {
      shots,
      shotCount: onlyWholeNumber(json.shotCount) ?? shots.length,
      km: onlyWholeNumber(json.km),
      kmSource: oneOf(KM_SOURCES, json.kmSource),
      dismissedLights: listOf(json.dismissedLights, onlyText),
      customerSigned: isTrue(json.customerSigned),
      mayBeFiled: isTrue(json.mayBeFiled),
    };
  },
};
