import save from 'icon:save';
import { useState } from 'react';
import { bumpDataVersion } from '~/core/data/dataVersion';
import { useAppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { path } from '~/core/utils/path';
import { showAppSnack, showSaveSuccess } from '~/core/widgets/showAppSnack';
import { validateWithFeedback } from '~/core/widgets/validateWithFeedback';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { VehicleDraft } from '../VehicleDraft';
import { type Owner, OwnerFields } from './OwnerFields';
import { PlateRow } from './PlateRow';
import { VehicleFields } from './VehicleFields';
import classes from './VehicleForm.module.css';

export function VehicleForm({ vehicle }: { vehicle: Vehicle }) {
  const context = useAppContext();
  const { container } = context;
  const page = useLayer();
  const form = useForm();
  const [draft] = useState(() => new VehicleDraft(vehicle));
  const [owner, setOwner] = useState<Owner>({ id: vehicle.customerId, isNew: false, kvkkConsent: false });
  const name = useTextController();
  const phone = useTextController();
  const [saving, setSaving] = useState(false);

  const createOwner = async (businessId: string) => {
    const { id } = await container.read(customerRepositoryProvider).createCustomer({
      id: '',
      businessId,
      fullName: name.text.trim(),
      phone: phone.text.trim(),
      kvkkConsent: owner.kvkkConsent,
      marketingConsent: false,
    });
    bumpDataVersion(context);
    // From now on a registered one: should the vehicle not be saved, the next try must not create another.
    setOwner({ ...owner, id, isNew: false });
    return id;
  };

  const submit = async () => {
    if (!validateWithFeedback(form)) return;
    const business = container.read(currentBusinessProvider);
    if (!business) return;
    setSaving(true);
    try {
      const customerId = owner.isNew ? await createOwner(business.id) : owner.id;
      await container.read(vehicleRepositoryProvider).updateVehicle(draft.toVehicle(customerId), vehicle);
    } catch (error) {
      setSaving(false);
      if (context.mounted) showAppSnack(context, `Kayıt yapılamadı: ${errorText(error)}`, 'error');
      return;
    }
    bumpDataVersion(context);
    if (!context.mounted) return;
    showSaveSuccess(context, 'Araç güncellendi.');
    page.leave(path`/vehicles/${vehicle.id}`);
  };

  return (
    <Form form={form} onSubmit={submit} className={classes.form}>
      <PlateRow draft={draft} />
      <h2 className={classes.heading}>Müşteri (isteğe bağlı)</h2>
      <OwnerFields owner={owner} onChanged={setOwner} name={name} phone={phone} />
      <h2 className={classes.heading}>Araç Bilgileri</h2>
      <VehicleFields draft={draft} saving={saving} />
      <Button type="submit" icon={save} busy={saving}>
        Güncelle
      </Button>
    </Form>
  );
}
