import type { ReactNode } from 'react';
import { useWatch } from '~/core/container';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import classes from './Showcase.module.css';

export const useManagesShowcase = (): boolean =>
  useWatch(currentUserProvider, (user) => RolePermissions.canManageShowcase(user?.access));

/** Controls that change the showcase. Who may not do that can read them. */
export function ManagerControls({ children }: { children: ReactNode }) {
  return (
    <fieldset className={classes.controls} disabled={!useManagesShowcase()}>
      {children}
    </fieldset>
  );
}
