/*
 * Shows the cost report of one vehicle, or asks for signing in when there is no account. `Report`
 * loads the report by vehicle id and looks the vehicle up in the garage list for the heading. A
 * report without jobs gets a hint in place of the sums, and the notes on jobs that were left out
 * follow in both cases.
 */
import barChart from 'icon:bar_chart';
import { useContainer, useWatch } from '~/core/container';
import type { CostReport } from '~/domain/entities/CostReport';
import { GarageVehicle } from '~/domain/entities/GarageVehicle';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { AccountLoaded } from '../../session/AccountLoaded';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { SignInFirst } from '../../session/SignInFirst';
import { costReportProvider, garageProvider } from '../garageProviders';
import { Costs } from './Costs';
import costs from './costs.module.css';

const TITLE = 'Masraf raporu';

/** What workshops have taken for a vehicle, and when. */
export function CostReportScreen({ id }: { id: number }) {
  // Narrowed to a yes or no, as nothing else of the session matters here.
  const isSignedIn = useWatch(customerSessionProvider, ({ account }) => account !== undefined);
  // `Report` is a component of its own so that its hooks, and with them the watch on the garage,
  // run only for somebody who is signed in.
  if (isSignedIn) return <Report vehicleId={id} />;
  return (
    <SignInFirst
      title={TITLE}
      icon={barChart}
      heading="Servis masrafların bir arada"
      subtitle="Raporu görmek için giriş yapman gerekiyor."
    />
  );
}

function Report({ vehicleId }: { vehicleId: number }) {
  const container = useContainer();
  // The same source is loaded below and refreshed by pulling, so both concern this vehicle's
  // report.
  const source = costReportProvider(vehicleId);
  // Undefined while the garage has no value or doesn't hold this id; the report then appears
  // without its heading.
  const vehicle = useWatch(garageProvider, ({ value }) => value?.find(({ id }) => id === vehicleId));
  return (
    <Scaffold title={TITLE} contentWidth={640}>
      <AccountLoaded source={source} failure="Rapor yüklenemedi">
        {(report) => (
          <PlateRefreshIndicator onRefresh={() => container.refresh(source)}>
            {vehicle && (
              <Text heading size={22} weight={800}>
                {GarageVehicle.title(vehicle)}
              </Text>
            )}
            {report.totals.count === 0 ? <NoJobs /> : <Costs report={report} />}
            <LeftOut report={report} />
          </PlateRefreshIndicator>
        )}
      </AccountLoaded>
    </Scaffold>
  );
}

function NoJobs() {
  return (
    <Card padding={16}>
      Bu araca bağlı servis kaydı yok. Servisin gönderdiği takip bağlantısını aracın sayfasından ekleyince masrafların
      burada toplanır.
    </Card>
  );
}

/** Jobs that the sums know nothing of. */
function LeftOut({ report: { staleCount, unassignedCount, note } }: { report: CostReport }) {
  // The counts are compared with zero because React would print a bare 0. These notes matter most
  // beside `NoJobs`, where they can explain why nothing was summed.
  return (
    <div className={costs.leftOut}>
      {staleCount > 0 && <Note>{staleCount} servis kaydı artık açılamıyor; tutarları rapora girmedi.</Note>}
      {unassignedCount > 0 && (
        <Note>Hesabında hiçbir araca bağlanmamış {unassignedCount} servis kaydı var; rapora girmedi.</Note>
      )}
      {note && <Note>{note}</Note>}
    </div>
  );
}
