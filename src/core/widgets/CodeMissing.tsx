import cloudOff from 'icon:cloud_off';
import refresh from 'icon:refresh';
import { useEffect } from 'react';
import { platform } from '~/platform';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { useController } from '../container';
import { NetworkStatus } from '../network/NetworkStatus';
import { useAppContext } from '../router/AppContext';
import { confirmDestructive } from './confirmDestructive';
import classes from './ProductionErrorWidget.module.css';

/** Stands in the place of a page that failed with a `CodeMissingError`. */
export function CodeMissing() {
  const context = useAppContext();
  const { router } = context;
  const offline = useController(NetworkStatus.offline);
  // Whoever finds out that there is no connection also notices when there is one again.
  useEffect(() => void NetworkStatus.probe?.().catch(() => {}), []);
  const reload = async () => {
    const question = {
      title: 'Uygulama yeniden yüklensin mi?',
      message: 'Açık sayfalarda yazılıp kaydedilmeyenler silinir.',
      label: 'Yeniden yükle',
    };
    const alone = router.stack.state.length === 1;
    if (alone || (await confirmDestructive(context, question))) platform.lifecycle.restart();
  };
  return (
    <div className={classes.view}>
      <Icon path={cloudOff} size={56} color="var(--rv-text-muted)" />
      <strong className={classes.title}>Bu sayfa henüz telefona inmemiş</strong>
      <p className={classes.text}>
        {offline ? 'Bağlantı gelince uygulama yeniden yüklenebilir.' : 'Uygulamayı yeniden yükleyince açılır.'}
      </p>
      <Button icon={refresh} enabled={!offline} onPressed={reload}>
        Yeniden yükle
      </Button>
      {router.canPop && (
        <Button variant="text" onPressed={() => router.back()}>
          Geri dön
        </Button>
      )}
    </div>
  );
}
