import type { ReactNode } from 'react';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { OneByOne } from '~/ui/OneByOne';
import classes from './Showcase.module.css';

export const useManagesShowcase = (): boolean => useRight(RolePermissions.canManageShowcase);

/** Controls that change the showcase. Who may not do that can read them. */
export function ManagerControls({ children }: { children: ReactNode }) {
  return (
    <fieldset className={classes.rights} disabled={!useManagesShowcase()}>
      <div className={classes.controls}>
        <OneByOne>{children}</OneByOne>
      </div>
    </fieldset>
  );
}
