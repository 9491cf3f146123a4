/*
 * Opens a sheet with the orders behind a figure and then goes to the one that was tapped. The
 * sheet itself does not navigate: it closes with the order as its result, and the function that
 * opened it pushes the page. In this way the sheet is gone from the stack before the new page
 * comes.
 */
import chevronRight from 'icon:chevron_right';
import { type AppContext, useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { showAppSheet } from '~/ui/showAppSheet';
import { Text } from '~/ui/Text';
import { VirtualList } from '~/ui/VirtualList';
import classes from './showOrdersSheet.module.css';
import { useOrderNames } from './useOrderNames';

/**
 * The total may exceed the number of orders, since the server can count some that the phone does
 * not hold.
 */
export interface ListedOrders {
  readonly title: string;
  /** Those that the phone knows. */
  readonly orders: readonly ServiceOrder[];
  /** How many there are. */
  readonly total: number;
  /** Whether an order leads to its payment in place of its own page. */
  readonly toPayment?: boolean;
}

/** Lists the orders behind a figure, and opens the one that somebody taps. */
export async function showOrdersSheet(context: AppContext, listed: ListedOrders): Promise<void> {
  const order = await showAppSheet<ServiceOrder>(context, <OrdersSheet {...listed} />);
  // There is no order when the sheet was closed without a tap on a row. The page that asked may
  // also have gone in the meantime, and then nothing is opened.
  if (!order || !context.mounted) return;
  void context.router.push(listed.toPayment ? path`/orders/${order.id}/payment` : path`/orders/${order.id}`);
}

/**
 * Takes no notice of toPayment, which matters only after the sheet has closed.
 */
function OrdersSheet({ title, orders, total }: ListedOrders) {
  const { close } = useLayer<ServiceOrder>();
  const { plateOf, customerOf } = useOrderNames();
  // With 3 orders of 40 the line reads "3 / 40 kayıt (son kayıtlar)". If the phone knows as many
  // as the total or more, its own count stands alone.
  const count = orders.length;
  return (
    <AppSheetBody title={title}>
      <p className={classes.count}>{count >= total ? `${count} kayıt` : `${count} / ${total} kayıt (son kayıtlar)`}</p>
      <div className={classes.orders}>
        {count === 0 && (
          <div className={classes.none}>
            <Text color={rvTokens.textSecondary}>Kayıt bulunamadı.</Text>
          </div>
        )}
        <VirtualList items={orders} keyOf={({ id }) => id} itemHeight={72} label={title}>
          {(order) => (
            <ListTile
              title={
                <span className={classes.title}>
                  <b>{plateOf(order)}</b>
                  <StatusChip compact status={order.status} />
                </span>
              }
              subtitle={
                <span className={classes.line}>
                  <span>{customerOf(order)}</span>
                  <span>{termsOf(order)}</span>
                </span>
              }
              trailing={<Icon path={chevronRight} />}
              onTap={() => close(order)}
            />
          )}
        </VirtualList>
      </div>
    </AppSheetBody>
  );
}

function termsOf(order: ServiceOrder): string {
  // Zero is falsy, so a settled order shows only its date; one of 1000 with 250.50 paid ends in
  // "Kalan: ₺749,50".
  const remaining = ServiceOrder.remainingAmount(order);
  // Begins with the separator because it follows the customer's name on the same line.
  const date = ` • ${FormatUtils.date(order.intakeAt)}`;
  return remaining ? `${date} • Kalan: ${FormatUtils.tl(remaining)}` : date;
}
