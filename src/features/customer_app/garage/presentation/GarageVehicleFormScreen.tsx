import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import type { GarageVehicle } from '~/domain/entities/GarageVehicle';
import { Scaffold } from '~/ui/Scaffold';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { GarageVehicleDraft } from '../GarageVehicleDraft';
import { GarageSignIn } from './GarageSignIn';
import { GarageVehicleForm } from './GarageVehicleForm';
import { OwnVehiclePage } from './OwnVehiclePage';

/** Adds a vehicle to the garage, or changes the one with the id. */
export function GarageVehicleFormScreen({ id }: { id?: number }) {
  const { container } = useAppContext();
  const accountId = useWatch(customerSessionProvider, ({ account }) => account?.id);
  // Who has to sign in again finds everything as it was; whoever signs in instead finds nothing of it.
  const [drafts] = useState(() => new Map<number, GarageVehicleDraft>());
  const isNew = id === undefined;
  const title = isNew ? 'Araç ekle' : 'Aracı düzenle';
  if (accountId === undefined) return <GarageSignIn title={title} />;

  const form = (vehicle?: GarageVehicle) => {
    const draft = drafts.get(accountId) ?? new GarageVehicleDraft(container, vehicle);
    drafts.set(accountId, draft);
    return (
      <Scaffold title={title} contentWidth={560}>
        <GarageVehicleForm key={accountId} draft={draft} submitLabel={isNew ? 'Kaydet' : 'Değişiklikleri kaydet'} />
      </Scaffold>
    );
  };
  // Once it is filled, nothing that happens to the garage touches the form.
  if (isNew || drafts.has(accountId)) return form();
  return (
    <OwnVehiclePage id={id} title={title}>
      {form}
    </OwnVehiclePage>
  );
}
