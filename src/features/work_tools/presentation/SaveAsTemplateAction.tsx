/*
 * Puts an icon button on an order that leaves its id in templateSourceOrderProvider and goes to
 * the template settings, where the tab of order templates picks it up.
 */
import bookmarkAdd from 'icon:bookmark_add';
import { useAppContext } from '~/core/router';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { IconButton } from '~/ui/IconButton';
import { templateSourceOrderProvider } from '../templateSourceOrderProvider';

/** Leads from an order to a new template with the same work. */
export function SaveAsTemplateAction({ order, access }: { order: ServiceOrder; access?: UserAccess }) {
  const { container, router } = useAppContext();
  // Stands after the hook, because React needs the same hooks on each render.
  if (!RolePermissions.canRequestTradeChange(access)) return null;
  const open = () => {
    // Set before the page changes: the tab looks for the id just once, when it is mounted.
    container.read(templateSourceOrderProvider.controller).state = order.id;
    void router.push('/settings/templates');
  };
  return <IconButton icon={bookmarkAdd} tooltip="Şablon olarak kaydet" onPressed={open} dataKey="save-as-template" />;
}
