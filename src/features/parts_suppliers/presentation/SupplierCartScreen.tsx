/*
 * Shows the lines of the watched cart grouped by supplier, with a card for each group. The user's
 * right to order is settled first: without it a note takes the place of everything else. Both the
 * cart and the user are watched, so the page follows a change of either.
 */
import { useWatch } from '~/core/container';
import { useOwnDraft } from '~/core/router/useOwnDraft';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { canOrderParts, ORDER_RIGHT_NOTE } from '../canOrderParts';
import { groupSupplierCart } from '../groupSupplierCart';
import { supplierCartProvider } from '../supplierCartProvider';
import { PICK_UP_NOTE } from '../supplierTexts';
import { CartGroupCard } from './CartGroupCard';
import { supplierMuted } from './supplierMuted';

/** The request list: one card for each supplier, and each is sent by itself. */
export function SupplierCartScreen() {
  useOwnDraft();
  // This and the cart are watched whatever the right turns out to be, because hooks must run in
  // the same order on every render.
  const canOrder = useWatch(currentUserProvider, canOrderParts);
  const groups = groupSupplierCart(useWatch(supplierCartProvider));
  // Without the right the note stands alone, even if the list still holds lines. With it there is
  // either the text for an empty list, or the pick-up note and then the group cards.
  return (
    <Scaffold title="Parça talep listesi" contentWidth={720}>
      {!canOrder && (
        <Card padding={16} dataKey="supplier-cart-role">
          {ORDER_RIGHT_NOTE}
        </Card>
      )}
      {canOrder && groups.length === 0 && (
        <Card padding={16} dataKey="supplier-cart-empty">
          Talep listeniz boş. Parça arayıp talep listesine ekleyin.
        </Card>
      )}
      {canOrder && groups.length > 0 && (
        <Text {...supplierMuted(14)} dataKey="supplier-cart-info">
          {PICK_UP_NOTE}
        </Text>
      )}
      {canOrder && groups.map((group) => <CartGroupCard key={group.supplierId} group={group} />)}
    </Scaffold>
  );
}
