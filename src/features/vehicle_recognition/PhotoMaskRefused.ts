/** Why a photo may not leave the phone. */
export type PhotoMaskRefusal =
  /** A plate was read, but nobody knows where it is. */
  | 'plateNotLocated'
  /** Something was found outside the picture: then the rest can't be where it was found either. */
  | 'boxOutOfFrame';

export class PhotoMaskRefused extends Error {
  override name = 'PhotoMaskRefused';

  constructor(readonly reason: PhotoMaskRefusal) {
    super(`PhotoMaskRefused(${reason})`);
  }
}
