/*
 * Sorts a photo's view into the group it is listed under and the category it is filed under. Both
 * answers come from one table, so they are changed in one place.
 */
import { enumTable } from '~/core/utils/enums';
import type { IntakeFrameView } from '~/domain/enums/IntakeFrameView';
import type { PhotoCategory } from '~/domain/enums/PhotoCategory';

/** What the photos of an intake are listed under, in this order. */
export const IntakeSideGroup = enumTable({
  front: 'Ön',
  right: 'Sağ',
  rear: 'Arka',
  left: 'Sol',
  dashboard: 'Gösterge',
  interior: 'İç mekan',
  damage: 'Hasar',
  other: 'Diğer',
});
export type IntakeSideGroup = keyof typeof IntakeSideGroup;

/**
 * Typed over all views, so a new one does not compile until it has its pair: the group first, then
 * the category. The two can differ: "dashboard" is listed as "dashboard" but filed as "mileage".
 */
const views: Readonly<Record<IntakeFrameView, readonly [IntakeSideGroup, PhotoCategory]>> = {
  front: ['front', 'front'],
  frontLeft: ['front', 'front'],
  frontRight: ['front', 'front'],
  rear: ['rear', 'rear'],
  rearLeft: ['rear', 'rear'],
  rearRight: ['rear', 'rear'],
  left: ['left', 'leftSide'],
  right: ['right', 'rightSide'],
  dashboard: ['dashboard', 'mileage'],
  interior: ['interior', 'interior'],
  closeup: ['damage', 'damage'],
  other: ['other', 'other'],
};

export const intakeGroupOf = (view: IntakeFrameView): IntakeSideGroup => views[view][0];

/** What the photo is filed under in its order. */
export const intakePhotoCategory = (view: IntakeFrameView): PhotoCategory => views[view][1];
