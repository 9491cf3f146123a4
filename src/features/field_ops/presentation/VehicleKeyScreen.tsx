/*
 * Shows the state of a vehicle's key, a form for the next move and the moves so far. The key and
 * its movements come from the same load, so the two cards show one state of the data. A vehicle
 * may have no key record at all; the form is there in either case, since that is how the first
 * record comes about. Statuses pass through one label function wherever they are shown, so the
 * card and the history use the same words.
 */
import history from 'icon:history';
import keyIcon from 'icon:key';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { VehicleKeyInfo } from '~/domain/entities/VehicleKeyInfo';
import type { VehicleKeyMovement } from '~/domain/entities/VehicleKeyMovement';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { keyStatusLabelTr } from '../keyStatuses';
import { vehicleKeyStateProvider } from '../parkingProviders';
import { NewKeyMoveForm } from './NewKeyMoveForm';

/** Who has the key of a vehicle, and who had it before. */
export function VehicleKeyScreen({ vehicleId }: { vehicleId: string }) {
  return (
    <LoadedPage title="Anahtar Takibi" source={vehicleKeyStateProvider(vehicleId)}>
      {({ key, movements }) => (
        <>
          <SectionCard title="Anahtar Durumu" icon={keyIcon}>
            {key ? (
              <CurrentKey vehicleKey={key} />
            ) : (
              <Text color={rvTokens.textSecondary}>Anahtar kaydı yok. Aşağıdan ilk durumu girin.</Text>
            )}
          </SectionCard>
          <NewKeyMoveForm vehicleId={vehicleId} />
          <SectionCard title="Hareket Geçmişi" icon={history}>
            {movements.length === 0 && <p>Henüz hareket kaydı yok.</p>}
            {movements.map((movement, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
              <MovementTile key={i} movement={movement} />
            ))}
          </SectionCard>
        </>
      )}
    </LoadedPage>
  );
}

/**
 * Expects a key that exists, as the screen handles its absence. The status has a row in any case,
 * while holder and cabinet get one only when they hold a text, so no label stands beside an empty
 * value.
 */
function CurrentKey({ vehicleKey }: { vehicleKey: VehicleKeyInfo }) {
  const { currentStatus, currentHolderText, cabinetLocation } = vehicleKey;
  return (
    <>
      <InfoRow label="Durum" value={keyStatusLabelTr(currentStatus)} />
      {currentHolderText && <InfoRow label="Kimde" value={currentHolderText} />}
      {cabinetLocation && <InfoRow label="Dolap / raf" value={cabinetLocation} />}
    </>
  );
}

function MovementTile({ movement }: { movement: VehicleKeyMovement }) {
  // A first move has no earlier status and shows just the new one; later ones read like "Ofiste →
  // at_gate", where a status without a label appears as its raw value. The trailing note keeps the
  // first five characters of the date, so a move of 5 March 2026 at 14:07 reads "05.03 14:07",
  // without its year.
  const { fromStatus, toStatus, toHolder, note, changedAt } = movement;
  const status = keyStatusLabelTr(toStatus);
  return (
    <ListTile
      dense
      flush
      icon={<Icon path={keyIcon} color={rvTokens.textSecondary} />}
      title={fromStatus ? `${keyStatusLabelTr(fromStatus)} → ${status}` : status}
      subtitle={joined([toHolder, note])}
      trailing={<Note weight={400}>{`${FormatUtils.date(changedAt).slice(0, 5)} ${FormatUtils.time(changedAt)}`}</Note>}
    />
  );
}
