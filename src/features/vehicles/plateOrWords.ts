import { PlateFormatter } from '~/core/plate/PlateFormatter';

/** A search text as a plate is written; one with letters that no plate has stays as it is: "Şahin" is no "AHIN". */
export const plateOrWords = (text: string): string =>
  /[^\p{ASCII}ıİ]/u.test(text) ? text : PlateFormatter.display(text) || text;
