/** Names of the controls that a guided tour can point at. */
export const TourKeys = {
  homePlateField: 'home.plate_field',
  homePlateCamera: 'home.plate_camera',
  homeQuickIntake: 'home.quick_intake',
  navBar: 'tour.nav.bar',
  fab: 'tour.shell.fab',
  navVehicles: 'tour.nav.vehicles',
  navOrders: 'tour.nav.orders',
  navReports: 'tour.nav.reports',
  navSettings: 'tour.nav.settings',
  orderStatus: 'order.status',
  orderTrackingLink: 'order.tracking_link',
  orderPayment: 'order.payment',
  recognitionPhoto: 'recognition.photo',
  recognitionConfirm: 'recognition.confirm',
  intakeStepChips: 'intake.step_chips',
  intakeShutter: 'intake.shutter',
  intakeCloseUp: 'intake.close_up',
  intakeDone: 'intake.done',
} as const;
/**
 * The union of the values, such as 'order.status', not of the property names. It rests on `as
 * const` above: without that, the values would widen to string and any text would pass for a key.
 */
export type TourKey = (typeof TourKeys)[keyof typeof TourKeys];
