import { joined } from '~/core/utils/joined';
import { unitLabel } from '~/domain/entities/job_forms/unitLabel';
import type { JobFormFieldDef } from './JobFormFieldDef';

/** "Kilometre (km) *" */
export function fieldLabel({ label, unit, required }: JobFormFieldDef): string {
  const shownUnit = unitLabel(unit);
  return joined([label, shownUnit && `(${shownUnit})`, required && '*'], ' ');
}
