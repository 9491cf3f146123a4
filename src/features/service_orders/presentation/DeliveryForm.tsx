import calendar from 'icon:calendar_month';
import call from 'icon:call';
import checkCircle from 'icon:check_circle';
import person from 'icon:person';
import photoCamera from 'icon:photo_camera';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useKnown } from '~/core/data/useKnown';
import { useNow } from '~/core/data/useNow';
import { useAppContext, useLayer } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { AppClock } from '~/core/utils/AppClock';
import { digitsOf } from '~/core/utils/digitsOf';
import { StateError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { path } from '~/core/utils/path';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { givenName } from '~/domain/entities/customerName';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { useRight } from '~/features/auth/useRight';
import { lacksCard } from '~/features/cards/lacksCard';
import { showCardActivateSheet } from '~/features/cards/presentation/showCardActivateSheet';
import { checkPhone } from '~/features/customers/checkPhone';
import { photoCaptureLocation } from '~/features/photos/photoCaptureLocation';
import { customerProvider } from '~/features/providers/customers';
import { answerOrder } from '~/features/providers/orders';
import { AppHaptics } from '~/platform/AppHaptics';
import { DayButton } from '~/shared/widgets/DayButton';
import { Button } from '~/ui/Button';
import { atLeast } from '~/ui/form/atLeast';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { OneByOne } from '~/ui/OneByOne';
import { SwitchTile } from '~/ui/SwitchTile';
import { useSave } from '~/ui/saving/useSave';
import { TextField } from '~/ui/TextField';
import { deliveryFailure, missingHandover } from '../handover';
import classes from './DeliveryForm.module.css';
import { DeliveryReadinessCard } from './DeliveryReadinessCard';
import { RemainingPaymentCard } from './RemainingPaymentCard';
import { type Parting, VehicleDelivered } from './VehicleDelivered';

const checkReceiverPhone = (phone: string) =>
  digitsOf(phone) && !checkPhone(phone) ? undefined : 'Teslimden önce müşterinin telefonunu girin';

export function DeliveryForm({ order }: { order: ServiceOrder }) {
  const context = useAppContext();
  const { container, router } = context;
  const page = useLayer();
  const form = useForm();
  const { saving, save } = useSave();
  const mayChangeConsent = useRight(RolePermissions.canToggleSharedHistory);
  const seesPhones = useRight(RolePermissions.canSeeCustomerPhone);
  const hasNone = useWatch(customerProvider(order.customerId), ({ value }) => value?.phone.trim() === '');
  const lacksPhone = seesPhones && hasNone;
  const name = useTextController(givenName(order.ownerName));
  const phone = useTextController(order.ownerPhone);
  const note = useTextController();
  /** None until somebody picks one: the form may stay open over a weekend. */
  const [pickedDay, setPickedDay] = useState<Temporal.PlainDate>();
  const now = useNow();
  const shownDay = pickedDay ?? now;
  /** None until somebody asks the customer: then what the order says holds. */
  const [consent, setConsent] = useState<boolean>();

  const entered = () => ({
    deliveredToName: name.text.trim(),
    deliveredToPhone: phone.text.trim(),
    actualDeliveryAt: pickedDay ?? AppClock.now(),
    deliveryNote: note.text.trim(),
  });
  const handOver = (version: ServiceOrder, typed = entered()): ServiceOrder => {
    const photoConsent = consent ?? version.photoConsent;
    return { ...version, ...typed, status: 'delivered', photoConsent };
  };
  /** As it was when the member decided to deliver it: who has canceled it since is not overruled. */
  const known = useKnown([order], handOver);

  const goOn = async (offersCard: boolean) => {
    void AppHaptics.success();
    const parting = await router.show<Parting>(<VehicleDelivered offersCard={offersCard} />);
    if (!context.mounted) return;
    if (parting === 'send') {
      router.replace(`${path`/orders/${order.id}/notify`}?template=delivered`);
      return;
    }
    if (parting === 'card') await showCardActivateSheet(context, order.vehicleId);
    page.leave('/orders');
  };

  const deliver = () => {
    const typed = entered();
    const delivered = handOver(known[0], typed);
    const write = async () => {
      const orders = container.read(serviceOrderRepositoryProvider);
      const saved = answerOrder(container, await orders.updateOrder(delivered, known));
      const missing = missingHandover(saved, seesPhones ? typed : { ...typed, deliveredToPhone: '' });
      if (missing) throw new StateError(missing);
    };
    void save(() => Promise.all([lacksCard(container, order.vehicleId), write()]), {
      failed: (error) => deliveryFailure(errorText(error)),
      onSaved: ([offersCard]) => void goOn(offersCard),
    });
  };

  return (
    <OneByOne>
      <DeliveryReadinessCard orderId={order.id} />
      <RemainingPaymentCard order={order} />
      <Form form={form} onSubmit={deliver} className={classes.form}>
        <TextField
          controller={name}
          label="Teslim Alan Ad Soyad *"
          icon={person}
          autoCapitalize="words"
          validator={atLeast(3, 'Teslim alan kişiyi girin')}
        />
        <TextField
          controller={phone}
          label={lacksPhone ? 'Teslim Alan Telefon *' : 'Teslim Alan Telefon'}
          helper={lacksPhone ? 'Müşterinin telefonu kayıtlı değil; bu numara müşteri kaydına yazılır.' : undefined}
          icon={call}
          inputMode="tel"
          validator={lacksPhone ? checkReceiverPhone : undefined}
          dataKey="delivery-phone"
        />
        <DayButton
          icon={calendar}
          name="delivery"
          label={`Teslim Tarihi: ${FormatUtils.date(shownDay)}`}
          value={shownDay}
          reach={30}
          onPicked={setPickedDay}
        />
        <TextField controller={note} label="Teslim Notu" hint="Son kontrol notları..." minLines={3} maxLines={3} />
        <Button
          variant="outlined"
          icon={photoCamera}
          onPressed={() => void router.push(photoCaptureLocation(order.vehicleId, order.id))}
        >
          Teslim Fotoğrafı Ekle
        </Button>
        <SwitchTile
          flush
          title={<b>Fotoğrafları vitrinde kullanabilir miyiz?</b>}
          subtitle={
            mayChangeConsent
              ? 'Müşteriye sorun. Onay verirse önce/sonra kareleriniz vitrin profilinizde görünür; plaka ve müşteri bilgisi asla yayımlanmaz. Onay her zaman geri alınabilir.'
              : 'Bu onayı «Ortak araç geçmişi ve fotoğraf rızası» yetkisi olanlar değiştirebilir. Müşteri izin verdiyse onlara söyleyin, iş emrinden açsınlar.'
          }
          value={consent ?? order.photoConsent}
          onChanged={setConsent}
          enabled={mayChangeConsent && !saving}
          dataKey="delivery-photo-consent"
        />
        <Button type="submit" icon={checkCircle} color={SignalColor.green} busy={saving}>
          Teslim Edildi olarak işaretle
        </Button>
      </Form>
    </OneByOne>
  );
}
