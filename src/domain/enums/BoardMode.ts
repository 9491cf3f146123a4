import { enumTable } from '~/core/utils/enums';

/** Who looks at the workshop board: the staff, or customers who wait. */
export const BoardMode = enumTable({ workshop: 'Atölye', lobby: 'Bekleme salonu' });
export type BoardMode = keyof typeof BoardMode;
