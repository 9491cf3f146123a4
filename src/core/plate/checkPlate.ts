import { PlateFormatter } from './PlateFormatter';

/** What is wrong with a plate that was typed. */
export const checkPlate = (plate: string): string | undefined =>
  PlateFormatter.isPlausible(plate) ? undefined : 'Geçerli bir plaka girin';
