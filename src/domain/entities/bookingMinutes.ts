/** "45 dk", "1 saat", "1,5 saat" */
export function bookingSlotMinutesLabel(minutes: number): string {
  if (minutes < 60 || minutes % 30 !== 0) return `${minutes} dk`;
  return `${Math.trunc(minutes / 60)}${minutes % 60 === 0 ? '' : ',5'} saat`;
}

/** Notice and waiting times in words: none is "0 saat". */
export const bookingHoursLabel = (minutes: number): string =>
  minutes === 0 ? '0 saat' : bookingSlotMinutesLabel(minutes);
