import { joined } from '~/core/utils/joined';
import type { IntakeFrameClassification } from '~/domain/entities/IntakeFrameClassification';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { IntakeFrameView } from '~/domain/enums/IntakeFrameView';
import { intakeZoneByKey } from './IntakeDamageZone';

/** "failed" leaves it to the user to say what the photo shows. */
export type IntakeShotStatus = 'reading' | 'done' | 'failed';

/** Who said what the photo shows: the server or the user. */
export type IntakeLabelSource = 'none' | 'auto' | 'manual';

/** What the server is told of a photo. */
export type SentPhoto = Pick<VehiclePhoto, 'category' | 'caption' | 'takenAt'>;

/** One photo of a guided intake. */
export interface IntakeShot {
  /** "k1", "k2", … Never used again within an intake. */
  readonly id: string;
  /** Where the photo lies on the phone. */
  readonly path: string;
  readonly status: IntakeShotStatus;
  /** None until somebody has said it. */
  readonly view?: IntakeFrameView;
  readonly source: IntakeLabelSource;
  readonly ai?: IntakeFrameClassification;
  /** Of a close-up: the damaged part. */
  readonly zoneKey?: string;
  /** What the phone itself read on it. */
  readonly plate?: string;
  readonly deviceKm?: number;
  /** What it was sent as, while nobody knows what came of that. */
  readonly sent?: SentPhoto;
  readonly uploadedPhotoId?: string;
}

const labels: Readonly<Record<Exclude<IntakeFrameView, 'closeup'>, string>> = {
  front: 'Ön',
  frontLeft: 'Ön sol çapraz',
  frontRight: 'Ön sağ çapraz',
  rear: 'Arka',
  rearLeft: 'Arka sol çapraz',
  rearRight: 'Arka sağ çapraz',
  left: 'Sol',
  right: 'Sağ',
  dashboard: 'Gösterge',
  interior: 'İç mekan',
  other: 'Diğer',
};

export const IntakeShot = {
  label({ view, status, zoneKey }: IntakeShot): string {
    if (!view) return status === 'reading' ? 'Okunuyor…' : 'Taraf seçin';
    if (view !== 'closeup') return labels[view];
    return joined(['Hasar', intakeZoneByKey(zoneKey)?.label], ': ');
  },
};
