/*
 * Tells staff how to reach the web panel on a computer: by typing its address there, or by
 * scanning a code from this phone, for which the lower button opens the connect page. The card
 * does not check who may use the panel; CustomerAccountScreen decides that before showing it.
 */
import contentCopy from 'icon:content_copy';
import computer from 'icon:desktop_windows';
import qrCodeScanner from 'icon:qr_code_scanner';
import { AppSettings } from '~/core/constants/AppSettings';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Icon } from '~/ui/Icon';
import classes from './CustomerAccountScreen.module.css';

/** How staff open the workshop's side on a computer. */
export function WebPanelCard() {
  const context = useAppContext();
  const address = AppSettings.webPanel;
  return (
    <Card padding={16} color={tintedCard(SignalColor.blue, 0.08)} dataKey="account-desktop-panel">
      <h2 className={classes.cardTitle}>
        <Icon path={computer} />
        <span>Bilgisayardan da yönetebilirsiniz</span>
      </h2>
      <p className={classes.cardText}>
        Bilgisayarınızın tarayıcısına bu adresi yazın. Girişte "Telefonla (QR)" seçip kodu buradan okutursanız şifre
        yazmadan girersiniz; ya da uygulamadaki işletme e-postanız ve şifrenizle girin.
      </p>
      <div className={classes.address}>
        <b>{address.replace(/^https?:\/\//, '')}</b>
        <Button
          variant="outlined"
          icon={contentCopy}
          onPressed={() => void copyWithNotice(context, address, 'Adres', { notice: 'Adres kopyalandı.' })}
          dataKey="copy-panel-address"
        >
          Kopyala
        </Button>
      </div>
      <Button
        wide
        icon={qrCodeScanner}
        onPressed={() => context.router.push('/panel-connect')}
        dataKey="panel-qr-connect"
      >
        QR ile bilgisayarda aç
      </Button>
    </Card>
  );
}
