/*
 * The states of a review: `invited` comes with "Davet Hazır", `published` with "Yayında".
 */
import { enumTable } from '~/core/utils/enums';

export const ReviewStatus = enumTable({
  invited: 'Davet Hazır',
  published: 'Yayında',
});
export type ReviewStatus = keyof typeof ReviewStatus;
