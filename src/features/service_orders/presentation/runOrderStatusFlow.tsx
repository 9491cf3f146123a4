import { checkStep } from '~/core/data/checkStep';
import { bumpDataVersion } from '~/core/data/dataVersion';
import { writeOnTop } from '~/core/data/writeOnTop';
import type { AppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { path } from '~/core/utils/path';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { answerOrder } from '~/features/providers/orders';
import { AppHaptics } from '~/platform/AppHaptics';
import { askToConfirm } from '~/ui/askToConfirm';
import { showAppSheet } from '~/ui/showAppSheet';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { statusMessageTemplate } from '../statusMessageTemplate';
import { type StatusMessageAnswer, StatusMessageOffer } from './StatusMessageOffer';
import { StatusPicker } from './StatusPicker';

interface StatusFlowOptions {
  /** Where a gesture has said it already; else the user picks. */
  preselected?: ServiceOrderStatus;
}

/** Orders that are being moved: a second tap or swipe while the first is on its way does nothing. */
const moving = new WeakSet<ServiceOrder>();

/**
 * The one way to change an order's status: asks for the new one, guards closed orders, hands a vehicle that leaves to
 * the delivery page, and offers to tell the customer. For members who may change it.
 */
export async function runOrderStatusFlow(
  context: AppContext,
  order: ServiceOrder,
  options: StatusFlowOptions = {},
): Promise<void> {
  if (moving.has(order)) return;
  moving.add(order);
  try {
    await moveOn(context, order, options);
  } finally {
    moving.delete(order);
  }
}

async function moveOn(context: AppContext, order: ServiceOrder, { preselected }: StatusFlowOptions): Promise<void> {
  const { router } = context;
  const { id, vehicleId, status: former } = order;
  const status = preselected ?? (await showAppSheet<ServiceOrderStatus>(context, <StatusPicker current={former} />));
  if (!status || status === former || !context.mounted) return;

  const reopen = ServiceOrder.isClosed(order);
  if (reopen && !(await confirmReopening(context, former, status))) return;
  if (status === 'delivered') {
    void router.push(path`/orders/${id}/delivery`);
    return;
  }

  if (!(await writeStatus(context, id, { from: former, to: status, reopen }))) return;
  const template = statusMessageTemplate(status);
  if (!template) {
    showSaveSuccess(context, `Durum: ${ServiceOrderStatus[status].label}`);
    return;
  }
  void AppHaptics.success();
  if (!context.mounted) return;
  const canUndo = preselected !== undefined;
  const offer = <StatusMessageOffer vehicleId={vehicleId} status={status} template={template} canUndo={canUndo} />;
  const answer = await router.show<StatusMessageAnswer>(offer);
  if (answer === 'undo') await writeStatus(context, id, { from: status, to: former });
  if (answer === 'send' && context.mounted) {
    void router.push(`${path`/orders/${id}/notify`}?template=${template}`);
  }
}

async function confirmReopening(context: AppContext, from: ServiceOrderStatus, to: ServiceOrderStatus) {
  const user = context.container.read(currentUserProvider);
  if (!RolePermissions.canReopenOrder(user?.access)) {
    const missing = 'Kapanmış işi yeniden açmak için «Kapanmış işi yeniden açma» yetkisi gerekir.';
    showAppSnack(context, `${missing} Yetki için işletme sahibinize başvurun.`, 'info');
    return false;
  }
  const [closed, next] = [from, to].map((status) => ServiceOrderStatus[status].label);
  const isSure = await askToConfirm(context, {
    title: 'İş yeniden açılsın mı?',
    message: `Bu iş "${closed}" olarak kapandı. "${next}" durumuna alınarak yeniden açılacak.`,
    label: 'Yeniden Aç',
    dataKey: 'reopen-confirm',
    cancelKey: 'reopen-cancel',
  });
  return isSure && context.mounted;
}

interface StatusChange {
  readonly from: ServiceOrderStatus;
  readonly to: ServiceOrderStatus;
  readonly reopen?: boolean;
}

/** Whether it was written. A failure is told even when the page has gone meanwhile. */
async function writeStatus(context: AppContext, id: string, { from, to, reopen = false }: StatusChange) {
  const orders = context.container.read(serviceOrderRepositoryProvider);
  try {
    const moved = await writeOnTop(
      () => orders.findOrder(id),
      (current) => {
        // The page shows an old status.
        if (current?.status !== from) bumpDataVersion(context);
        checkStep(current?.status, { from, to }, (status) => ServiceOrderStatus[status].label);
        return current?.status === to ? current : () => orders.updateOrderStatus(id, to, reopen);
      },
    );
    answerOrder(context.container, moved);
  } catch (error) {
    showAppSnack(context, errorText(error), 'error');
    return false;
  }
  bumpDataVersion(context);
  return true;
}
