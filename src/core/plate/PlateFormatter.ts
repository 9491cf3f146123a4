const TURKISH = /^(\d{2})([A-Z]{1,3})(\d{1,5})$/;

/** Plain capitals: every kind of "i" is an "I", since plates know no other. */
const upper = (text: string) => text.replace(/[iıİ]/g, 'I').toUpperCase();

/**
 * The one normaliser of plates. They are compared and sent in the compact form, "34ABC123", and shown as "34 ABC 123".
 */
export const PlateFormatter = {
  normalize: (text: string): string => upper(text).replace(/[^A-Z0-9]/g, ''),

  /** Whether it is a Turkish plate, of a province that exists. */
  isValid(text: string): boolean {
    const province = Number(TURKISH.exec(PlateFormatter.normalize(text))?.[1] ?? 0);
    return province >= 1 && province <= 81;
  },

  display: (text: string): string => PlateFormatter.normalize(text).replace(TURKISH, '$1 $2 $3'),

  /** For a plate that may be foreign: its own groups stay as they were written. */
  displayFor(text: string, country?: string): string {
    if (!country && PlateFormatter.isValid(text)) return PlateFormatter.display(text);
    return text
      .split(/[\s\-·]+/)
      .map(PlateFormatter.normalize)
      .filter(Boolean)
      .join(' ');
  },

  /** Long enough to be looked up; says nothing about its form. */
  isPlausible(text: string): boolean {
    const { length } = PlateFormatter.normalize(text);
    return length >= 4 && length <= 12;
  },
};
