/*
 * Shows one role as an expandable card. The closed card counts the permissions the role holds
 * against the number there is and adds the members and a summary. Opened, it walks through the
 * directory's groups and marks each permission as allowed or not, so that refusals are visible
 * too. It keeps no state of its own: the figures come from the role and directory passed in, and
 * editing happens on another page, reached through the router.
 */
import checkCircle from 'icon:check_circle';
import minusCircle from 'icon:do_not_disturb_on';
import editIcon from 'icon:edit';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { path } from '~/core/utils/path';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import type { RoleRow } from '~/domain/entities/RoleRow';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { ExpansionTile } from '~/ui/ExpansionTile';
import { Icon } from '~/ui/Icon';
import classes from './roles.module.css';

/** A role, with every permission there is once it is opened. */
export function RoleCard({ role, directory }: { role: RoleRow; directory: RoleDirectory }) {
  const router = useRouter();
  const { key, label, locked, customized, memberCount, summary, discountLimitPercent } = role;
  // The keys of the whole directory, which serve both as the total in the subtitle and as the set
  // that a locked role is taken to hold.
  const all = RoleDirectory.allKeys(directory);
  // A locked role counts as having everything, whatever its own list says. With 26 keys it reads
  // 26/26, while another role with four keys reads 4/26.
  const allowed = locked ? all : role.permissions;
  // Compares with undefined because 0 is a real limit: it gives " (en çok %0)", whereas an absent
  // limit gives no text. The text appears only beside an allowed 'discount.apply'.
  const limit = locked || discountLimitPercent === undefined ? '' : ` (en çok %${discountLimitPercent})`;
  return (
    <Card dataKey={`role-${key}`}>
      <ExpansionTile
        title={<b>{label}</b>}
        subtitle={
          <>
            {`${allowed.length}/${all.length} yetki · ${memberCount} kişi`}
            {customized && ' · işletmeye göre ayarlı'}
            <br />
            {summary}
          </>
        }
      >
        <div className={classes.permissions}>
          {directory.groups.map((group) => (
            <section key={group.label}>
              <h3 className={classes.heading}>{group.label}</h3>
              <ul>
                {group.permissions.map((permission) => {
                  const isAllowed = allowed.includes(permission.key);
                  return (
                    <li key={permission.key} className={classes.permission}>
                      {isAllowed ? (
                        <Icon path={checkCircle} size={20} color={SignalColor.green} label="Yapabilir" />
                      ) : (
                        <Icon path={minusCircle} size={20} color={rvTokens.textMuted} label="Yapamaz" />
                      )}
                      {permission.label}
                      {isAllowed && permission.key === 'discount.apply' && limit}
                    </li>
                  );
                })}
              </ul>
            </section>
          ))}
          {role.editable && !locked && (
            <Button
              variant="text"
              icon={editIcon}
              onPressed={() => void router.push(path`/users/roles/edit?rol=${key}`)}
              dataKey={`role-edit-${key}`}
            >
              Yetkileri düzenle
            </Button>
          )}
        </div>
      </ExpansionTile>
    </Card>
  );
}
