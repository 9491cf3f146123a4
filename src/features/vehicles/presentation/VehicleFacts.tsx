import directionsCar from 'icon:directions_car';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { Vehicle } from '~/domain/entities/Vehicle';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';

export function VehicleFacts({ vehicle }: { vehicle: Vehicle }) {
  const { fuelType, transmission, color, mileage, chassisNo, engineNo, startStop } = vehicle;
  return (
    <SectionCard title="Araç Bilgileri" icon={directionsCar}>
      <InfoRow label="Marka / Model" value={Vehicle.title(vehicle) || '-'} />
      <InfoRow label="Yakıt" value={fuelType || '-'} />
      <InfoRow label="Vites" value={transmission || '-'} />
      <InfoRow label="Renk" value={color || '-'} />
      <InfoRow label="Kilometre" value={mileage === undefined ? '-' : FormatUtils.km(mileage)} />
      <InfoRow label="Şasi No" value={chassisNo || '-'} />
      {engineNo && <InfoRow label="Motor No" value={engineNo} />}
      {startStop !== undefined && <InfoRow label="Start-stop" value={startStop ? 'Var' : 'Yok'} />}
    </SectionCard>
  );
}
