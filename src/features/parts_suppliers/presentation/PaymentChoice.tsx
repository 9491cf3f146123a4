import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { supplierPaymentMethods } from '~/domain/enums/supplierOrderStates';
import { Chip } from '~/ui/Chip';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import type { SupplierRequest } from '../SupplierRequest';
import classes from './PaymentChoice.module.css';

/** How the workshop will pay in the supplier's shop. */
export function PaymentChoice({ request, keyPrefix }: { request: SupplierRequest; keyPrefix: string }) {
  const { paymentMethod, paymentMissing, sending } = useController(request);
  return (
    <fieldset className={classes.payment}>
      <legend>Ödeme yöntemi</legend>
      <div className={classes.methods}>
        {supplierPaymentMethods.map(({ key, label }) => (
          <Chip
            key={key}
            label={label}
            selected={key === paymentMethod}
            enabled={!sending}
            onTap={() => request.choosePayment(key)}
            dataKey={`${keyPrefix}-${key}`}
          />
        ))}
      </div>
      <div aria-live="polite">
        {paymentMissing ? (
          <Text size={13} color={rvTokens.dangerText}>
            Ödeme yöntemini seçin.
          </Text>
        ) : (
          <Note>Ödeme yöntemi yalnız bilgi içindir; ödemeyi parçacıya yaparsınız.</Note>
        )}
      </div>
    </fieldset>
  );
}
