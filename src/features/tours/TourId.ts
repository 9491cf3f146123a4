/** The guided tours, by the names under which the server and the phone keep them. */
export const TourId = {
  home: 'home',
  intakeCamera: 'intake_camera',
  serviceOrder: 'service_order',
  vehicleRecognition: 'vehicle_recognition',
  reports: 'reports',
  profile: 'profile',
  reviews: 'reviews',
  quotes: 'quotes',
  teamRoles: 'team_roles',
  whatsNewTours: 'whats_new_tours',
} as const;
export type TourId = keyof typeof TourId;
