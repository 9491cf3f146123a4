export interface DamageMapPanel {
  readonly code: string;
  /** On a drawing of 120 by 220, the front at the top. */
  readonly rect: readonly [left: number, top: number, right: number, bottom: number];
}

const panel = (code: string, ...rect: DamageMapPanel['rect']): DamageMapPanel => ({ code, rect });

/** What can be marked on a passenger car, seen from above. */
export const damageMapPanels: readonly DamageMapPanel[] = [
  panel('on_tampon', 22, 0, 98, 14),
  panel('kaput', 28, 16, 92, 66),
  panel('tavan', 30, 98, 90, 150),
  panel('bagaj', 28, 172, 92, 204),
  panel('arka_tampon', 22, 206, 98, 220),
  panel('sol_on_camurluk', 4, 18, 26, 70),
  panel('sol_on_kapi', 4, 72, 26, 120),
  panel('sol_arka_kapi', 4, 122, 26, 168),
  panel('sol_arka_camurluk', 4, 170, 26, 204),
  panel('sag_on_camurluk', 94, 18, 116, 70),
  panel('sag_on_kapi', 94, 72, 116, 120),
  panel('sag_arka_kapi', 94, 122, 116, 168),
  panel('sag_arka_camurluk', 94, 170, 116, 204),
];

export const kDamageMapCodes: ReadonlySet<string> = new Set(damageMapPanels.map(({ code }) => code));

const FEWEST_PANELS = 8;

/** Whether the options of a field are the panels of a car, and not just one or the other of them. */
export const supportsDamageMap = (options: readonly string[]): boolean =>
  options.filter((option) => kDamageMapCodes.has(option)).length >= FEWEST_PANELS;
