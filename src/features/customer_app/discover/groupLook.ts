/*
 * Gives each group of trades an icon and a colour, looked up by the group's key.
 */
import build from 'icon:build';
import carRepair from 'icon:car_repair';
import electricalServices from 'icon:electrical_services';
import localCarWash from 'icon:local_car_wash';
import localParking from 'icon:local_parking';
import precisionManufacturing from 'icon:precision_manufacturing';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { type AccentColor, SignalColor } from '~/core/theme/SignalColor';

interface GroupLook {
  readonly icon: string;
  readonly color: AccentColor;
}

/**
 * The keys have to match the group keys exactly, as a misspelt one silently gets the default look.
 * Colours may repeat; blue serves two groups.
 */
const looks = new Map<string, GroupLook>([
  ['onarim', { icon: build, color: SignalColor.orange }],
  ['bakim_kaplama', { icon: localCarWash, color: SignalColor.blue }],
  ['uzman_atolye', { icon: precisionManufacturing, color: SignalColor.green }],
  ['elektronik_aksesuar', { icon: electricalServices, color: SignalColor.amber }],
  ['yol_yardim_parca', { icon: carRepair, color: SignalColor.red }],
  ['otopark', { icon: localParking, color: SignalColor.blue }],
]);

/**
 * An unknown key still gets a look, so callers need no check of their own.
 */
export const groupLook = (key: string): GroupLook => looks.get(key) ?? { icon: build, color: rvTokens.accentStrong };
