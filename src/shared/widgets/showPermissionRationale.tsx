import notificationsActive from 'icon:notifications_active';
import type { AppContext } from '~/core/router/AppContext';
import { useBackGuard } from '~/core/router/useBackGuard';
import { useLayer } from '~/core/router/useLayer';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';

/** Says what notifications are for, before the phone asks. False when another page has swept it away unanswered. */
export async function showPermissionRationale({ router }: Pick<AppContext, 'router'>): Promise<boolean> {
  return (await router.show<boolean>(<Rationale />)) ?? false;
}

function Rationale() {
  const { close } = useLayer<boolean>();
  useBackGuard(false);
  return (
    <Dialog
      icon={notificationsActive}
      title="Bildirimlere izin verilsin mi?"
      barrierDismissible={false}
      actions={
        <Button dataKey="permission-rationale-continue" onPressed={() => close(true)}>
          Devam
        </Button>
      }
    >
      Yeni randevu talebi, müşteri onayı ve ödeme gibi olayları anında görmeniz için. Hangi bildirimleri alacağınızı
      Ayarlar &gt; Bildirimler'den seçebilirsiniz.
    </Dialog>
  );
}
