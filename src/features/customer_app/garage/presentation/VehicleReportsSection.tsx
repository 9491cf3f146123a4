/*
 * Offers a printable service history, opened in the browser, and the way to the cost report. The
 * first asks the server for a link and passes it to the platform still as a promise, with useSave
 * keeping the tile busy meanwhile. The second is plain navigation inside the app and stays enabled
 * throughout.
 */
import barChart from 'icon:bar_chart';
import chevronRight from 'icon:chevron_right';
import openInNew from 'icon:open_in_new';
import print from 'icon:print';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { useAppContext } from '~/core/router';
import { costReportRepositoryProvider } from '~/data/providers/costReportRepositoryProvider';
import { platform } from '~/platform';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { ProgressRing } from '~/ui/ProgressRing';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { withCustomerToken } from '../../session/withCustomerToken';
import { costReportPath } from '../garagePaths';
import { GarageSection } from './GarageSection';

/**
 * A CustomerApiException brings a message fit to show; any other error gets one general sentence.
 */
const failureText = (error: unknown) =>
  error instanceof CustomerApiException ? error.message : 'Servis geçmişi açılamadı. Lütfen tekrar dene.';

/** A vehicle's history on paper, and what it has cost. */
export function VehicleReportsSection({ vehicleId }: { vehicleId: number }) {
  const context = useAppContext();
  const { container, router } = context;
  const { saving: busy, save } = useSave();

  // Accepts a promise so that the launcher can be called before the address is known, as browsers
  // tend to block a window that opens long after the tap.
  const openPage = async (link: string | Promise<string>) => {
    const isOpen = await platform.urlLauncher.open(link).catch(() => false);
    // Awaited even after a successful open. If the link could not be fetched, open gives false and
    // this line throws the real error, which reaches failureText through save. If only the opening
    // failed, the address is at hand for another try.
    const address = await link;
    if (isOpen || !context.mounted) return;
    showAppSnack(context, 'Tarayıcı açılamadı. Lütfen tekrar dene.', 'error', {
      actionLabel: 'Aç',
      // Retries with the finished address, so the second tap asks the server for nothing and can
      // open at once.
      onAction: () => void openPage(address),
    });
  };
  // Each tap fetches a new link, and nothing is kept between taps. Since only a link is asked for,
  // save is told that no data changes.
  const openPdf = () => {
    const costs = container.read(costReportRepositoryProvider);
    const printLink = () => withCustomerToken(container, (token) => costs.printLink(token, vehicleId));
    return save(() => openPage(printLink()), { changesData: false, failed: failureText });
  };
  return (
    <GarageSection title="Raporlar">
      <Card dataKey="garage-print">
        <ListTile
          icon={print}
          title="Servis geçmişini yazdır / PDF"
          subtitle="Tarayıcıda açılır; oradan yazdır ya da PDF olarak kaydet."
          trailing={busy ? <ProgressRing size={20} stroke={2} /> : <Icon path={openInNew} />}
          enabled={!busy}
          onTap={() => void openPdf()}
        />
      </Card>
      <Card dataKey="garage-costs">
        <ListTile
          icon={barChart}
          title="Masraf raporu"
          subtitle="Servis masrafların yıl, ay ve işletmeye göre."
          trailing={<Icon path={chevronRight} />}
          onTap={() => void router.push(costReportPath(vehicleId))}
        />
      </Card>
    </GarageSection>
  );
}
