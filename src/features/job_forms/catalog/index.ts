import { boyaci } from './boyaci.ts';
import { egzoz } from './egzoz.ts';
import type { FormMap } from './fields.ts';
import { kaportaci } from './kaportaci.ts';
import { mekanik } from './mekanik.ts';
import { motosiklet } from './motosiklet.ts';
import { otoCam } from './otoCam.ts';
import { otoElektrik } from './otoElektrik.ts';

/** The forms of each trade. */
export const jobFormCatalog: ReadonlyMap<string, readonly FormMap[]> = new Map([
  ['kaportaci', kaportaci],
  ['boyaci', boyaci],
  ['mekanik', mekanik],
  ['oto_elektrik', otoElektrik],
  ['motosiklet', motosiklet],
  ['oto_cam', otoCam],
  ['egzoz', egzoz],
]);
