/** Today's bookings on the dashboard. */
export function BookingTodayCard() {
  return null;
}
