/*
 * Shows a vehicle's card in its own section, choosing between four states. CardState watches
 * vehicleCardProvider for the vehicle and draws the given card, the offer to give one, a progress
 * bar or a failure text. The frame with title and subtitle lies outside that choice and stays put
 * while the content changes.
 */
import badge from 'icon:badge';
import qrCode from 'icon:qr_code_2';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { ProgressBar } from '~/ui/ProgressBar';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { vehicleCardProvider } from '../cardProviders';
import { GivenCard } from './GivenCard';
import { showCardActivateSheet } from './showCardActivateSheet';

/** The card that the vehicle's owner has, or the way to one. */
export function VehicleCardSection({ vehicleId }: { vehicleId: string }) {
  return (
    <SectionCard
      title="Bakım Kartı"
      icon={badge}
      subtitle="Müşteriye verilen kart: sıradaki bakımlar ve servis iletişimi"
    >
      <CardState vehicleId={vehicleId} />
    </SectionCard>
  );
}

/**
 * Kept apart from the section so that a change of the watched value redraws the content alone.
 */
function CardState({ vehicleId }: { vehicleId: string }) {
  const { value: activation, hasValue, loading } = useWatch(vehicleCardProvider(vehicleId));
  // Comes before the loading check, so a card that is already known stays on screen during a
  // reload.
  if (activation) return <GivenCard vehicleId={vehicleId} activation={activation} />;
  // Reached with a value that is empty: the answer has come and there is no card. Without hasValue
  // this would look the same as not having loaded yet, and a second card might be offered too
  // early.
  if (hasValue) return <NoCard vehicleId={vehicleId} />;
  // Nothing has arrived so far; if nothing is loading either, the attempt has failed.
  return loading ? <ProgressBar /> : <Text color={rvTokens.textMuted}>Kart bilgisi alınamadı.</Text>;
}

function NoCard({ vehicleId }: { vehicleId: string }) {
  // The sheet is opened without a reissueCardId, which makes this a first card and not a
  // replacement.
  const context = useAppContext();
  return (
    <Stack gap={10}>
      <Text color={rvTokens.textMuted}>
        Teslimde müşteriye kart verin: QR okutunca aracın bakım sayfası açılır (plaka maskeli, KVKK uyumlu).
      </Text>
      <Button
        wide
        icon={qrCode}
        onPressed={() => void showCardActivateSheet(context, vehicleId)}
        dataKey="vehicle-card-activate"
      >
        Bakım kartı ver
      </Button>
    </Stack>
  );
}
