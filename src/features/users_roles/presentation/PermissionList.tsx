/*
 * Draws the permissions group by group as checkboxes and reports each tick to the parent. The
 * selection belongs to the parent too, so a box changes only when a new `selected` comes in.
 */
import type { RoleGroup } from '~/domain/entities/RoleDirectory';
import { Card } from '~/ui/Card';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { OneByOne } from '~/ui/OneByOne';
import classes from './roles.module.css';

interface PermissionListProps {
  groups: readonly RoleGroup[];
  /** What the signed-in member may allow others. The rest can be taken off, but not ticked. */
  grantable: ReadonlySet<string>;
  /**
   * May hold keys that are not in `grantable`, such as rights that somebody else gave.
   */
  selected: ReadonlySet<string>;
  enabled: boolean;
  onTicked: (key: string, isTicked: boolean) => void;
}

/**
 * A box can be used if its key is grantable or selected. One that is selected but not grantable
 * can be taken off; once it is, neither set holds the key and the box is disabled. Trimming the
 * subtitle removes the leading space where the description is empty.
 */
export function PermissionList({ groups, grantable, selected, enabled, onTicked }: PermissionListProps) {
  return (
    <div>
      <OneByOne>
        {groups.map((group) => (
          <Card key={group.label}>
            <h2 className={classes.group}>{group.label}</h2>
            {group.permissions.map(({ key, label, description }) => (
              <CheckboxTile
                key={key}
                title={label}
                subtitle={grantable.has(key) ? description : `${description} Sizde olmadığı için veremezsiniz.`.trim()}
                value={selected.has(key)}
                enabled={enabled && (grantable.has(key) || selected.has(key))}
                onChanged={(isTicked) => onTicked(key, isTicked)}
                dataKey={`perm-${key}`}
              />
            ))}
          </Card>
        ))}
      </OneByOne>
    </div>
  );
}
