/** What is left of a typed number without its blanks, dots and words. */
export const digitsOf = (text: string): string => text.replace(/\D/g, '');
