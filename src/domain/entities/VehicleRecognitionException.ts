const TRY_BY_HAND = 'Şu an tanınamadı, bilgileri elle yazabilirsiniz.';

const MESSAGES = {
  /** The service failed, or answered nothing of use. */
  unavailable: TRY_BY_HAND,
  offline: TRY_BY_HAND,
  /** The plate or a face could not be covered safely, so the photo stayed on the phone. */
  notMasked:
    'Fotoğraftaki plaka ya da yüz güvenle kapatılamadı, fotoğraf gönderilmedi. Yeniden çekebilir ya da bilgileri elle yazabilirsiniz.',
};

export type VehicleRecognitionFailure = keyof typeof MESSAGES;

/** Why a vehicle was not recognised on its photo; the message is for the user. */
export class VehicleRecognitionException extends Error {
  override name = 'VehicleRecognitionException';

  constructor(readonly failure: VehicleRecognitionFailure) {
    super(MESSAGES[failure]);
  }

  override toString(): string {
    return `${this.name}(${this.failure})`;
  }
}
