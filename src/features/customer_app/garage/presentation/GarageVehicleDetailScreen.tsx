/*
 * Shows one vehicle with its dates, service book, reports, reminders and shares, and lets its
 * owner edit or delete it. The screen first settles whether somebody is signed in, then
 * OwnVehiclePage finds the vehicle by id in the garage list, and only then is the detail mounted.
 * The providers of the separate parts are keyed by the vehicle's id and are used for loading
 * ahead, for refreshing and for showing the sections together.
 */
import deleteIcon from 'icon:delete';
import edit from 'icon:edit';
import { useWatch } from '~/core/container';
import { useAhead } from '~/core/data/useAhead';
import { useAppContext, useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { GarageVehicle } from '~/domain/entities/GarageVehicle';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Together } from '~/shared/widgets/Together';
import { CentredProgress } from '~/ui/CentredProgress';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { NewTermsCard } from '../../shell/presentation/NewTermsCard';
import { editVehiclePath, GARAGE_PATH } from '../garagePaths';
import { garageProvider, remindersProvider, serviceBookProvider, sharesProvider } from '../garageProviders';
import { useGarage } from '../useGarage';
import { GarageSignIn } from './GarageSignIn';
import { OwnVehiclePage } from './OwnVehiclePage';
import { RemindersSection } from './RemindersSection';
import { ServiceBookSection } from './ServiceBookSection';
import { SharesSection } from './SharesSection';
import { VehicleDates } from './VehicleDates';
import { VehicleReportsSection } from './VehicleReportsSection';

const TITLE = 'Araç';

/**
 * The one list behind loading ahead, refreshing and the shared placeholder. A provider added here
 * takes part in all three.
 */
const partsOf = (id: number) => [serviceBookProvider(id), remindersProvider(id), sharesProvider(id)];

/** Everything that its owner keeps about one vehicle. */
export function GarageVehicleDetailScreen({ id }: { id: number }) {
  const isSignedIn = useWatch(customerSessionProvider, ({ account }) => account !== undefined);
  // Hooks have to run on every render, so this stands before the early return and gets an empty
  // list when signed out. Asking here rather than in VehicleDetail means that the parts need not
  // wait until the vehicle is found.
  useAhead(isSignedIn ? partsOf(id) : []);
  if (!isSignedIn) return <GarageSignIn title={TITLE} />;
  return (
    <OwnVehiclePage id={id} title={TITLE}>
      {(vehicle) => <VehicleDetail vehicle={vehicle} />}
    </OwnVehiclePage>
  );
}

function VehicleDetail({ vehicle }: { vehicle: GarageVehicle }) {
  const { id } = vehicle;
  const context = useAppContext();
  const { container, router } = context;
  const { leave } = useLayer();
  // VehicleDates gets this same object, so an action it starts through it also disables the delete
  // button here.
  const garage = useGarage();
  const title = GarageVehicle.title(vehicle);
  const subtitle = GarageVehicle.subtitle(vehicle);

  const parts = partsOf(id);
  // The parts are only invalidated; the promise handed to the indicator is that of the garage
  // list. The vehicle itself comes from that list, so its title and dates are renewed with it.
  const refresh = () => {
    for (const part of parts) container.invalidate(part);
    return container.refresh(garageProvider);
  };
  const remove = async () => {
    const isSure = await confirmDestructive(context, {
      title: `${title} silinsin mi?`,
      message: 'Araç ve girdiğin tarihler silinir. Servislerden eklenen kayıtlar durur.',
      label: 'Sil',
    });
    // The page may have gone while the question was open, so a yes alone is not enough to go on.
    if (!isSure || !context.mounted) return;
    // Leaves only after the removal has succeeded, since this page has no vehicle to show from
    // then on. The server's answer is passed on as the message.
    await garage.act(async (source, token) => ({ message: await source.remove(token, id) }), {
      onSaved: () => leave(GARAGE_PATH),
    });
  };
  return (
    <Scaffold
      title={title}
      contentWidth={640}
      actions={
        <>
          <IconButton icon={edit} tooltip="Düzenle" onPressed={() => void router.push(editVehiclePath(id))} />
          <IconButton icon={deleteIcon} tooltip="Sil" enabled={!garage.acting} onPressed={() => void remove()} />
        </>
      }
    >
      <NewTermsCard />
      <PlateRefreshIndicator onRefresh={refresh}>
        {subtitle && <Text color={rvTokens.textSecondary}>{subtitle}</Text>}
      </PlateRefreshIndicator>
      <VehicleDates vehicle={vehicle} garage={garage} />
      <Together sources={parts} placeholder={<CentredProgress />}>
        <ServiceBookSection vehicleId={id} />
        <VehicleReportsSection vehicleId={id} />
        <RemindersSection vehicleId={id} />
        <SharesSection vehicleId={id} />
      </Together>
    </Scaffold>
  );
}
