import { enumTable } from '~/core/utils/enums';
import type { IntakeFrameView } from '~/domain/enums/IntakeFrameView';

/** What every intake should show of the vehicle, in the order of a walk round it. */
export const IntakeGuideStep = enumTable({
  frontCorner: 'Ön çapraz',
  dashboard: 'Gösterge',
  right: 'Sağ',
  rear: 'Arka',
  left: 'Sol',
});
export type IntakeGuideStep = keyof typeof IntakeGuideStep;

const views: Readonly<Record<IntakeGuideStep, readonly IntakeFrameView[]>> = {
  frontCorner: ['front', 'frontLeft', 'frontRight'],
  dashboard: ['dashboard'],
  right: ['right'],
  rear: ['rear', 'rearLeft', 'rearRight'],
  left: ['left'],
};

export const coveredBy = (step: IntakeGuideStep, view: IntakeFrameView): boolean => views[step].includes(view);
