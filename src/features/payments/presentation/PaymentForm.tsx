import saveIcon from 'icon:save';
import { useId, useState } from 'react';
import { useKnown } from '~/core/data/useKnown';
import { useAppContext, useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { enumValues } from '~/core/utils/enums';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { path } from '~/core/utils/path';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { type PricedOrder, ServiceOrder } from '~/domain/entities/ServiceOrder';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { useRight } from '~/features/auth/useRight';
import { usePriceRemarks } from '~/features/order_ops/usePriceRemarks';
import { answerOrder } from '~/features/providers/orders';
import { AppHaptics } from '~/platform/AppHaptics';
import { askToConfirm } from '~/ui/askToConfirm';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { Halves } from '~/ui/Halves';
import { OneByOne } from '~/ui/OneByOne';
import { SwitchTile } from '~/ui/SwitchTile';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { showSuccessFlash } from '~/ui/showSuccessFlash';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { doubtIn, type PaymentAmount, type PaymentChanges, withPayment } from '../PaymentChanges';
import { PaymentRecorder } from '../PaymentRecorder';
import { AmountField } from './AmountField';
import classes from './PaymentForm.module.css';
import { PaymentTotals } from './PaymentTotals';
import { RemoteCollectionSection } from './RemoteCollectionSection';

const METHODS = enumValues(PaymentMethod);
const DOUBT = {
  title: 'Tutar doğru mu?',
  label: 'Doğru, kaydet',
  cancelLabel: 'Düzelt',
  isRisky: true,
  dataKey: 'payment-amount-sure',
  cancelKey: 'payment-amount-correct',
};

export function PaymentForm({ order: loaded }: { order: PricedOrder }) {
  const context = useAppContext();
  const page = useLayer();
  const form = useForm();
  const { saving, save } = useSave();
  const canEdit = useRight(RolePermissions.canEditPayments);
  /** All else goes on following the order. */
  const [changes, setChanges] = useState<PaymentChanges>({});
  const known = useKnown([loaded], (version) => withPayment(version, changes));
  const [recorder] = useState(() => new PaymentRecorder(context.container.read(serviceOrderRepositoryProvider), known));
  const note = useTextController(loaded.paymentNote, { follows: changes.paymentNote === undefined });
  const methodHeading = useId();

  const change = (entered: PaymentChanges) => {
    // Of what he has changed, the member knows only how it was when he began, such as when he opened the calculator.
    const begun = Object.keys(changes).map((field) => [field, known[0][field as keyof PricedOrder]]);
    known[0] = { ...loaded, ...Object.fromEntries(begun) };
    setChanges((latest) => ({ ...latest, ...entered }));
  };
  const entered = withPayment(loaded, changes);
  /** A payment that a colleague has taken since is told when this one is saved, and moves nothing meanwhile. */
  const paidBefore = (changes.paidAmount === undefined ? loaded : known[0]).paidAmount;

  const finish = async (saved: ServiceOrder) => {
    const remaining = ServiceOrder.remainingAmount(saved);
    if (remaining !== undefined && entered.paidAmount > loaded.paidAmount) {
      void AppHaptics.confirm();
      await showSuccessFlash(context, remaining === 0 ? 'Ödeme tamamlandı' : 'Ödeme alındı', {
        countFrom: ServiceOrder.remainingAmount(loaded),
        countTo: remaining,
        formatter: (value) => FormatUtils.tl(Math.round(value)),
      });
      if (!context.mounted) return;
    }
    showSaveSuccess(context, 'Ödeme bilgileri kaydedildi.');
    page.leave(path`/orders/${loaded.id}`);
    // Whoever has gone on meanwhile stays here, and what is saved follows the order again.
    const isUnsaved = ([field, value]: [string, unknown]) => value !== changes[field as keyof PaymentChanges];
    setChanges((latest) => Object.fromEntries(Object.entries(latest).filter(isUnsaved)));
  };

  const submit = async () => {
    const message = doubtIn(entered, changes, paidBefore);
    if (message && !(await askToConfirm(context, { ...DOUBT, message }))) return;
    void save(async () => answerOrder(context.container, await recorder.save(changes)), { onSaved: finish });
  };

  // Whatever is typed: a line that comes and goes would move the fields below it.
  const remarks = usePriceRemarks(loaded);
  const amount = (name: PaymentAmount, label: string, helper?: string) => (
    <AmountField
      label={label}
      stored={loaded[name]}
      typed={changes[name]}
      enabled={canEdit}
      helper={helper}
      onChanged={(typed) => change({ [name]: typed })}
    />
  );

  return (
    <OneByOne>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <OneByOne>
          <Halves>
            {amount('laborAmount', 'İşçilik', joined([remarks.labor, remarks.approved], ' · '))}
            {amount('partsAmount', 'Parça', remarks.parts)}
            {amount('discountAmount', 'İndirim')}
            {amount('paidAmount', 'Ödenen', paidBefore > 0 ? 'Bugüne kadar alınanların toplamı' : undefined)}
          </Halves>
          <PaymentTotals order={entered} paidBefore={canEdit ? paidBefore : 0} />
          <h2 id={methodHeading} className={classes.heading}>
            Ödeme Yöntemi
          </h2>
          {/* biome-ignore lint/a11y/useSemanticElements: a fieldset can't be laid out like this */}
          <div role="group" aria-labelledby={methodHeading} className={classes.methods}>
            {METHODS.map((method) => (
              <Chip
                key={method}
                label={PaymentMethod[method].label}
                selected={entered.paymentMethod === method}
                enabled={canEdit}
                onTap={() => change({ paymentMethod: method })}
              />
            ))}
          </div>
          <SwitchTile
            flush
            title="Açık Hesap (veresiye)"
            value={entered.paymentStatus === 'openAccount'}
            onChanged={(openAccount) => change({ openAccount })}
            enabled={canEdit}
          />
          <TextField
            controller={note}
            label="Ödeme Notu"
            hint="Örn: Kalan tutar teslimde alınacak"
            minLines={2}
            maxLines={4}
            enabled={canEdit}
            onChanged={(text) => change({ paymentNote: text.trim() })}
          />
          {canEdit ? (
            <Button type="submit" icon={saveIcon} busy={saving}>
              Ödemeyi Kaydet
            </Button>
          ) : (
            <Text align="center" color={rvTokens.textMuted}>
              Ödeme düzenleme yetkiniz yok (yalnızca görüntüleme).
            </Text>
          )}
        </OneByOne>
      </Form>
      <RemoteCollectionSection order={loaded} remaining={ServiceOrder.remainingAmount(entered)} />
    </OneByOne>
  );
}
