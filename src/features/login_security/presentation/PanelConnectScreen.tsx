/*
 * Draws the step that a `PanelConnect` is in and hands back to it what the member does: scanned
 * texts go to `detect`, the answer to `respond`, another try to `scanAgain`. Each of them changes
 * the state, which brings up the next view.
 */
import block from 'icon:block';
import checkCircle from 'icon:check_circle';
import error from 'icon:error';
import { useState } from 'react';
import { useContainer, useController } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { loginSecurityRepositoryProvider } from '~/data/providers/loginSecurityRepositoryProvider';
import { QrScanner } from '~/shared/widgets/QrScanner';
import { QrScannerView } from '~/shared/widgets/QrScannerView';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { PANEL_ADDRESS, PanelConnect } from '../PanelConnect';
import { PanelConnectResult } from './PanelConnectResult';
import { WebLoginConfirmView } from './WebLoginConfirmView';

/** Signs the member in to the web panel on a computer, by the code that it shows. */
export function PanelConnectScreen() {
  return (
    <Scaffold title="Panele bağlan">
      <Step />
    </Scaffold>
  );
}

function Step() {
  const container = useContainer();
  // The function form of `useState` builds the scanner, and below it the connection, on the first
  // render only. Built anew on each render, they would lose the step that was reached.
  const [scanner] = useState(() => new QrScanner());
  const [connect] = useState(() => new PanelConnect(container.read(loginSecurityRepositoryProvider)));
  const state = useController(connect);
  switch (state.step) {
    case 'scanning':
      // The scanner may report the same code again and again; `detect` ignores whatever comes
      // after the step has changed.
      return (
        <QrScannerView
          scanner={scanner}
          onDetect={(texts) => void connect.detect(texts)}
          hint={`Bilgisayarda ${PANEL_ADDRESS}/giris › "Telefonla (QR)" sekmesindeki kodu çerçeveye alın.`}
          failure="Kamera açılamadı. Kamera iznini verip yeniden deneyin."
        />
      );
    // While the answer is being sent the buttons are gone, so it can't be given twice.
    case 'checking':
    case 'sending':
      return <CentredProgress />;
    case 'confirm':
      // Without `onChoose` the view offers plain approval, even if the request has numbers.
      return (
        <WebLoginConfirmView
          request={state.request}
          onApprove={() => void connect.respond(true)}
          onReject={() => void connect.respond(false)}
        />
      );
    case 'done':
      // Both outcomes are final, so neither gets a way to scan again.
      return state.approved ? (
        <PanelConnectResult
          icon={checkCircle}
          color={SignalColor.green}
          message="Giriş onaylandı. Bilgisayardaki panel birkaç saniye içinde açılır."
        />
      ) : (
        <PanelConnectResult
          icon={block}
          color={SignalColor.red}
          message="Giriş reddedildi. Bilgisayardaki ekranda oturum açılmadı."
        />
      );
    case 'failed':
      // Comes up for a foreign code as well as for a failed request; in each case the member
      // begins again with a scan.
      return (
        <PanelConnectResult
          icon={error}
          color={SignalColor.amber}
          message={state.reason}
          onRetry={() => connect.scanAgain()}
        />
      );
  }
}
