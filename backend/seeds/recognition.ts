/** What the server makes of photos of vehicles. It looks at none of them; a test may say what it sees. */
export const recognition = () => ({
  /** In the place of its guess, such as `{ is_vehicle: false }`. */
  recognizedVehicle: undefined as Readonly<Record<string, unknown>> | undefined,
  /** What comes before the camera on a walk round a vehicle. */
  walk: [
    { view: 'front' },
    { view: 'dashboard', warning_lights: ['engine'] },
    { view: 'right' },
    { view: 'rear' },
    { view: 'left' },
    { view: 'closeup', damage_zone: 'sag_on_kapi', damage_zone_label: 'Sağ ön kapı' },
  ] as Readonly<Record<string, unknown>>[],
});
