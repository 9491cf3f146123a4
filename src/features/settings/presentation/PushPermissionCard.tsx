/*
 * Offers a button that asks for the phone's notification permission and reports the outcome in a
 * snack. Where the platform has no push service it renders nothing.
 */
import notificationsActive from 'icon:notifications_active';
import { useAppContext } from '~/core/router';
import { platform } from '~/platform';
import { requestPermissionNow } from '~/platform/pushPermission';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { showAppSnack } from '~/ui/showAppSnack';

/**
 * Names the way through the phone's settings, for when the permission is off after the request.
 */
const DENIED = 'Bildirim izni kapalı. Telefonun Ayarlar > Uygulamalar > Ravelo > Bildirimler bölümünden açabilirsiniz.';

/** Lets the phone's notifications through. Takes no room where there is no messaging service. */
export function PushPermissionCard() {
  const context = useAppContext();
  if (!platform.push) return null;
  const request = async () => {
    const isAllowed = await requestPermissionNow();
    // The answer can take a while, and the screen may be gone by then. An undefined answer is
    // neither a yes nor a no, so nothing is reported.
    if (!context.mounted || isAllowed === undefined) return;
    if (isAllowed) showAppSnack(context, 'Bildirim izni açık.', 'success');
    else showAppSnack(context, DENIED, 'warning');
  };
  return (
    <Card>
      <ListTile
        icon={notificationsActive}
        title={<b>Telefon bildirim izni</b>}
        subtitle="Randevu, onay ve ödeme bildirimleri telefonunuza gelsin."
        trailing={
          <Button variant="text" onPressed={() => void request()} dataKey="push-permission-request">
            İzin ver
          </Button>
        }
      />
    </Card>
  );
}
