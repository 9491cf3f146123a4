/*
 * Lists the actions that have no button of their own, with a hint where there is one. Nothing is
 * run here: a tap closes the sheet with the action, and whoever opened the sheet receives it and
 * runs it.
 */
import { useLayer } from '~/core/router';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { ListTile } from '~/ui/ListTile';
import { OrderAction } from '../OrderAction';
import { OrderActionLabel } from './OrderActionLabel';

/** For what its name alone doesn't tell. */
const hints: Partial<Record<OrderAction, string>> = {
  intake: 'Araç teslim alınırken doldurulan form',
  tasks: 'Ekibe atanan yapılacaklar',
  parts: 'Sipariş, tedarik ve takılan parçalar',
};

/** The content of a sheet that ends with the action that was tapped. */
export function MoreActions({ actions, orderId }: { actions: readonly OrderAction[]; orderId: string }) {
  // The type given here has to match the one the opener passes to showAppSheet, since the closed
  // value becomes its result.
  const { close } = useLayer<OrderAction>();
  return (
    <AppSheetBody title="Diğer işlemler">
      {actions.map((action) => {
        const { key, icon } = OrderAction[action];
        return (
          <ListTile
            key={action}
            icon={icon}
            title={<OrderActionLabel action={action} orderId={orderId} />}
            subtitle={hints[action]}
            onTap={() => close(action)}
            dataKey={`order-${key}`}
          />
        );
      })}
    </AppSheetBody>
  );
}
