import { decimal, filledText, type JsonObject, parseInteger } from '~/core/utils/json';

/** A mark on the damage sketch; x and y are fractions of its width and height. */
export interface DamageMark {
  readonly x: number;
  readonly y: number;
  readonly type: string;
  readonly note?: string;
  readonly photoId?: string;
}

export const DamageMark = {
  fromJson: (json: JsonObject): DamageMark => ({
    x: decimal(json.x) ?? 0,
    y: decimal(json.y) ?? 0,
    type: filledText(json.type) ?? 'scratch',
    note: filledText(json.note),
    photoId: filledText(json.photo_id),
  }),

  /** A photo that the server does not know yet has no number, and is left out. */
  toJson({ x, y, type, note, photoId = '' }: DamageMark): JsonObject {
    const photo = parseInteger(photoId);
    return { x, y, type, ...(note !== undefined && { note }), ...(photo !== undefined && { photo_id: photo }) };
  },
};
