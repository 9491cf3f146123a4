import saveIcon from 'icon:save';
import { useState } from 'react';
import { useKnown } from '~/core/data/useKnown';
import { useAppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { path } from '~/core/utils/path';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { newCustomer } from '~/features/customers/newCustomer';
import { answerCustomer } from '~/features/providers/customers';
import { answerVehicle } from '~/features/providers/vehicles';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useCreation } from '~/ui/form/useCreation';
import { useTextController } from '~/ui/form/useTextController';
import { OneByOne } from '~/ui/OneByOne';
import { useSave } from '~/ui/saving/useSave';
import { VehicleDraft } from '../VehicleDraft';
import { askToPassOn } from './askToPassOn';
import { type Owner, OwnerFields } from './OwnerFields';
import { PlateRow } from './PlateRow';
import classes from './VehicleForm.module.css';
import { VehicleFormFields } from './VehicleFormFields';

export function VehicleForm({ vehicle }: { vehicle: Vehicle }) {
  const context = useAppContext();
  const { container } = context;
  const page = useLayer();
  const form = useForm();
  const [draft] = useState(() => new VehicleDraft(vehicle));
  const [registered] = useState<Owner>({ id: vehicle.customerId, isNew: false, kvkkConsent: false });
  const [owner, setOwner] = useState(registered);
  const name = useTextController();
  const phone = useTextController();
  const creation = useCreation(newCustomer);
  const known = useKnown([vehicle], () => draft.toVehicle(owner.id));
  const { saving, save } = useSave();

  const createOwner = async (businessId: string) => {
    const created = await creation.save({
      id: '',
      businessId,
      fullName: name.text.trim(),
      phone: phone.text.trim(),
      kvkkConsent: owner.kvkkConsent,
      marketingConsent: false,
    });
    const { id } = answerCustomer(container, created);
    // From now on a registered one: should the vehicle not be saved, the next try must not create another.
    setOwner({ ...owner, id, isNew: false });
    return id;
  };

  /** Whether an open order stays with the former customer. */
  const send = async (businessId: string) => {
    const chosenId = owner.isNew ? undefined : owner.id;
    // Not by ids: whom a form comes back with may be stored already, and only the orders be left.
    const isPassedOn = owner !== registered && chosenId !== '';
    const passOn = isPassedOn ? await askToPassOn(context, vehicle.id, chosenId) : undefined;
    const customerId = chosenId ?? (await createOwner(businessId));
    const vehicles = container.read(vehicleRepositoryProvider);
    answerVehicle(container, await vehicles.updateVehicle(draft.toVehicle(customerId), known));
    return passOn?.(customerId);
  };

  const submit = () => {
    const business = container.read(currentBusinessProvider);
    if (!business) return;
    void save(() => send(business.id), {
      done: (staysBehind) =>
        staysBehind ? 'Araç güncellendi. Açık iş emri eski müşteride kaldı.' : 'Araç güncellendi.',
      failed: (error) => `Kayıt yapılamadı: ${errorText(error)}`,
      onSaved: () => page.leave(path`/vehicles/${vehicle.id}`),
    });
  };

  return (
    <Form form={form} onSubmit={submit}>
      <OneByOne>
        <PlateRow draft={draft} />
        <h2 className={classes.heading}>Müşteri (isteğe bağlı)</h2>
        <OwnerFields owner={owner} onChanged={setOwner} name={name} phone={phone} />
        <h2 className={classes.heading}>Araç Bilgileri</h2>
        <VehicleFormFields draft={draft} saving={saving} />
        <Button type="submit" icon={saveIcon} busy={saving}>
          Güncelle
        </Button>
      </OneByOne>
    </Form>
  );
}
