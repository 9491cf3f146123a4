import add from 'icon:add';
import call from 'icon:call';
import engineering from 'icon:engineering';
import event from 'icon:event';
import login from 'icon:login';
import person from 'icon:person';
import saveIcon from 'icon:save';
import settings from 'icon:settings';
import { useState } from 'react';
import { useNow } from '~/core/data/useNow';
import { useAppContext } from '~/core/router';
import { AppClock } from '~/core/utils/AppClock';
import { StateError } from '~/core/utils/errors';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Moment } from '~/core/utils/moment';
import { path } from '~/core/utils/path';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useRight } from '~/features/auth/useRight';
import { photoCaptureLocation } from '~/features/photos/photoCaptureLocation';
import { AppHaptics } from '~/platform/AppHaptics';
import { DayButton } from '~/shared/widgets/DayButton';
import { Button } from '~/ui/Button';
import { atLeast } from '~/ui/form/atLeast';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useCreation } from '~/ui/form/useCreation';
import { useTextController } from '~/ui/form/useTextController';
import { Halves } from '~/ui/Halves';
import { Note } from '~/ui/Note';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { newOrder } from '../newOrder';
import { OfferPhotos } from './OfferPhotos';
import { OrderVehicleField } from './OrderVehicleField';
import classes from './ServiceOrderFormScreen.module.css';

/** How far from today an order's dates may be, in days. */
const REACH = 365;

/** Opens an order for a vehicle that is registered. `vehicleId` chooses it from the start. */
export function ServiceOrderFormScreen({ vehicleId: given }: { vehicleId?: string }) {
  const context = useAppContext();
  const { container, router } = context;
  const entersAmounts = useRight(RolePermissions.canEnterOrderAmounts);
  const form = useForm();
  const creation = useCreation(newOrder);
  const { saving, save } = useSave();
  const [vehicleId, setVehicleId] = useState(given);
  /** None is now, until somebody picks a day or saves. */
  const [intakeAt, setIntakeAt] = useState<Moment>();
  const now = useNow();
  const [estimatedDeliveryAt, setEstimatedDeliveryAt] = useState<Moment>();
  const broughtByName = useTextController();
  const broughtByPhone = useTextController();
  const complaint = useTextController();
  const problem = useTextController();
  const plannedWork = useTextController();
  const partsToChange = useTextController();
  const labor = useTextController();
  const parts = useTextController();

  const send = async (id: string, businessId: string, takenInAt: Moment) => {
    const vehicle = await container.read(vehicleRepositoryProvider).findVehicle(id);
    if (!vehicle) throw new StateError('Araç bulunamadı.');
    const owner = await container.read(customerRepositoryProvider).findCustomer(vehicle.customerId);
    return creation.save({
      businessId,
      vehicleId: id,
      customerId: vehicle.customerId,
      broughtByName: broughtByName.text.trim() || owner?.fullName,
      broughtByPhone: broughtByPhone.text.trim() || owner?.phone,
      ownerName: owner?.fullName,
      ownerPhone: owner?.phone,
      intakeAt: takenInAt,
      estimatedDeliveryAt,
      problemDescription: problem.text.trim(),
      customerComplaint: complaint.text.trim(),
      plannedWork: plannedWork.text.trim(),
      partsToChange: partsToChange.text.trim(),
      laborAmount: entersAmounts ? (numbers.amount.read(labor.text) ?? 0) : undefined,
      partsAmount: entersAmounts ? (numbers.amount.read(parts.text) ?? 0) : undefined,
    });
  };

  const goOn = async (order: ServiceOrder) => {
    const takesPhotos = await router.show<boolean>(<OfferPhotos />);
    if (!context.mounted) return;
    void AppHaptics.success();
    router.replace(takesPhotos ? photoCaptureLocation(order.vehicleId, order.id) : path`/orders/${order.id}`);
  };

  const submit = () => {
    if (!vehicleId) {
      showAppSnack(context, 'Araç seçin.', 'info');
      return;
    }
    const business = container.read(currentBusinessProvider);
    if (!business) return;
    const takenInAt = intakeAt ?? AppClock.now();
    setIntakeAt(takenInAt);
    void save(() => send(vehicleId, business.id, takenInAt), { onSaved: (order) => void goOn(order) });
  };

  return (
    <Scaffold title="Yeni İş Emri" contentWidth={560}>
      <Form form={form} onSubmit={submit}>
        <OrderVehicleField id={vehicleId} onChanged={setVehicleId} />
        {given === undefined && (
          <div className={classes.newVehicle}>
            <Button
              variant="text"
              icon={add}
              enabled={!saving}
              onPressed={() => router.replace('/intake?kamera=1')}
              dataKey="order-form-new-vehicle"
            >
              Araç listede yok mu? Plakayla yeni araç + iş emri
            </Button>
          </div>
        )}
        <Halves>
          <DayButton
            icon={login}
            name="intake"
            label={`Giriş: ${FormatUtils.date(intakeAt ?? now)}`}
            value={intakeAt}
            reach={REACH}
            onPicked={setIntakeAt}
          />
          <DayButton
            icon={event}
            name="delivery"
            label={estimatedDeliveryAt ? `Teslim: ${FormatUtils.date(estimatedDeliveryAt)}` : 'Tahmini Teslim'}
            value={estimatedDeliveryAt}
            reach={REACH}
            onPicked={setEstimatedDeliveryAt}
            onCleared={() => setEstimatedDeliveryAt(undefined)}
          />
        </Halves>
        <TextField
          controller={broughtByName}
          label="Aracı Getiren (boşsa araç sahibi)"
          icon={person}
          autoCapitalize="words"
        />
        <TextField controller={broughtByPhone} label="Getiren Telefonu" icon={call} inputMode="tel" />
        <TextField
          controller={complaint}
          label="Müşteri Şikayeti *"
          hint="Müşterinin bildirdiği sorun..."
          maxLines={2}
          validator={atLeast(1, 'Şikayet girin')}
        />
        <TextField controller={problem} label="Problem Tanımı" hint="Teknik tespit..." maxLines={2} />
        <TextField
          controller={plannedWork}
          label="Planlanan İşlem"
          hint="Örn: Ön tampon değişimi, boya..."
          maxLines={2}
        />
        <TextField
          controller={partsToChange}
          label="Değişecek Parçalar"
          hint="Örn: Ön tampon, sağ far..."
          maxLines={2}
        />
        {entersAmounts && (
          <>
            <h2 className={classes.heading}>İlk Ücret Tahmini</h2>
            <Halves>
              <TextField controller={labor} label="İşçilik (₺)" icon={engineering} number={numbers.amount} />
              <TextField controller={parts} label="Parça (₺)" icon={settings} number={numbers.amount} />
            </Halves>
          </>
        )}
        <Button type="submit" icon={saveIcon} busy={saving}>
          İş Emrini Oluştur
        </Button>
        <Note faint align="center">
          Kayıttan sonra fotoğraf eklemeniz önerilir.
        </Note>
      </Form>
    </Scaffold>
  );
}
