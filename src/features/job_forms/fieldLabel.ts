import { joined } from '~/core/utils/joined';
import type { JobFormFieldDef } from './JobFormFieldDef';
import { unitLabel } from './unitLabel';

/** "Kilometre (km) *" */
export function fieldLabel({ label, unit, required }: JobFormFieldDef): string {
  const shownUnit = unitLabel(unit);
  return joined([label, shownUnit && `(${shownUnit})`, required && '*'], ' ');
}
