import { fold } from '~/core/utils/fold';

/** A part of the body where damage is marked. */
export interface IntakeDamageZone {
  /** As the server calls it. */
  readonly key: string;
  readonly label: string;
  /** Its place on the `DamageSketch`, in parts of its width and height. */
  readonly x: number;
  readonly y: number;
}

const zone = (key: string, label: string, x: number, y: number): IntakeDamageZone => ({ key, label, x, y });

export const intakeDamageZones: readonly IntakeDamageZone[] = [
  zone('on_tampon', 'Ön tampon', 0.11, 0.5),
  zone('kaput', 'Kaput', 0.24, 0.5),
  zone('on_cam', 'Ön cam', 0.375, 0.5),
  zone('tavan', 'Tavan', 0.56, 0.5),
  zone('arka_cam', 'Arka cam', 0.74, 0.5),
  zone('bagaj', 'Bagaj kapağı', 0.86, 0.5),
  zone('arka_tampon', 'Arka tampon', 0.925, 0.5),
  zone('sol_far', 'Sol far', 0.12, 0.76),
  zone('sag_far', 'Sağ far', 0.12, 0.24),
  zone('sol_stop', 'Sol stop', 0.915, 0.76),
  zone('sag_stop', 'Sağ stop', 0.915, 0.24),
  zone('sol_on_camurluk', 'Sol ön çamurluk', 0.24, 0.82),
  zone('sag_on_camurluk', 'Sağ ön çamurluk', 0.24, 0.18),
  zone('sol_on_kapi', 'Sol ön kapı', 0.47, 0.82),
  zone('sag_on_kapi', 'Sağ ön kapı', 0.47, 0.18),
  zone('sol_arka_kapi', 'Sol arka kapı', 0.63, 0.82),
  zone('sag_arka_kapi', 'Sağ arka kapı', 0.63, 0.18),
  zone('sol_arka_camurluk', 'Sol arka çamurluk', 0.8, 0.82),
  zone('sag_arka_camurluk', 'Sağ arka çamurluk', 0.8, 0.18),
  zone('sol_marspiyel', 'Sol marşpiyel', 0.55, 0.87),
  zone('sag_marspiyel', 'Sağ marşpiyel', 0.55, 0.13),
  zone('sol_ayna', 'Sol ayna', 0.365, 0.925),
  zone('sag_ayna', 'Sağ ayna', 0.365, 0.075),
  zone('jant', 'Jant', 0.5, 0.95),
];

export function intakeZoneByKey(key: string | undefined): IntakeDamageZone | undefined {
  return intakeDamageZones.find((zone) => zone.key === key);
}

/** The zone that the server means: by its key, else by its whole name, however that is written. */
export function resolveIntakeZone(key: string | undefined, label = ''): IntakeDamageZone | undefined {
  const name = fold(label);
  return intakeZoneByKey(key) ?? intakeDamageZones.find((zone) => fold(zone.label) === name);
}
