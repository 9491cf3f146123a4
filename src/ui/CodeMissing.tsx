import refresh from 'icon:refresh';
import wifiOff from 'icon:wifi_off';
import { use, useEffect, useRef } from 'react';
import { useController } from '~/core/container';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { StackItemContext, useAppContext } from '~/core/router/AppContext';
import type { AppRouter, Layer, Page } from '~/core/router/AppRouter';
import { platform } from '~/platform/basics';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { confirmDestructive } from './confirmDestructive';
import classes from './ProductionErrorWidget.module.css';

/** Stands in the place of a page that failed with a `CodeMissingError`. */
export function CodeMissing() {
  const context = useAppContext();
  const { router } = context;
  const offline = useController(NetworkStatus.offline);
  const page = use(StackItemContext);
  useEffect(() => {
    let isShown = true;
    // Code that was fetched ahead in vain, while the line was gone, may be there for a new start. One is enough to find
    // out.
    const goOn = () => {
      if (isShown && !platform.lifecycle.isRestarted() && isAlone(router, page)) platform.lifecycle.restart();
    };
    // Whoever finds out that there is no connection also notices when there is one again.
    NetworkStatus.probe?.().then(goOn, () => {});
    return () => {
      isShown = false;
    };
  }, [router, page]);
  const comesBack = isAlone(router, page);
  const wasOffline = useRef(false);
  useEffect(() => {
    if (!offline && wasOffline.current && isAlone(router, page)) platform.lifecycle.restart();
    wasOffline.current = offline;
  }, [offline, router, page]);
  const reload = async () => {
    const question = {
      title: 'Uygulama yeniden yüklensin mi?',
      message: 'Açık sayfalarda yazılıp kaydedilmeyenler silinir.',
      label: 'Yeniden yükle',
    };
    if (isAlone(router, page) || (await confirmDestructive(context, question))) platform.lifecycle.restart();
  };
  return (
    <div className={classes.view}>
      <Icon path={wifiOff} size={56} color="var(--rv-text-muted)" />
      <strong className={classes.title}>Bu sayfa henüz telefona inmemiş</strong>
      <p className={classes.text}>
        {offline && (comesBack ? 'Bağlantı gelince açılır.' : 'Bağlantı gelince uygulama yeniden yüklenebilir.')}
        {!offline && 'Uygulamayı yeniden yükleyince açılır.'}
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

/** Whether nothing gets lost with the others: there are none but a tab, maybe, in which nobody has typed. */
function isAlone({ stack, left }: AppRouter, page: Page | Layer | undefined): boolean {
  const others = stack.state.filter(({ id }) => id !== page?.id);
  return (
    left.state.length === 0 && others.every((item) => item.kind === 'page' && item.shell && !item.entries.isChanged)
  );
}
