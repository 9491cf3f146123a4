import { useLayer } from '~/core/router';
import { ListTile } from '~/ui/ListTile';
import classes from './QuickMenu.module.css';
import type { QuickAction } from './quickActions';

/** The content of a sheet that ends with the action that was tapped. */
export function QuickMenu({ actions }: { actions: readonly QuickAction[] }) {
  const { close } = useLayer<QuickAction>();
  return (
    <div className={classes.actions}>
      {actions.map((action) => (
        <ListTile
          key={action.name}
          icon={action.icon}
          title={action.label}
          onTap={() => close(action)}
          dataKey={`order-menu-${action.name}`}
        />
      ))}
    </div>
  );
}
