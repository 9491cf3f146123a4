/*
 * Lists the roles as cards, with a closing card for tasks that no role can be given. The directory
 * is watched through its provider and supplies the cards as well as the decision whether a new
 * role may be added. Until a directory is there, the page shows progress or an error with a retry.
 */
import add from 'icon:add';
import { useDeferredValue } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { Fab } from '~/ui/Fab';
import { Scaffold } from '~/ui/Scaffold';
import { useListenReloadError } from '~/ui/useListenReloadError';
import { roleDirectoryProvider } from '../roleDirectoryProvider';
import { RoleCard } from './RoleCard';
import classes from './roles.module.css';

const TITLE = 'Roller ve yetkiler';

/** What each role may do. Open to everybody who works here. */
export function RolesScreen() {
  const container = useContainer();
  const router = useRouter();
  // The hooks stand before the early return because React needs them in the same order on each
  // render.
  const { value: directory, loading, error } = useDeferredValue(useWatch(roleDirectoryProvider));
  useListenReloadError(roleDirectoryProvider);
  // Tests for a missing directory, not for an error: once there is one, a failed reload leaves the
  // cards in place.
  if (!directory) {
    const reload = () => container.invalidate(roleDirectoryProvider);
    return (
      <Scaffold title={TITLE}>{loading ? <CentredProgress /> : <ErrorRetry error={error} onRetry={reload} />}</Scaffold>
    );
  }
  const { roles, ownerOnly, canManageCustomRoles, maxCustomRoles } = directory;
  // Needs both the right and a free place. With a maximum of 5, the button shows at four custom
  // roles and is gone at five.
  const hasRoom = canManageCustomRoles && RoleDirectory.customCount(directory) < maxCustomRoles;
  return (
    <Scaffold
      title={TITLE}
      contentWidth={640}
      fab={
        hasRoom && (
          <Fab
            icon={add}
            label="Yeni rol"
            onPressed={() => void router.push('/users/roles/edit?rol=yeni')}
            dataKey="roles-new"
          />
        )
      }
    >
      <p className={classes.intro}>
        Her rolün uygulamada ve panelde neler yapabildiği. Bir yetki kapatılınca o roldeki herkes için kapanır.
      </p>
      {roles.map((role) => (
        <RoleCard key={role.key} role={role} directory={directory} />
      ))}
      {ownerOnly.length > 0 && (
        <Card padding={16}>
          <h2 className={classes.heading}>Yalnız Patron</h2>
          <p>Bu işler hiçbir role verilemez:</p>
          {ownerOnly.map((task) => (
            <p key={task}>• {task}</p>
          ))}
        </Card>
      )}
    </Scaffold>
  );
}
