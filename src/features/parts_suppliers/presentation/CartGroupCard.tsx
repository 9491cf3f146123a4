import inventory from 'icon:inventory_2';
import { useController, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import type { SupplierCartGroup } from '../groupSupplierCart';
import { sendSupplierRequest } from '../sendSupplierRequest';
import { supplierCartProvider } from '../supplierCartProvider';
import { partsPrice } from '../supplierTexts';
import classes from './CartGroupCard.module.css';
import { CartLineRow } from './CartLineRow';
import { PaymentChoice } from './PaymentChoice';

const NOTE_LENGTH = 500;

/** What is wanted of one supplier, and all that goes with it. */
export function CartGroupCard({ group }: { group: SupplierCartGroup }) {
  const context = useAppContext();
  const { supplierId, supplierName, lines, total } = group;
  const cart = useWatch(supplierCartProvider.controller);
  const request = cart.requestTo(supplierId);
  const { sending, noteError, error } = useController(request);
  return (
    <Card padding={14} dataKey={`cart-group-${supplierId}`}>
      <h2 className={classes.supplier}>{supplierName}</h2>
      <ul className={classes.lines}>
        {lines.map((line) => (
          <CartLineRow key={line.productId} line={line} cart={cart} enabled={!sending} />
        ))}
      </ul>
      <Row align="baseline" justify="space-between" gap="2px 12px">
        <b>Tahmini toplam (KDV dahil)</b>
        <Text size={16} weight={800} dataKey={`cart-total-${supplierId}`}>
          {partsPrice(total)}
        </Text>
      </Row>
      <Note>Kesin tutar, talep gönderildiğinde parçacının güncel fiyatıyla hesaplanır.</Note>
      <PaymentChoice request={request} keyPrefix={`cart-pay-${supplierId}`} />
      <TextField
        controller={request.note}
        label="Parçacıya not (isteğe bağlı)"
        helper="Müşteri plakası ya da telefonu yazmayın; işletmenizin adı, telefonu ve adresi talebinizle birlikte parçacıya iletilir."
        error={noteError}
        maxLength={NOTE_LENGTH}
        maxLines={3}
        autoCapitalize="sentences"
        onChanged={request.onNoteChanged}
        staysAsTyped
        enabled={!sending}
        dataKey={`cart-note-${supplierId}`}
      />
      {error && (
        <p
          role="alert"
          className={classes.error}
          style={{ color: rvTokens.dangerText }}
          data-key={`cart-error-${supplierId}`}
        >
          {error}
        </p>
      )}
      <div className={classes.send}>
        <Button
          wide
          icon={inventory}
          busy={sending}
          onPressed={() => void sendSupplierRequest(context, group)}
          dataKey={`cart-submit-${supplierId}`}
        >
          Hazırlat
        </Button>
      </div>
    </Card>
  );
}
