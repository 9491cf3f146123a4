import moreVert from 'icon:more_vert';
import { Menu as Base } from '@base-ui/react/menu';
import { useState } from 'react';
import { useBackGuard } from '~/core/router/useBackGuard';
import { Icon } from './Icon';
import button from './IconButton.module.css';
import { type IconSource, iconOf } from './iconOf';
import classes from './Menu.module.css';
import { useClosing } from './useClosing';

interface MenuEntry {
  label: string;
  onSelected: () => void;
  icon?: IconSource;
  color?: string;
  enabled?: boolean;
  dataKey?: string;
}

interface MenuProps {
  /** The name of the button that opens it. */
  tooltip: string;
  entries: readonly MenuEntry[];
  enabled?: boolean;
  dataKey?: string;
}

/** A button with three dots and the actions behind it. */
export function Menu(props: MenuProps) {
  const { tooltip, enabled = true, dataKey } = props;
  const closing = useClosing(enabled);
  const [used, setUsed] = useState(false);
  // Lists have one on each row, and what a menu is made of takes longer to draw than the row.
  if (used) return <UsedMenu {...props} />;
  return (
    <button
      type="button"
      className={button.button}
      {...closing}
      title={tooltip}
      aria-label={tooltip}
      aria-haspopup="menu"
      onClick={() => setUsed(true)}
      data-key={dataKey}
    >
      <Icon path={moreVert} />
    </button>
  );
}

function UsedMenu({ tooltip, entries, enabled = true, dataKey }: MenuProps) {
  const closing = useClosing(enabled);
  const [open, setOpen] = useState(true);
  useBackGuard(!open, () => setOpen(false));
  return (
    <Base.Root open={open} onOpenChange={(wish) => setOpen(wish && enabled)}>
      <Base.Trigger className={button.button} {...closing} title={tooltip} aria-label={tooltip} data-key={dataKey}>
        <Icon path={moreVert} />
      </Base.Trigger>
      <Base.Portal>
        <Base.Positioner className={classes.positioner} align="end" sideOffset={4} collisionPadding={8}>
          <Base.Popup className={classes.menu}>
            {entries.map((entry) => (
              <Base.Item
                key={entry.label}
                className={classes.item}
                style={{ color: entry.color }}
                disabled={entry.enabled === false}
                onClick={entry.onSelected}
                data-key={entry.dataKey}
              >
                {iconOf(entry.icon, 20)}
                <span className="rv-label">{entry.label}</span>
              </Base.Item>
            ))}
          </Base.Popup>
        </Base.Positioner>
      </Base.Portal>
    </Base.Root>
  );
}
