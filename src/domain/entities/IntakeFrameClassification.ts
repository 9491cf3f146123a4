import { type JsonObject, listOf, trimmed } from '~/core/utils/json';
import { IntakeFrameView } from '~/domain/enums/IntakeFrameView';
import { RecognitionConfidence } from '~/domain/enums/RecognitionConfidence';

/** What the server saw on a photo of the guided intake. */
export interface IntakeFrameClassification {
  readonly view: IntakeFrameView;
  readonly viewConfidence: RecognitionConfidence;
  /** The key of the damaged place, such as "sag_on_kapi". */
  readonly damageZone?: string;
  readonly damageZoneLabel?: string;
  /** Keys of the lights that are on, each once. */
  readonly warningLights: readonly string[];
}

export const IntakeFrameClassification = {
  fromJson: (json: JsonObject): IntakeFrameClassification => ({
    view: IntakeFrameView.from(json.view),
    viewConfidence: RecognitionConfidence.from(json.view_confidence),
    damageZone: trimmed(json.damage_zone),
    damageZoneLabel: trimmed(json.damage_zone_label),
    warningLights: [...new Set(listOf(json.warning_lights, trimmed))],
  }),

  toJson: ({ view, viewConfidence, damageZone, damageZoneLabel, warningLights }: IntakeFrameClassification) => ({
    view: IntakeFrameView.key(view),
    view_confidence: viewConfidence,
    damage_zone: damageZone,
    damage_zone_label: damageZoneLabel,
    warning_lights: warningLights,
  }),
};
