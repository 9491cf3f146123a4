/** Lower case as Turkish writes it: "İ" to "i" and "I" to "ı", on every device. */
export function lowerTurkish(text: string): string {
  return text.replaceAll('İ', 'i').replaceAll('I', 'ı').toLowerCase();
}
