import directionsCar from 'icon:directions_car';
import starShine from 'icon:star_shine';
import warning from 'icon:warning';
import type { ReactNode } from 'react';
import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { joined } from '~/core/utils/joined';
import type { Vehicle } from '~/domain/entities/Vehicle';
import type { VehicleRecognition } from '~/domain/entities/VehicleRecognition';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Icon } from '~/ui/Icon';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import type { IntakeSessionController } from '../IntakeSessionController';
import classes from './SummaryVehicle.module.css';

const note = (text: string) => <Text color={rvTokens.textSecondary}>{text}</Text>;

const nameOf = ({ brand, model }: { brand?: string; model?: string }) => joined([brand, model], ' ');

/** Which vehicle came in, as far as its photos tell. */
export function SummaryVehicle({ session, note: extra }: { session: IntakeSessionController; note?: string }) {
  const { plate } = useController(session);
  const { knownVehicle } = session;
  return (
    <SectionCard title="Araç" icon={directionsCar}>
      <Stack gap={6}>
        {knownVehicle ? (
          <KnownVehicle vehicle={knownVehicle} />
        ) : (
          <>
            <InfoRow label="Plaka" value={plate ?? 'Okunamadı'} />
            <Recognition session={session} />
          </>
        )}
        {extra && note(extra)}
      </Stack>
    </SectionCard>
  );
}

function KnownVehicle({ vehicle }: { vehicle: Vehicle }) {
  const name = nameOf(vehicle);
  return (
    <>
      <InfoRow label="Plaka" value={vehicle.plateDisplay || '-'} />
      {name && <InfoRow label="Araç" value={name} />}
    </>
  );
}

function Recognition({ session }: { session: IntakeSessionController }): ReactNode {
  const { recognitionState, recognition: outcome, recognitionError } = useController(session);
  if (recognitionState === 'idle') return note('Ön çapraz kare çekilince araç tanınır.');
  if (recognitionState === 'running') return note('Araç tanınıyor…');
  if (recognitionState === 'failed') return note(recognitionError ?? 'Şu an tanınamadı.');
  if (outcome?.knownVehicle) {
    return (
      <Text weight={800} dataKey="summary-known">
        {joined(['Bu plaka kayıtlı', nameOf(outcome.knownVehicle)], ': ')}
      </Text>
    );
  }
  if (!outcome?.recognition?.isVehicle) return note('Fotoğrafta araç bulunamadı');
  return <Recognized recognition={outcome.recognition} />;
}

function Recognized({ recognition }: { recognition: VehicleRecognition }) {
  const { yearFrom, yearTo, year = yearFrom === yearTo ? yearFrom : undefined, color, confidence } = recognition;
  const name = nameOf(recognition);
  return (
    <>
      {name && <InfoRow label="Marka / model" value={name} />}
      {year !== undefined && <InfoRow label="Yıl" value={String(year)} />}
      {color && <InfoRow label="Renk" value={color} />}
      {confidence === 'low' ? (
        <p className={classes.doubt} data-key="summary-ai-low">
          <Icon path={warning} size={16} />
          <span>Emin değilim, kontrol edin</span>
        </p>
      ) : (
        <p className={classes.source} data-key="summary-ai-filled">
          <Icon path={starShine} size={16} />
          <span>Fotoğraftan dolduruldu, kontrol edin</span>
        </p>
      )}
    </>
  );
}
